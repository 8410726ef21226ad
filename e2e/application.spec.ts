/*
 * Drives the application wizard from the choice of a transaction to the sending, and compares what
 * the browser sent with what was entered. Each test starts watchFiling before it sends, walks the
 * steps with the shared helpers and then reads the last KaydetBasvuru request. In between, the
 * tests go back, change their choices or make a request fail, since data left over from an
 * abandoned choice shows up in the filed request and not necessarily on the page.
 */
import type { Page } from '@playwright/test';
import { belgin, derya, elif, osman, pinar } from './people.ts';
import {
  attach,
  chooseTransaction,
  enterSale,
  fileSale,
  finishSale,
  goOn,
  saveParty,
  selectShare,
  send,
  step,
} from './steps/application.ts';
import {
  acceptAgreement,
  answerOnce,
  button,
  choose,
  dialog,
  failOnce,
  field,
  fill,
  listStatus,
  pdf,
  press,
  radio,
  row,
  rows,
  search,
  sent,
  shareBox,
  text,
  tick,
} from './steps/common.ts';
import { expect, test } from './test.ts';

/**
 * Covers just the parts that the tests read. BasvuruBelgeList is an object around the real array,
 * hence the double name when documents are checked.
 */
interface Filed {
  Basvuru: Record<string, unknown>;
  BasvuruBelgeList: { BasvuruBelge: { BelgeTip: number }[] };
  TarafSMSBilgi: unknown;
  SeciliTasinmazBilgi: object[];
}

/** Returns a function that reads the last application that was sent. */
function watchFiling(page: Page) {
  // The returned function reads this array anew on each call, so it sees requests that are sent
  // later. Listening starts here, which is why watchFiling has to run before the application is
  // sent.
  const bodies = sent(page, 'KaydetBasvuru') as { basvuru_data: string; pdftemplate: string }[];
  // Before anything is filed, times is 0, template is undefined and data is an empty object in
  // spite of its type, so reading a field of data.Basvuru would throw. The application itself is
  // JSON text inside the request body and needs its own parse.
  return () => ({
    times: bodies.length,
    template: bodies.at(-1)?.pdftemplate,
    data: JSON.parse(bodies.at(-1)?.basvuru_data ?? '{}') as Filed,
  });
}

test("a citizen sells her father's orchard as his proxy, and starts a new application", async ({
  page,
  openAs,
  server,
}) => {
  const filed = watchFiling(page);
  await openAs(elif, 'basvuru-yap');
  await fill(page, 'Açıklama (isteğe bağlı)', 'Acele');
  const number = await fileSale(page, '318506329', 'Yetki aldığım taşınmazlar', 'Vekil');

  const { times, data, template } = filed();
  expect(times).toBe(1);
  // Strings are compared exactly, so the space at the end of KurumAdi belongs to the expected
  // value.
  expect(data.Basvuru).toMatchObject({
    KurumRef: 3190,
    KurumAdi: 'Karacabey Tapu Müdürlüğü ',
    IslemTanim: 'Tapu/Satış',
    IslemTipKodu: '0101121311',
    Aciklama: 'Acele',
    BasvuranTelefon: '05990000105',
  });
  // toEqual fixes the number and the order of the documents: 12 comes first, then 10, and nothing
  // else.
  expect(data.BasvuruBelgeList.BasvuruBelge.map(({ BelgeTip }) => BelgeTip)).toEqual([12, 10]);
  expect(data.TarafSMSBilgi).toEqual([{ tcno: '90000010246', telefon: '5320001122' }]);
  expect(template).toContain('Rıza Sarıdal');
  // The number shown to the citizen must be that of the newest stored application; it is read from
  // the page as text, hence the String call.
  expect(String(server.state.world.table('applications').at(-1)?.siraNo)).toBe(number);
  await expect(button(page, '6. Sözleşme')).toBeDisabled();

  await press(page, 'Yeni başvuru');
  await expect(step(page)).toContainText('Adım 1 / 6');
  await expect(button(page, 'İleri')).toBeDisabled();
});

