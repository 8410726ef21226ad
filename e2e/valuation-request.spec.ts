/*
 * Walks the valuation-request wizard for three kinds of applicant: a company with authorised
 * shares, an appraiser acting by proxy, and the call centre. After `sendRequest`, each test calls
 * `newest` to compare the request, its fees and its letter on the server with what was entered.
 * Calling it earlier would return an older request or throw.
 */
import type { Page } from '@playwright/test';
import type { RunningServer } from '../server/server.ts';
import { feesOf } from '../server/world/fees.ts';
import { ayse, derya, hasan, irem, nihal, osman, yusuf } from './people.ts';
import {
  button,
  choose,
  dialog,
  download,
  field,
  press,
  rows,
  sent,
  shareBox,
  text,
  tick,
} from './steps/common.ts';
import { pay } from './steps/payment.ts';
import { fillContacts, fillDetails, findEstate, partyBox, sendRequest } from './steps/valuation.ts';
import { expect, test } from './test.ts';

function newest({ state: { world } }: RunningServer) {
  // Relies on new requests being appended, so that the last row is the one just sent.
  const request = world.table('valuations').at(-1);
  if (!request?.basvuru) throw new Error('No request was saved');
  const letter = world.row('registered-documents', request.basvuru.belgeId).belge;
  return {
    request,
    fees: feesOf(world, 'degerlemeTalebi', request.id),
    letter: JSON.stringify((letter as { content: unknown }).content),
  };
}

/**
 * Waits until the button has gone, so that the next step doesn't act on a property still being
 * confirmed.
 */
async function confirm(page: Page): Promise<void> {
  await press(page, 'Onayla');
  await expect(button(page, 'Onayla')).toHaveCount(0);
}

test('a company asks for two authorised shares after trying its own, and starts anew', async ({
  page,
  openAs,
  server,
}) => {
  await openAs(derya, 'degerleme-talep-et');
  // The company's entry page, which openAs skips, would have stored this.
  const company = JSON.stringify({ data: { unvan: 'Kumpınarı Tarım', vergino: '9990001101' } });
  // Session storage belongs to the page's origin, so this can run only after `openAs` has loaded
  // the page.
  await page.evaluate((stored) => sessionStorage.setItem('SirketBilgileri', stored), company);
  await shareBox(page, 318502658).check();
  await tick(page, 'Yetki aldığım taşınmazlar');
  // The company's own share ticked above must no longer count once the authorised ones are shown.
  await expect(button(page, 'İleri')).toBeDisabled();
  await tick(page, 'VEKİL');
  await shareBox(page, 318501987).check();
  await shareBox(page, 318502571).check();
  await press(page, 'İleri');

  await expect(field(partyBox(page, 'Malik'), 'T.C. kimlik no')).toHaveValue(osman.tcKimlikNo);
  await press(page, 'İleri');
  // One message each for applicant and owner, whose contact details are still empty.
  await expect(text(page, 'Adresi girin')).toHaveCount(2);
  await fillContacts(page);
  await press(page, 'İleri');

  await fillDetails(page, / Bağ,/, 'Ticari', 'Büro');
  // Changing the group must discard the tariff chosen under the old one, which is why confirming
  // is blocked until a new one is picked.
  await choose(page, 'Tarife grubu', 'Arsa ve arazi');
  await expect(button(page, 'Onayla')).toBeDisabled();
  await choose(page, /^Tarife(?! grubu)/, 'Tarla, bağ, bahçe');
  await confirm(page);
  // One of the two properties is confirmed, which isn't enough to go on.
  await expect(button(page, 'İleri')).toBeDisabled();
  await page.getByRole('radio', { name: / Tarla,/ }).click();
  // The second property takes over the first one's details, so it can be confirmed without filling
  // in anything.
  await expect(text(page, 'Tarla, bağ, bahçe')).toBeVisible();
  await confirm(page);
  await press(page, 'İleri');

  const number = await sendRequest(page);
  await expect(text(page, '8600 TL')).toBeVisible();
  const { request, fees, letter } = newest(server);
  // The order of the items counts in this comparison, and it is the reverse of the order in which
  // the shares were ticked.
  expect(request).toMatchObject({
    malikId: 510003,
    kalemler: [
      { hisseId: 318502571, tarifeId: 215 },
      { hisseId: 318501987, tarifeId: 215 },
    ],
  });
  // A single fee covers both items, under the number shown on the page.
  expect(fees).toMatchObject([{ eTahsilatNo: number, tutar: 8600 }]);
  expect(letter).toContain(osman.name);
  expect(letter).not.toContain('Kumpınarı');

  await press(page, 'Yeni talep');
  await expect(shareBox(page, 318502658)).not.toBeChecked();
});

