import { HttpTestingController } from '@angular/common/http/testing';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { TasinmazKaydi } from '../../../core/api/records-land';
import { KurumTasinmazlariComponent } from './estates';

const page = (...rows: Partial<TasinmazKaydi>[]) => ({
  success: true,
  data: { KayitSayisi: rows.length, TasinmazList: { Tasinmaz: rows } },
});

async function open() {
  const leave = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  const fixture = TestBed.createComponent(KurumTasinmazlariComponent);
  const element = fixture.nativeElement as HTMLElement;
  const http = TestBed.inject(HttpTestingController);
  await fixture.whenStable();
  return {
    leave,
    answer: async (body: object) => {
      http.expectOne((request) => request.url.endsWith('/KurumaAitTasinmazlar')).flush(body);
      await fixture.whenStable();
    },
    search: async () => {
      element.querySelector('form')?.dispatchEvent(new Event('submit'));
      await fixture.whenStable();
    },
    type: (text: string) => {
      const input = element.querySelector('input');
      if (!input) throw new Error('No search');
      input.value = text;
      input.dispatchEvent(new Event('input'));
    },
    text: () => element.textContent,
  };
}

it('keeps the rows when a search fails, and takes no share of the land for an area', async () => {
  const { answer, leave, search, text, type } = await open();
  await answer(page({ Nitelik: 'Park', YuzOlcum: 0, BagimsizBolumArsaPay: 250 }));
  expect(text()).not.toContain('250');
  type('x');
  await search();
  await answer({ success: false, message: 'Kapalı' });
  expect(text()).toContain('Park');

  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  type('x');
  await search();
  await answer({ success: true, data: 'unreadable' });
  expect(reported).toHaveBeenCalledOnce();
  expect(text()).toContain('Park');

  type('x');
  await search();
  await answer({ success: true, data: { KayitSayisi: 0 } });
  expect(text()).toContain('app_kurum_tasinmazlari_ts_13');
  expect(leave).not.toHaveBeenCalled();
});

it('keeps the earlier text for an empty list, but never one about another search', async () => {
  const { answer, search, text, type } = await open();
  await answer(page());
  expect(text()).toContain('app_liste_html_9');
  for (const [typed, reply, shown] of [
    ['x', { success: true, data: {} }, 'app_kurum_tasinmazlari_ts_13'],
    ['x', page(), 'app_kurum_tasinmazlari_ts_13'],
    ['y', page(), 'app_liste_html_9'],
  ] as const) {
    type(typed);
    await search();
    await answer(reply);
    expect(text()).toContain(shown);
  }
});

it.each([{ success: false }, { success: true }])('goes home on the answer %j', async (refusal) => {
  const { answer, leave } = await open();
  await answer(refusal);
  expect(leave).toHaveBeenCalledWith('/kurum');
});
