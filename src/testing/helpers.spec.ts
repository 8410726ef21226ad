import { HttpClient } from '@angular/common/http';
import { Component, inject } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatInputModule } from '@angular/material/input';
import { MatSelectModule } from '@angular/material/select';
import { MessageService } from '../app/core/messages/message.service';
import { messages } from './messages';
import { openScreen } from './open';
import { answer, fail, unanswered } from './server';
import { dialogText, fieldErrors, hasButton, isTicked, select, text } from './shown';
import { choose, optionsOf, pickFiles, press, pressEscape, type } from './user';

@Component({
  imports: [MatCheckbox, MatInputModule, MatSelectModule, ReactiveFormsModule],
  template: `
    <section hidden>
      Earlier step <button type="button">Send</button> <input type="file" aria-label="Name" />
    </section>
    <section>
      <mat-form-field>
        <mat-label>Name</mat-label>
        <input matInput [formControl]="name" />
        <mat-error>Missing</mat-error>
      </mat-form-field>
      <mat-form-field>
        <mat-label>Places</mat-label>
        <mat-select multiple [formControl]="places">
          <mat-option [value]="35">İzmir</mat-option>
          <mat-option [value]="6">Ankara</mat-option>
        </mat-select>
      </mat-form-field>
      <mat-checkbox>Agree</mat-checkbox>
      <input #file type="file" hidden (change)="messages.showInfo(file.files?.[0]?.name, true)" />
      <button type="button" (click)="send()">Send</button>
      <button type="button" disabled>Later</button>
    </section>
  `,
})
class Screen {
  private readonly http = inject(HttpClient);
  readonly messages = inject(MessageService);
  readonly name = new FormControl('', Validators.required);
  readonly places = new FormControl<number[]>([]);

  send(): void {
    this.http.post('/api/Save', { name: this.name.value, places: this.places.value }).subscribe();
  }
}

afterEach(() => vi.useRealTimers());

it.each(['real', 'fake'])('works the step that is shown, with %s timers', async (timers) => {
  if (timers === 'fake') vi.useFakeTimers();
  await openScreen(Screen);
  expect(text()).not.toContain('Earlier step');
  await type('Name', '');
  expect(fieldErrors()).toEqual(['Missing']);
  await type('Name', 'Elif');
  expect(await optionsOf('Places')).toEqual(['İzmir', 'Ankara']);
  await choose('Places', ['İzmir', 'Ankara']);
  expect(text(select('Places'))).toBe('İzmir, Ankara');
  expect(isTicked('Agree')).toBe(false);
  await press('Agree');
  expect(isTicked('Agree')).toBe(true);
  await expect(press('Later')).rejects.toThrow('disabled');
  await press('Send');
  expect(await answer('Save')).toEqual({ name: 'Elif', places: [35, 6] });
  expect(unanswered()).toEqual([]);
});

it('answers neither a request that was not sent nor one that was sent twice', async () => {
  await openScreen(Screen);
  await expect(answer('Save')).rejects.toThrow('found 0');
  await press('Send');
  await press('Send');
  await expect(answer('Save')).rejects.toThrow('found 2');
});

it('records messages of both forms, and reaches nothing under a dialog', async () => {
  await openScreen(Screen);
  await press('Send');
  await fail('Save');
  await pickFiles([new File(['a'], 'scan.pdf')]);
  expect(messages()).toEqual([expect.stringMatching(/^error: /), 'info: scan.pdf']);
  expect(hasButton('Send')).toBe(false);
  await pressEscape();
  expect(dialogText()).toBeUndefined();
  expect(hasButton('Send')).toBe(true);
});
