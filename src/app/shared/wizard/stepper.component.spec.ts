import { Component, input, output, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { openScreen } from '../../../testing/open';
import { settle } from '../../../testing/settle';
import { button, field, hasButton, isDisabled, text } from '../../../testing/shown';
import { press, type } from '../../../testing/user';
import { GlobalService } from '../../core/global.service';
import { StepActionsComponent } from './step-actions.component';
import { StepDirective } from './step.directive';
import { StepperComponent } from './stepper.component';
import { Steps } from './steps';
import { injectUnsaved } from './unsaved';
import { validity } from './validity';

@Component({
  selector: 'app-summary-step',
  imports: [StepActionsComponent],
  template: `<input aria-label="Note" />
    <app-step-actions back="Back" next="Save" (forward)="save.emit()" />`,
})
class SummaryStep {
  readonly save = output();
}

@Component({
  imports: [
    ReactiveFormsModule,
    StepActionsComponent,
    StepDirective,
    StepperComponent,
    SummaryStep,
  ],
  template: `
    <app-stepper [steps]="steps" [header]="header()">
      <section appStep="person">
        <input aria-label="Name" [formControl]="name" />
        <app-step-actions next="Next" [ready]="named()" (forward)="steps.next()" />
      </section>
      <app-summary-step appStep="summary" (save)="steps.next()" />
      <section appStep="result">Saved <app-step-actions back="Back" /></section>
    </app-stepper>
  `,
})
class Screen {
  readonly header = input<'tappable' | 'shown' | 'none'>('tappable');
  readonly unsaved = injectUnsaved();
  readonly name = new FormControl('', Validators.required);
  readonly named = validity(this.name);
  readonly saved = signal(false);
  readonly steps = new Steps([
    { name: 'person', label: 'Person', complete: this.named },
    { name: 'summary', label: 'Summary', detail: () => 'Sale' },
    { name: 'result', label: 'Result', tappable: this.saved },
  ]);
}

it('shows one step at a time from its top, and keeps what the others hold', async () => {
  const page = (await openScreen(Screen)).nativeElement as HTMLElement;
  expect(document.activeElement).toBe(document.body);
  expect(button('Next').classList).toContain('butonuDisabledGoster');
  await press('Next');
  expect(isDisabled(button('2. Summary'))).toBe(true);

  await type('Name', 'Elif');
  expect(button('Next').classList).not.toContain('butonuDisabledGoster');
  page.scrollTop = 300;
  await press('Next');
  expect(page.scrollTop).toBe(0);
  expect(document.activeElement?.textContent).toMatch(/^\s*app_stepper_html_2\s*Summary\s*$/);
  expect(hasButton('Next')).toBe(false);
  expect(button('1. Person').querySelector('mat-icon')).not.toBeNull();

  await type('Note', 'Urgent');
  await press('Back');
  await press('2. Summary');
  expect(field('Note').value).toBe('Urgent');
});

it('keeps the header from skipping the save, and offers no way back once locked', async () => {
  const { steps } = (await openScreen(Screen)).componentInstance;
  await type('Name', 'Elif');
  await press('Next');
  expect(isDisabled(button('3. Result'))).toBe(true);
  await press('Save');
  expect(text()).toContain('Saved');
  expect(hasButton('Back')).toBe(true);

  steps.lock();
  await settle();
  expect(hasButton('Back')).toBe(false);
  expect(isDisabled(button('2. Summary'))).toBe(true);
});

it('has a header that takes no taps, or none', async () => {
  const { componentRef } = await openScreen(Screen, { header: 'shown' });
  await type('Name', 'Elif');
  await press('Next');
  expect(isDisabled(button('1. Person'))).toBe(true);
  componentRef.setInput('header', 'none');
  await settle();
  expect(hasButton('1. Person')).toBe(false);
});

it('lowers the unsaved flag with its screen, and then leaves it to the next screen', async () => {
  const fixture = await openScreen(Screen);
  const { unsaved } = fixture.componentInstance;
  const global = TestBed.inject(GlobalService);
  unsaved(true);
  expect(global.changed).toBe(true);
  fixture.destroy();
  expect(global.changed).toBe(false);
  global.changed = true;
  unsaved(false);
  expect(global.changed).toBe(true);
});

it('moves one step when a second tap arrives before the next step is drawn', async () => {
  const { steps } = (await openScreen(Screen)).componentInstance;
  const tapTwice = (name: string) => {
    const pressed = button(name);
    pressed.click();
    pressed.click();
    return settle();
  };
  await type('Name', 'Elif');
  await tapTwice('Next');
  expect(steps.current()).toBe('summary');
  await press('Save');
  await tapTwice('Back');
  expect(steps.current()).toBe('summary');
});
