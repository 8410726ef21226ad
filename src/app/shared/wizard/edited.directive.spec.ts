import { Component, signal } from '@angular/core';
import { openScreen } from '../../../testing/open';
import { pickFiles } from '../../../testing/user';
import { FilePickerComponent } from '../forms/file-picker.component';
import { EditedDirective } from './edited.directive';

@Component({
  imports: [EditedDirective, FilePickerComponent],
  template: `
    <div (appEdited)="edits = edits + 1">
      <app-file-picker label="File" [names]="names()" (picked)="take($event)" />
    </div>
  `,
})
class Screen {
  edits = 0;
  readonly names = signal<string[]>([]);

  take({ name }: File): void {
    if (name.endsWith('.pdf')) this.names.update((names) => [...names, name]);
  }
}

it('hears of a file that the screen keeps, and of none that is refused', async () => {
  const screen = (await openScreen(Screen)).componentInstance;
  const edits = async (name: string, content: string) => {
    await pickFiles([new File([content], name)]);
    return screen.edits;
  };
  expect(await edits('a.exe', 'x')).toBe(0);
  expect(await edits('a.pdf', '')).toBe(0);
  expect(await edits('a.pdf', 'x')).toBe(1);
});
