import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ListeKolonu, ListeSatirButonu } from './descriptors';
import { ListeComponent } from './liste.component';

class Estate {
  constructor(
    readonly ID: number,
    readonly il?: string,
  ) {}
}

@Component({
  imports: [ListeComponent],
  template: `
    <app-liste
      [dataSource]="rows()"
      [totalCount]="rows()?.length"
      [columns]="columns"
      [rowButtons]="buttons"
    />
  `,
})
class Screen {
  readonly rows = signal<Estate[] | undefined>(undefined);
  readonly columns: ListeKolonu[] = [{ key: 'il', value: 'il_baslik' }];
  readonly buttons: ListeSatirButonu[] = [];
}

it('tells an empty list from one that has not come yet', async () => {
  const fixture = TestBed.createComponent(Screen);
  const text = () => (fixture.nativeElement as HTMLElement).textContent;
  await fixture.whenStable();
  expect(text()).not.toContain('app_liste_html_9');
  fixture.componentInstance.rows.set([]);
  await fixture.whenStable();
  expect(text()).toContain('app_liste_html_9');
  fixture.componentInstance.rows.set([new Estate(1, 'Ankara')]);
  await fixture.whenStable();
  expect(text()).toContain('Ankara');
});
