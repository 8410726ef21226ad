// The server saves, and its answer is lost. The message must name a page that lists the record.
import type { Page } from '@playwright/test';
import {
  elif,
  hasan,
  irem,
  nihal,
  nurten,
  osman,
  riza,
  yusuf,
  zehra,
  type Person,
} from './people.ts';
import { chooseTransaction, goOn, saveParty, selectShare } from './steps/application.ts';
import { addByNumber } from './steps/appraiser.ts';
import { elifAsGrantee, prepareGrant } from './steps/authority.ts';
import {
  acceptAgreement,
  button,
  choose,
  dialog,
  field,
  fill,
  findByIdentityNumber,
  goByMenu,
  loseAnswer,
  openTab,
  press,
  row,
  rows,
  shareBox,
  tick,
  type Place,
} from './steps/common.ts';
import { fillContacts, fillDetails, findEstate } from './steps/valuation.ts';
import { expect, test } from './test.ts';

/**
 * One case of the table below: who saves what on which page, and where the record must turn up
 * afterwards. `operation` is the request whose answer gets lost, and it also names the test.
 */
interface Save {
  who: Person;
  route: string;
  operation: string;
  /** Everything up to the press that sends. */
  save: (page: Page) => Promise<void>;
  /** The way through the menu to the page that the message names. */
  place: string[];
  /** The button of a dialog on the way, such as the question whether to leave a wizard. */
  passes?: string;
  /** A text of the saved record. */
  record: string;
}

/**
 * Today as the pages write it, with dots between day, month and year. The time zone is fixed so
 * that a machine elsewhere agrees on the day around midnight.
 */
const today = new Date().toLocaleDateString('tr-TR', { timeZone: 'Europe/Istanbul' });

const saves: Save[] = [
  {
    who: riza,
    route: 'islem-yapilmaz-beyan-liste',
    operation: 'KaydetWebBeyan',
    // The first dialog leads to a second step with a checkbox to tick, and the last button there
    // sends.
    save: async (page) => {
      await press(row(page, '318503658'), 'Beyan Tesis Et');
      await press(dialog(page), 'Tesis et');
      await dialog(page).getByRole('checkbox').check();
      await dialog(page).getByRole('button').last().click();
    },
    place: ['İşlem yapılamaz beyanı', 'Beyan terkini'],
    record: '318503658',
  },
  {
    who: riza,
    route: 'yetki-ver',
    operation: 'KaydetHisseYetki',
    // Stops at the open dialog of the grant, where one press sends it.
    save: async (page) => {
      await prepareGrant(page, [318503658], elifAsGrantee);
      await press(dialog(page), 'Yetki ver');
    },
    place: ['Yetkiler', 'Verilen yetkiler'],
    record: '318503658',
  },
  {
    who: yusuf,
    route: 'yetki-talep-onay',
    operation: 'TalepOnayla',
    save: async (page) => {
      await press(row(page, '318507063'), 'Talebi onayla');
      await press(dialog(page), 'Onayla');
    },
    place: ['Yetkiler', 'Verilen yetkiler'],
    // The page first tells of an authority that ended with a sale.
    passes: 'Tamam',
    record: '318507063',
  },
  {
    who: irem,
    route: 'basvuru-yap',
    operation: 'KaydetBasvuru',
    // The last press on İleri is the one that sends. The new application's number isn't known
    // here, so its row is found by today's date, written with dashes on that page.
    save: async (page) => {
      await addByNumber(page, 20404175);
      await press(page, 'İleri');
      await press(page, 'İleri');
      await acceptAgreement(page);
      await press(page, 'İleri');
    },
    place: ['Ödemeler', 'Döner sermaye ücreti'],
    passes: 'Ayrıl',
    record: today.replaceAll('.', '-'),
  },
];

