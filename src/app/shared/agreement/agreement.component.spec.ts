import { Component, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { messages } from '../../../testing/messages';
import { openScreen } from '../../../testing/open';
import { answer, fail, refuse, unanswered } from '../../../testing/server';
import { settle } from '../../../testing/settle';
import { hasButton, isTicked, text } from '../../../testing/shown';
import { press } from '../../../testing/user';
import { injectAgreement } from './agreement';
import { AgreementComponent } from './agreement.component';

@Component({
  imports: [AgreementComponent],
  template: `
    @if (byKeys()) {
      <app-agreement [agreement]="terms" [heading]="terms.titleKey()" tick="Agree" warning="Tick!">
        <p>{{ terms.textKey() }}</p>
      </app-agreement>
    } @else {
      <app-agreement [agreement]="terms" tick="Agree" />
    }
  `,
})
class Screen {
  readonly step = input(2);
  readonly byKeys = input(false);
  readonly terms = injectAgreement('YETKI_SOZLESME', () => this.step() === 2);
}

const record = (sozlesme = '<b>Terms</b>') => ({
  success: true,
  data: { id: 2, baslik: 'Title', sozlesme },
});

it('loads when its step is entered without it, and shows the server’s words as plain text', async () => {
  const { componentRef } = await openScreen(Screen, { step: 1 });
  const enter = async () => {
    for (const step of [1, 2]) {
      componentRef.setInput('step', step);
      await settle();
    }
  };
  expect(unanswered()).toEqual([]);
  await enter();
  await refuse('GetirSozlesme');
  await enter();
  expect(await answer('GetirSozlesme', record())).toEqual({ sozlesme_kodu: 'YETKI_SOZLESME' });
  expect(text()).toBe('Title <b>Terms</b> Agree');
  await enter();
  expect(unanswered()).toEqual([]);
});

it.each([
  ['a refusal', () => refuse('GetirSozlesme')],
  ['an answer without a record', () => answer('GetirSozlesme')],
  ['a record without a text', () => answer('GetirSozlesme', record(''))],
  ['a lost connection', () => fail('GetirSozlesme')],
])('offers no tick but another try after %s', async (_, end) => {
  await openScreen(Screen);
  await end();
  expect(hasButton('Agree')).toBe(false);
  await press('app_not_loaded_html_2');
  await answer('GetirSozlesme', record());
  expect(hasButton('Agree')).toBe(true);
});

it('needs the record’s number where the screen’s words are found by it', async () => {
  const terms = TestBed.runInInjectionContext(() =>
    injectAgreement('YETKI_SOZLESME', () => true, { byKeys: true }),
  );
  await settle();
  await answer('GetirSozlesme', { success: true, data: {} });
  expect([terms.failed(), terms.textKey()]).toEqual([true, '']);
});

it('shows the screen’s words, and its warning until the box is ticked', async () => {
  await openScreen(Screen, { byKeys: true });
  await answer('GetirSozlesme', record());
  expect(text()).toBe('sozlesme_2_baslik sozlesme_2_sozlesme Agree Tick!');
  await press('Agree');
  expect(text()).not.toContain('Tick!');
});

it('keeps the tick when it is loaded again, unless the wording has changed', async () => {
  const { terms } = (await openScreen(Screen)).componentInstance;
  const loaded = vi.fn();
  await answer('GetirSozlesme', record());
  await press('Agree');

  terms.load(loaded);
  await refuse('GetirSozlesme', 'Sözleşme yok.');
  expect(loaded).not.toHaveBeenCalled();
  expect(messages()).toEqual(['error: Sözleşme yok.']);
  terms.load(loaded);
  await answer('GetirSozlesme', record());
  expect(loaded).toHaveBeenCalledOnce();
  expect(terms.accepted()).toBe(true);

  terms.load();
  await answer('GetirSozlesme', record('Other terms'));
  expect(isTicked('Agree')).toBe(false);
});