test('an appraiser asks by proxy, for one owner only and with the signed consent', async ({
  page,
  openAs,
  server,
}) => {
  await openAs(irem, 'degerleme-talep-et');
  // The two searches add up: shares of both owners can be ticked in the next step.
  await findEstate(page, 'Kişi', { 'T.C. kimlik numarası': hasan.tcKimlikNo }, [
    'İZMİR',
    'Urla',
    'Zeytinardı M',
    '644',
    '4',
  ]);
  await findEstate(
    page,
    'Vekâlet',
    {
      'Vekilin T.C. kimlik numarası': yusuf.tcKimlikNo,
      'Malikin T.C. kimlik numarası': ayse.tcKimlikNo,
    },
    ['İSTANBUL', 'Kadıköy', 'Fenerardı M', '918', '1'],
  );
  await press(page, 'İleri');

  await shareBox(page, 318506856).check();
  // `click` is used because `check` would fail when the box stays unticked, as it must for a
  // second owner's share.
  await shareBox(page, 318507171).click();
  await expect(dialog(page)).toContainText('seçilemez');
  await press(dialog(page), 'Tamam');
  await press(page, 'İleri');

  await expect(field(partyBox(page, 'Başvuran'), 'Ad')).toHaveValue('Yusuf');
  await expect(field(partyBox(page, 'Malik'), 'T.C. kimlik no')).toHaveValue(ayse.tcKimlikNo);
  await fillContacts(page);
  await press(page, 'İleri');
  await expect(button(page, 'İmzalanan Belgeyi Yükle')).toBeFocused();
  const form = await download(page, 'Onay Formunu Göster/İndir');
  // Saved in the test's own output folder, so parallel tests don't overwrite each other's file.
  // The upload takes its name from this path.
  await form.saveAs(test.info().outputPath('onay.pdf'));
  await page.locator('input[type=file]').setInputFiles(test.info().outputPath('onay.pdf'));
  await expect(text(page.getByRole('main'), 'onay.pdf')).toBeVisible();
  await press(page, 'İleri');

  await fillDetails(page, / Mesken,/, 'Konut', 'Daire, 150 m²’ye kadar', '92.5');
  await confirm(page);
  await press(page, 'İleri');
  const number = await sendRequest(page);

  const { request, letter } = newest(server);
  expect(request).toMatchObject({
    basvuranId: 510006,
    malikId: 510004,
    vekaletId: 97101,
    kalemler: [{ brut: 92.5 }],
    basvuru: { onayFormu: { ad: 'onay.pdf' } },
  });
  expect(letter).toContain(ayse.name);
  expect(letter).not.toContain(hasan.name);

  await openAs(ayse, 'degerleme-takip-et');
  await expect(rows(page).first()).toContainText('Ödeme Bekliyor');
  await pay(page, number);
  // Loads the list again, so that the status comes from the server after the payment.
  await page.reload();
  await expect(rows(page).first()).toContainText('Hazırlanıyor');
});

test('the call centre asks for a company, in the name of its representative', async ({
  page,
  openAs,
  server,
}) => {
  const saves = sent(page, 'DegerlemeTalepEkle');
  await openAs(nihal, 'hatvox/degerleme-talep-et');
  await findEstate(
    page,
    'Şirket',
    {
      'Temsilci kimlik numarası': derya.tcKimlikNo,
      'Vergi numarası': '9990001101',
      'MERSİS numarası': '0999000110100001',
    },
    ['KONYA', 'Selçuklu', 'Mazıdibi M', '3021', '1'],
  );
  await press(page, 'İleri');
  await shareBox(page, 318507248).check();
  await press(page, 'İleri');
  await fillContacts(page);
  await press(page, 'İleri');
  await fillDetails(page, / Arsa,/, 'Arsa ve arazi', 'Arsa, 1.000 m²’ye kadar');
  await confirm(page);
  await press(page, 'İleri');
  await sendRequest(page);

  const { request, letter } = newest(server);
  expect(request).toMatchObject({ basvuranId: 510009, malikId: 620001, hatvox: true });
  // `letter` is JSON text, so a line of the letter appears as an array with its quotes.
  expect(letter).toContain('["Vergi Kimlik No",":","9990001101"]');
  expect(saves).toHaveLength(1);
  expect(JSON.stringify(saves)).toContain('guid');
  // The stored request has a `malikId` although the page never sent one.
  expect(JSON.stringify(saves)).not.toContain('malikId');
});