// Every case takes the same way: lose the answer, save, read the message, follow it through the
// menu and find the record. The steps in `place` serve both as the expected text and as the way to
// go, so a message naming the wrong page fails.
for (const { who, route, operation, save, place, passes, record } of saves) {
  test(`${operation} may have been saved: ${place.join(', ')}`, async ({ page, openAs }) => {
    // Set up before the page is opened, so that it is in place whenever `save` sends.
    await loseAnswer(page, operation);
    await openAs(who, route);
    await save(page);
    await expect(dialog(page)).toContainText('kaydedilmiş olabilir');
    // The message quotes the last step of the way, such as “Verilen yetkiler”.
    await expect(dialog(page)).toContainText(`“${place.at(-1) ?? ''}”`);
    await press(dialog(page), 'Tamam');
    // Some saves leave their own dialog open beneath the message, and it would cover the menu.
    // `isVisible` answers at once, without waiting.
    if (await dialog(page).isVisible()) await press(dialog(page), 'Kapat');
    await goByMenu(page, ...place);
    // Only the cases that meet a further dialog on the way name its button.
    if (passes) await press(dialog(page), passes);
    // A date can match several rows, so the first one will do.
    await expect(row(page, record).first()).toBeVisible();
  });
}

// The list behind the message would go on offering what is done.
const onTheSpot: [Person, string, string, RegExp | string, string][] = [
  [nurten, 'e-randevu-islemleri/randevu-sorgu-iptal', 'GuncelleRandevu', /^İptal/, 'İptal et'],
  [nurten, 'belgelerim', 'BelgeBasvurusuIptal', 'Başvuruyu iptal et', 'İptal et'],
  [yusuf, 'yetki-talep-onay', 'TalepReddet', 'Talebi reddet', 'Reddet'],
];

// Here nobody goes to another page: the list itself has to drop the entry although the answer was
// lost. Each case gives the button in the row and then the one that confirms.
for (const [who, route, operation, name, confirm] of onTheSpot) {
  test(`${operation} may have been saved: the list shows it at once`, async ({ page, openAs }) => {
    await loseAnswer(page, operation);
    await openAs(who, route);
    // Holds the rows that still offer the action, and is evaluated anew at each use. A row whose
    // action is done loses the button and so drops out.
    const open = rows(page).filter({ has: button(page, name) });
    // `count` doesn't wait, so a row has to be there before the rows are counted.
    await expect(open.first()).toBeVisible();
    const count = await open.count();
    await press(open.first(), name);
    await press(dialog(page), confirm);
    // The filter picks the message by its text, in case the dialog that confirmed is still open.
    await press(dialog(page).filter({ hasText: 'olabilir' }), 'Tamam');
    // With three open rows before, two must be left.
    await expect(open).toHaveCount(count - 1);
  });
}

test('a cadastre application may have been saved: the tab of its kind', async ({
  page,
  openAs,
  server,
}) => {
  // The message can't name one tab here, because the tab depends on the kind of application. The
  // test therefore looks for the text that says so and opens the cadastre tab itself.
  await loseAnswer(page, 'KaydetBasvuru');
  await openAs(osman, 'basvuru-yap');
  await chooseTransaction(page, 'Parseli yerinde gösterme', 'Kadastro');
  await goOn(page, 'Taşınmaz');
  await selectShare(page, '318500118');
  // The steps of the wizard have to be passed in this order; the party is saved only on the last
  // of them.
  for (const name of ['Müdürlük', 'Başvuran', 'Taraflar']) await goOn(page, name);
  await saveParty(page);
  await goOn(page, 'Sözleşme');
  await acceptAgreement(page);
  await press(page, 'Başvuruyu gönder');
  await expect(dialog(page)).toContainText('türüne göre başka bir sekmede');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Başvurular', 'Başvuru takibi');
  // The wizard still holds its input, so it asks before it lets go.
  await press(dialog(page), 'Ayrıl');
  await openTab(page, 'Kadastro Başvuruları');
  // With the answer lost, the page never learned the number. It is read from the newest row of the
  // server's table.
  const { siraNo } = server.state.world.table('applications').at(-1) ?? {};
  await expect(row(page, String(siraNo))).toBeVisible();
});