test('a change of transaction asks first, and then returns to the own shares', async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(elif, 'basvuru-yap');
  await tick(page, 'Bağış');
  await goOn(page, 'Taşınmaz');
  await tick(page, 'Yetki aldığım taşınmazlar');
  await search(page, 'Ankara');
  await expect(listStatus(page)).toContainText('başvuru sıfatınızı seçin');
  await tick(page, 'Vekil');
  // Nothing in this test ticks the share; it has to be ticked by itself once the capacity is
  // chosen.
  await expect(shareBox(page, '318506329')).toBeChecked();
  await goOn(page, 'Müdürlük');

  await press(page, '1. İşlem');
  await radio(page, 'Kadastro').click();
  await expect(radio(page, 'Parsel ayırma (ifraz)')).toBeVisible();
  await expect(button(page, 'İleri')).toBeDisabled();
  // Choosing the other group only empties the choice and disables İleri. The question comes with a
  // transaction of that group, and closing it must restore Bağış and keep the office found
  // earlier.
  await radio(page, 'Parsel ayırma (ifraz)').click();
  await press(dialog(page), 'Kapat');
  await expect(radio(page, 'Bağış')).toBeChecked();
  await press(page, '3. Müdürlük');
  await expect(page.getByRole('heading', { name: 'Karacabey Tapu Müdürlüğü' })).toBeVisible();

  await press(page, '1. İşlem');
  await radio(page, 'Satış').click();
  await press(dialog(page), 'Değiştir');
  await goOn(page, 'Taşınmaz');
  // Agreeing to the change drops the proxy's share and capacity, so the step starts again at the
  // own shares with nothing picked.
  await expect(radio(page, 'Taşınmazlarım')).toBeChecked();
  await expect(button(page, 'İleri')).toBeDisabled();
  await selectShare(page, '318506263');
  await finishSale(page);
  // The code of a sale depends on how the share is held: an own share gives 0101111311, while the
  // proxy's sale in the first test gives 0101121311. A capacity left from before the change would
  // show here.
  expect(filed().data.Basvuru['IslemTipKodu']).toBe('0101111311');
  // toMatchObject wants arrays of equal length, so the share picked before the change may not be
  // filed as well.
  expect(filed().data.SeciliTasinmazBilgi).toMatchObject([{ zeminHisseId: 318506263 }]);
});

