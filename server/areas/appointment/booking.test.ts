/*
 * Checks booking, cancelling and the free hours through the server's own operations. office picks
 * a day that is still wholly free and returns two helpers bound to it: hours asks what is offered,
 * and book sends a complete booking. The tests lean on the order of steps, since each booking or
 * cancellation changes what the next request finds. Some of them also read or change the world's
 * tables directly.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type {
  RandevuListesi,
  RandevuSaatleri,
  RandevuSonucu,
} from '../../../src/app/core/api/records-appointments.ts';
import { elif, kerem } from '../../test-people.ts';
import { testServer } from '../../test-server.ts';
import { dayOf } from '../../world/calendar.ts';
import { bookableDays, freeHours } from './free-hours.ts';

const cankaya = 3125;

async function office() {
  const { ask, state } = await testServer();
  const { world } = state;
  // Skips the first twelve bookable days and takes the first one after them with all 14 hours
  // free, so that neither existing appointments nor a short day disturb the counts.
  const day =
    bookableDays()
      .slice(12)
      .find((one) => freeHours(world, cankaya, 'Basvuru', one).length === 14) ?? '';

  const hours = async (date = day, tip = 'Basvuru') => {
    const { data } = await ask<ApiCevabi<RandevuSaatleri>>(
      kerem,
      'GetirKurumRandevuSaatDilimleri',
      {
        randevu_data: { corporationId: cankaya, tip, date },
      },
    );
    // Undefined when no hour is free, because the server then sends null in place of the list.
    return data?.GetirKurumRandevuSaatDilimleriResult?.string;
  };
  // The changes are spread last, so they win over the defaults. The hour is sent with 10 seconds,
  // as in T09:30:10.000Z, and the server has to drop them.
  const book = async (who: string, hour: string, changes: object = {}) => {
    const { data } = await ask<ApiCevabi<RandevuSonucu>>(who, 'KaydetRandevu', {
      randevu_data: {
        ...{
          _x003C_ID_x003E_k__BackingField: '44072977',
          id: '0',
          Aciklama: '',
          Ad: '',
          Soyad: '',
        },
        ...{
          AkitTip: 'Diger',
          Cep: '05000000000',
          DogumYil: '',
          Durum: 'RandevuAlindi',
          Email: '',
        },
        ...{ IptalErtelemeTip: 'Diger', KN: who, Kaynak: 'OnlineRandevu', KurumId: cankaya },
        ...{ RandevuTarihi: `${day}T${hour}:10.000Z`, Tarih: '', TellaliyeKN: '0', Tip: 'Basvuru' },
        ...{ UstRandevuId: '0', YonlendirilmisBankoId: '0', randevuTarihv2: '', ...changes },
      },
    });
    // A refusal has no data and gives undefined. A booking that fails for the day or the hour
    // still gives a result, with the reason in Aciklama.
    return data?.KaydetRandevuResult;
  };
  return { ask, world, day, hours, book };
}

test('gives an hour once, and again after its holder has cancelled', async () => {
  const { ask, day, hours, book } = await office();
  const No = String((await book(elif, '09:30'))?.No);
  assert.equal((await hours())?.includes('09:30'), false);
  // Asking with the other Tip doesn't free an hour that is taken.
  assert.match((await book(kerem, '09:30', { Tip: 'BelgeTalebi' }))?.Aciklama ?? '', /saatDolu/);
  // 10:00 itself would be free; what stops this booking is the one that the same person has on
  // that day.
  assert.match((await book(elif, '10:00'))?.Aciklama ?? '', /ayniGun/);

  const listed = await ask<ApiCevabi<RandevuListesi>>(elif, 'GetirRandevuTCKNDen', {
    randevu_data: elif,
  });
  // The list is sorted by the time of booking, so the newest is last. Its time is back on the full
  // minute.
  assert.equal(
    listed.data?.GetirRandevuTCKNDenResult?.Randevu.at(-1)?.RandevuTarihi,
    `${day}T09:30:00`,
  );

  // Cancelling takes the number and the time together, and both must match.
  const cancel = { randevu_data: { No }, randevu_tarih: `${day}T09:30:00.000Z` };
  // Refused for somebody else, granted to the holder, and refused again once it is cancelled.
  assert.equal((await ask(kerem, 'GuncelleRandevu', cancel)).success, false);
  assert.equal((await ask(elif, 'GuncelleRandevu', cancel)).success, true);
  assert.equal((await ask(elif, 'GuncelleRandevu', cancel)).success, false);
  // An empty Aciklama means booked: the cancelled hour is on offer again.
  assert.equal((await book(kerem, '09:30'))?.Aciklama, '');
});

test('lets nobody book, list or send an SMS for somebody else', async () => {
  const { ask, world, book } = await office();
  assert.equal(await book(kerem, '09:30', { KN: elif }), undefined);
  assert.equal((await ask(kerem, 'GetirRandevuTCKNDen', { randevu_data: elif })).success, false);

  // The server looks for the appointment's number with a space on both sides, here 1402, at office
  // 3275. The same text is refused for one person and stored for the one whose appointment it is.
  const sms = { sms_data: { cep: '05000000000', mesaj: 'randevunuz 1402 sistem', kurumId: 3275 } };
  assert.equal((await ask(kerem, 'SmsGonder', sms)).success, false);
  await ask(elif, 'SmsGonder', sms);
  assert.equal(world.table('messages').at(-1)?.metin, sms.sms_data.mesaj);
});

test('offers no hour today or on a full or closed day, and the morning of a half day', async () => {
  const { world, day, hours } = await office();
  // Takes a full day and a closed day from the world's own data, so the test names no fixed dates.
  const full = world.table('taken-hours').find(({ mudurlukId }) => mudurlukId === cankaya)?.gun;
  const closed = world.table('holidays').find(({ mudurlukId }) => mudurlukId === cankaya)?.tarih;
  assert.ok(full && closed);
  for (const date of [new Date(), full, closed]) assert.equal(await hours(dayOf(date)), undefined);
  assert.equal(await hours(dayOf(full), 'BelgeTalebi'), undefined);

  // A yearly holiday is kept as month and day, which is what slice(5) leaves. With mudurlukId null
  // it isn't tied to one office.
  world
    .table('holidays')
    .push({ herYil: day.slice(5), tarih: null, mudurlukId: null, ad: 'Arife', tip: 'YarimGun' });
  // The half day is added after office has chosen the day, and the next request already follows
  // it: 11:30 is now the last hour.
  assert.equal((await hours())?.at(-1), '11:30');
});

test("lists all of a transaction's documents for the portal, also beyond eight", async () => {
  const { ask } = await testServer();
  const count = async (IslemTip: string) => {
    // Limit asks for 8, yet 9 and 10 documents are expected. The third code must give an empty
    // list, not a lack of data.
    const body = { IslemTip, Limit: 8, Offset: 0, Search: '' };
    return (await ask<ApiCevabi<unknown[]>>(elif, 'GetirIslemBelgeList', body)).data?.length;
  };
  assert.deepEqual(
    [await count('0114111112'), await count('0114201213'), await count('0118111112')],
    [9, 10, 0],
  );
});