test('BelgeEkle may have been saved: Belgeler, after an order of another kind too', async ({
  page,
  openAs,
}) => {
  // Orders a document for the first record on whichever page is open, so it serves both kinds.
  const order = async () => {
    await rows(page).getByRole('checkbox').first().check();
    await press(page, 'Başvur');
    await press(dialog(page), 'Başvur');
  };
  const kind = page.getByRole('combobox', { name: 'Belge türü' });
  // The first order is answered as usual and leaves the list set to its own kind of document. That
  // setting could hide the second order, which is of another kind.
  await openAs(elif, 'tapu-senedi');
  await order();
  await press(dialog(page), 'Belgelerim');
  await expect(kind).toContainText('Tapu senedi');
  await expect(row(page, today)).toHaveCount(1);
  await goByMenu(page, 'Belgeler', 'Tapu kaydı al');
  // Set up only now, as the first order uses the same operation and has to get its answer.
  await loseAnswer(page, 'BelgeEkle');
  await order();
  await expect(dialog(page)).toContainText('“Belgeler” menüsünden');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Belgeler', 'Belgelerim');
  // Both of today's orders must show, so the list can't still be narrowed to the first kind.
  await expect(row(page, today)).toHaveCount(2);
});

test('DegerlemeTalepEkle may have been saved for a caller: the call centre’s own tracking', async ({
  page,
  openAs,
}) => {
  // The caller's estate is found by his identity number, but the request is made by the call
  // centre. The message has to name the call centre's tracking page and not the one citizens use.
  await loseAnswer(page, 'DegerlemeTalepEkle');
  await openAs(nihal, 'hatvox/degerleme-talep-et');
  const place: Place = ['İZMİR', 'Urla', 'Zeytinardı M', '644', '4'];
  await findEstate(page, 'Kişi', { 'T.C. kimlik numarası': hasan.tcKimlikNo }, place);
  await press(page, 'İleri');
  await shareBox(page, 318507171).check();
  await press(page, 'İleri');
  await fillContacts(page);
  await press(page, 'İleri');
  await fillDetails(page, /ev/, 'Konut', 'Müstakil ev');
  await press(page, 'Onayla');
  await press(page, 'İleri');
  await acceptAgreement(page);
  await press(page, 'Talebi gönder');
  await expect(dialog(page)).toContainText('“Çağrı merkezi değerlemesi” altındaki “Talep takibi”');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Çağrı merkezi değerlemesi', 'Talep takibi');
  await press(dialog(page), 'Ayrıl');
  // The tracking page shows the request after a search for the caller, not for the person signed
  // in.
  await findByIdentityNumber(page, hasan.tcKimlikNo);
  await expect(row(page, today).first()).toBeVisible();
});

test('BasvuruKaldir may have withdrawn an application: Başvuru takibi, among the unpaid', async ({
  page,
  openAs,
}) => {
  await loseAnswer(page, 'BasvuruKaldir');
  await openAs(irem, 'basvuru-takip');
  // The choice has to be made again after the way through the menu, as the message sends the user
  // to the unpaid applications.
  await choose(page, 'Ödeme durumu', 'Ödenmemiş');
  await press(row(page, '7002640913'), 'Başvuruyu iptal et');
  await press(dialog(page), 'İptal et');
  await expect(dialog(page)).toContainText('“Ödenmemiş” başvurulara');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Başvurular', 'Başvuru takibi');
  await choose(page, 'Ödeme durumu', 'Ödenmemiş');
  // The withdrawn application stays in the list, so its state is checked and not its absence.
  await expect(row(page, '7002640913')).toContainText('İptal edildi');
});

