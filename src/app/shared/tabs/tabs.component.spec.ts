import { Component, signal } from '@angular/core';
import { openScreen } from '../../../testing/open';
import { button, text } from '../../../testing/shown';
import { press } from '../../../testing/user';
import { TabsComponent } from './tabs.component';

@Component({
  imports: [TabsComponent],
  template: `
    <app-tabs [labels]="['Person', 'Company', 'Proxy']" [(selected)]="open">
      Form {{ open() }}
    </app-tabs>
  `,
})
class HostComponent {
  protected readonly open = signal(0);
}

it('opens a tab by a press, and lets the arrow keys go round without opening any', async () => {
  const pressKey = (name: string, key: string) =>
    button(name).dispatchEvent(new KeyboardEvent('keydown', { key }));
  await openScreen(HostComponent);

  pressKey('Person', 'ArrowLeft');
  expect(document.activeElement).toBe(button('Proxy'));
  pressKey('Proxy', 'ArrowRight');
  expect(document.activeElement).toBe(button('Person'));
  expect(text()).toContain('Form 0');

  await press('Company');
  expect(text()).toContain('Form 1');
  expect(document.querySelector('[aria-selected=true]')).toBe(button('Company'));
});