test('only what the party step shows is filed, also after a change and a broken upload', async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(osman, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318500118');
  await selectShare(page, '318500124');
  await goOn(page, 'Müdürlük');
  await goOn(page, 'Başvuran');
  await goOn(page, 'Taraflar');
  const shares = page.getByRole('radiogroup', { name: 'Seçilen taşınmazlar' }).getByRole('radio');

  await shares.first().click();
  // The company, its representative and the attached paper are entered only to be abandoned for a
  // person. None of them may reach the filed application.
  await tick(page, 'Alıcı (şirket)');
  await tick(page, 'Şirket yetkilisi');
  await attach(page, 'Şirket yetki belgesi', pdf('yetki.pdf'));
  await tick(page, 'Alıcı (kişi)');
  // Set up before Kendisi is ticked, because that choice loads the list of documents. The first
  // load fails and the retry gets the real answer.
  await failOnce(page, 'GetirBelgeListesi');
  await tick(page, 'Kendisi');
  await press(dialog(page), 'Tamam');
  await press(page, 'Yeniden dene');
  await press(page, 'Kaydet');
  await expect(text(page, 'Adı ve soyadı girin')).toBeVisible();
  await saveParty(page);

  // A click on a locator fails if it matches several elements, so this also shows that one radio
  // is left: the saved share has turned into a button, which savedShares uses below.
  await shares.click();
  await tick(page, 'Alıcı (kişi)');
  await tick(page, 'Kendisi');
  await expect(page.getByRole('heading', { name: 'Yelbaşı K 121/3' })).toBeVisible();
  await expect(field(page, 'Satış bedeli')).toBeEmpty();
  await saveParty(page);
  // A single dot followed by three digits could mark thousands or decimals, so 750.000 is refused.
  // In 750.000,50 the comma settles it, and the price is accepted.
  await fill(page, 'Satış bedeli', '750.000');
  await press(page, 'Kaydet');
  await expect(text(page, 'Tam sayıysa 750000, ondalıklıysa 750,0000 yazın')).toBeVisible();
  await fill(page, 'Satış bedeli', '750.000,50');
  // The corrected price is not saved yet, so going on has to stop with a dialog instead of
  // dropping it.
  await press(page, 'İleri');
  await expect(dialog(page)).toContainText('taraf bilgilerini kaydedin');
  await press(dialog(page), 'Tamam');
  await press(page, 'Kaydet');

  const savedShares = page
    .getByRole('radiogroup', { name: 'Seçilen taşınmazlar' })
    .getByRole('button');
  await savedShares.first().click();
  // The first share still has its own price although another one was entered for the second share
  // in the meantime.
  await expect(field(page, 'Satış bedeli')).toHaveValue('12');
  await fill(page, 'Satış bedeli', '640000');
  await press(page, 'Kaydet');
  await goOn(page, 'Sözleşme');

  await failOnce(page, 'upload/file/');
  await acceptAgreement(page);
  await press(page, 'Başvuruyu gönder');
  await expect(dialog(page)).toContainText('belgeler yüklenemediği için');
  await press(dialog(page), 'Tamam');
  await press(page, '6. Sözleşme');
  await send(page);
  const { times, data, template } = filed();
  // The attempt with the broken upload must stop before the application is filed, so the second
  // attempt makes the only request.
  expect(times).toBe(1);
  expect(data.BasvuruBelgeList.BasvuruBelge.map(({ BelgeTip }) => BelgeTip)).toEqual([10, 10]);
  // The shares keep their order although the first was changed last. A whole price is filed as the
  // bare number 640000, a price with decimals as the text typed.
  expect(template).toMatch(/"text":640000.*"text":"750\.000,50"/);
});

test("a party's phone number keeps its last digit when it is typed with 0 or +90", async ({
  page,
  openAs,
}) => {
  await openAs(elif, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318506263');
  for (const name of ['Müdürlük', 'Başvuran', 'Taraflar']) await goOn(page, name);
  await tick(page, 'Alıcı (kişi)');
  await tick(page, 'Kendisi');
  const phone = field(page, 'Alıcının cep telefonu');
  // The first two lose their prefix, 0 or +90, and the third its surplus eleventh digit. All three
  // leave 5321112233, which the field shows as (532) 111-2233.
  for (const keys of ['0532 111 22 33', '+905321112233', '53211122334']) {
    await phone.clear();
    // Typing key by key makes the field reformat after each digit, which setting the whole value
    // at once would not exercise.
    await phone.pressSequentially(keys);
    await expect(phone).toHaveValue('(532) 111-2233');
  }
  const filed = watchFiling(page);
  await saveParty(page);
  await phone.clear();
  // Typed once more after saveParty and saved again, so that the filed number is certainly the one
  // typed with a leading 0.
  await phone.pressSequentially('05321112233');
  await press(page, 'Kaydet');
  await goOn(page, 'Sözleşme');
  await send(page);
  expect(filed().data.TarafSMSBilgi).toMatchObject([{ telefon: '5321112233' }]);
});

test('a company finds an authorised share by a search, which keeps its grantor', async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(derya, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await tick(page, 'Şirketimin yetki aldığı taşınmazlar');
  await tick(page, 'Vekil');
  await expect(row(page, '318501987')).toBeVisible();
  await search(page, '318502139');
  await expect(rows(page).filter({ hasText: 'Hisse no' })).toHaveCount(1);
  await selectShare(page, '318502139');
  await finishSale(page);
  // The name has to end in a slash and a space with nothing after them, preceded by a letter,
  // digit, underscore or full stop.
  expect(filed().data.Basvuru['BasvuranAd']).toMatch(/\w \/ $|\. \/ $/);
  // The grantor's whole name stands in malikAdi, and malikSoyad is a single space.
  expect(filed().data.SeciliTasinmazBilgi).toMatchObject([
    { malikAdi: 'Osman Başaklı', malikSoyad: ' ' },
  ]);
});

test("an estate agent's share finds its office by name", async ({ page, openAs }) => {
  const filed = watchFiling(page);
  await openAs(pinar, 'basvuru-yap');
  await fileSale(page, '318507207', 'Vatandaş tarafından yetki verilen taşınmazlar');
  expect(filed().data.Basvuru).toMatchObject({
    KurumRef: 3274,
    BasvuranEmlakciMi: 1,
    IslemTipKodu: '0101141311',
  });
});

test("the agreement is shown in the dictionary's words, also when its record has none", async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(elif, 'basvuru-yap');
  // The record carries an id and no texts, so every wording has to come from elsewhere. The answer
  // must be in place before fileSale reaches the agreement.
  await answerOnce(page, 'GetirSozlesme', { success: true, data: { id: 1 } });
  await fileSale(page, '318506263');
  expect(filed().template).not.toMatch(/undefined|sozlesme_/);
});