test('BasvuruIptal may have cancelled an application: Başvuru takibi, İptal edilen', async ({
  page,
  openAs,
}) => {
  // Unlike the withdrawal above, this application turns up among the cancelled ones, so that box
  // is ticked before the row is looked for.
  await loseAnswer(page, 'BasvuruIptal');
  await openAs(nurten, 'basvuru-takip');
  await press(row(page, '7002600892'), 'Başvuruyu iptal et');
  await press(dialog(page), 'İptal et');
  await expect(dialog(page)).toContainText('“İptal edilen” başvurulara');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Başvurular', 'Başvuru takibi');
  await tick(page, 'İptal edilen');
  await expect(row(page, '7002600892')).toContainText('Başvuru iptal edildi');
});

test('BasvuruKaldir may have taken an application off the list: Başvuru takibi, Tamamlanan', async ({
  page,
  openAs,
}) => {
  // The same operation as for the unpaid application, but here the row has to disappear from the
  // list.
  await openAs(nurten, 'basvuru-takip');
  await tick(page, 'Tamamlanan');
  const removable = rows(page).filter({
    has: page.getByRole('button', { name: 'Başvuruyu kaldır' }),
  });
  // Remembers the first run of ten digits in the row as the application's number, because the row
  // itself will be gone later.
  const number = /\d{10}/.exec(await removable.first().innerText())?.[0] ?? '';
  await loseAnswer(page, 'BasvuruKaldir');
  await press(row(page, number), 'Başvuruyu kaldır');
  await press(dialog(page), 'Kaldır');
  await expect(dialog(page)).toContainText('“Tamamlanan” ve “İptal edilen” başvurulara');
  await press(dialog(page), 'Tamam');
  await goByMenu(page, 'Başvurular', 'Başvuru takibi');
  await tick(page, 'Tamamlanan');
  // Without a first row to wait for, the count of zero below would also pass on a list still
  // loading.
  await expect(rows(page).first()).toBeVisible();
  await expect(row(page, number)).toHaveCount(0);
});

test('UpdateProfileNoGSM may have been saved: Profilim, opened anew', async ({
  page,
  signIn,
  sms,
}) => {
  await loseAnswer(page, 'UpdateProfileNoGSM');
  await signIn(zehra);
  // A dialog meets this person right after signing in and has to be closed before the form can be
  // used.
  await press(dialog(page), 'Tamam');
  await fill(page, 'Cep telefonu', '0532 111 22 33');
  await press(page, 'Kaydet');
  // The running timer shows that the page is now waiting for the code.
  await expect(page.getByRole('timer')).toHaveText(/^\d\d$/);
  // The keys go to whatever has the focus, so the field for the code must already have it. The
  // code is the last six digits of the message.
  await page.keyboard.type((await sms(/\d{6}$/)).slice(-6));
  await press(dialog(page), 'Onayla');
  await expect(dialog(page)).toContainText('“Profilim” sayfasını açıp');
  await press(dialog(page), 'Tamam');
  // The page is already open, yet the menu has to load it anew. Only then does the number come
  // from the server and not from what was typed.
  await goByMenu(page, 'Profilim');
  await press(dialog(page), 'Ayrıl');
  await expect(field(page, 'Cep telefonu')).toHaveValue(/111-2233/);
});

// Nobody is signed in here, so there is no list to send the user to; the message speaks of the
// password instead.
test('reset-password may have sent a new password', async ({ page, sms }) => {
  await loseAnswer(page, 'reset-password');
  await page.goto('/#/sifre-sifirla');
  await fill(page, 'T.C. kimlik numarası', elif.tcKimlikNo);
  await field(page, 'T.C. kimlik numarası').press('Enter');
  await expect(dialog(page)).toContainText('yeni şifreniz gönderilmiş olabilir');
  // The text message proves that the request was carried out although its answer was lost.
  await sms(/Yeni Morvela şifreniz/);
});