test('an institution files a petition, which has neither real estate nor parties', async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(belgin, 'basvuru-yap');
  await chooseTransaction(page, 'Genel dilekçe');
  await goOn(page, 'Müdürlük');
  // Choosing the province asks for its offices. That request fails once, and the retry fills the
  // list.
  await answerOnce(page, 'GetirKurum', { success: false });
  await choose(page, /^İl$/, 'ANKARA');
  await press(page, 'Yeniden dene');
  await choose(page, /^Müdürlük/, 'Polatlı');
  await goOn(page, 'Başvuran');
  // With no real estate step the office follows the transaction directly, so the applicant is step
  // 3 and not step 4.
  await expect(step(page)).toContainText('Adım 3 / 5');
  // One byte more than 20 MiB, the smallest file above that size. It must not stay attached, as
  // İleri still asks for the document afterwards.
  await attach(page, 'Dilekçe', pdf('büyük.pdf', Buffer.alloc(20 * 1024 * 1024 + 1)));
  await expect(dialog(page)).toContainText('çok büyük');
  await press(dialog(page), 'Tamam');
  await press(page, 'İleri');
  await expect(text(page, 'zorunlu belgeleri ekleyin')).toBeVisible();
  await attach(page, 'Dilekçe', pdf('dilekçe.pdf'));
  await goOn(page, 'Sözleşme');
  await send(page);
  expect(filed().data.Basvuru['IslemTipKodu']).toBe('012021');
});

test('the picked office and the parties stay when the same share is ticked again', async ({
  page,
  openAs,
}) => {
  const filed = watchFiling(page);
  await openAs(osman, 'basvuru-yap');
  await tick(page, 'Satış');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318500118');
  await goOn(page, 'Müdürlük');
  await tick(page, 'Farklı müdürlük');
  await choose(page, /^İl/, 'BURSA');
  await choose(page, /^Müdürlük/, 'Nilüfer');
  await enterSale(page);

  // The names are the steps on which each press lands, beginning from Taraflar.
  for (const back of ['Başvuran', 'Müdürlük', 'Taşınmaz']) {
    await press(page, 'Geri');
    await expect(step(page)).toContainText(back);
  }
  await shareBox(page, '318500118').uncheck();
  // Another share is ticked and unticked in between, so the original one really is picked anew.
  // Office and parties have to survive that, since nothing is entered again on the way forward.
  await selectShare(page, '318500124');
  await shareBox(page, '318500124').uncheck();
  await selectShare(page, '318500118');
  for (const next of ['Müdürlük', 'Başvuran', 'Taraflar', 'Sözleşme']) await goOn(page, next);
  await send(page);
  expect(filed().data.Basvuru).toMatchObject({ KurumAdi: 'Nilüfer Tapu Müdürlüğü ' });
});
