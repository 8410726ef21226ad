// These journeys cross portals. They rely only on what users can see: screens, documents and SMS.
import { elif, hasan, kerem, pinar, riza, seda, sevgi } from './people.ts';
import {
  approveRequest,
  rejectRequest,
  requestAuthority,
  rizasFlat,
  rizasPlot,
} from './steps/agent-request.ts';
import { fileSale } from './steps/application.ts';
import { actFor, bookAnyHour, polatli } from './steps/appointment.ts';
import { elifAsGrantee, grantAuthority } from './steps/authority.ts';
import {
  button,
  choose,
  comeBack,
  dialog,
  download,
  fill,
  goByMenu,
  listStatus,
  newTab,
  press,
  row,
  rows,
  shareBox,
  text,
} from './steps/common.ts';
import {
  checkDocument,
  informationOf,
  orderFor,
  pagesOf,
  takeDocument,
  watchRegistered,
} from './steps/documents.ts';
import { pay, payOn } from './steps/payment.ts';
import {
  chooseShares,
  enterDebt,
  findRegistration,
  journalled,
  sign,
} from './steps/registration.ts';
import { payFromRow } from './steps/tracking.ts';
import { expect, test } from './test.ts';

// The grant on one share lets Elif find it under the properties she holds authority for. From
// there, two numbers tie the screens together: the application number links the filing, the SMS
// and the tracking list, and the collection number read from the tracking row links that list to
// the fee lists.
test(
  'an owner grants authority, and his daughter applies with it, follows it and pays',
  { tag: '@web' },
  async ({ page, signIn, sms }) => {
    const share = 318503729;
    await signIn(riza);
    await goByMenu(page, 'Yetkiler', 'Yetki ver');
    await grantAuthority(page, [share], elifAsGrantee);
    expect(await sms(/için size yetki verdi/)).toContain(riza.name);

    await signIn(elif);
    await goByMenu(page, 'Başvurular', 'Başvuru yap');
    const number = await fileSale(page, String(share), 'Yetki aldığım taşınmazlar', 'Vekil');
    expect(await sms(/^Taşınmazınız için/)).toContain(` ${number} `);

    await goByMenu(page, 'Başvurular', 'Başvuru takibi');
    const newest = rows(page).first();
    await expect(newest).toContainText(number);
    // Picks a ten-digit number that starts with 7 out of the row's text, such as 7000000001. The
    // word boundaries stop it from matching inside a longer run of digits, such as an eleven-digit
    // identity number.
    const [eTahsilatNo = ''] = /\b7\d{9}\b/.exec(await newest.innerText()) ?? [];
    await press(newest, 'Taşınmazları görüntüle');
    await expect(rows(dialog(page))).toHaveCount(1);
    await press(dialog(page), 'Kapat');

    await goByMenu(page, 'Ödemeler', 'Tapu harcı');
    await expect(rows(page)).toHaveCount(2);
    await payFromRow(page, row(page, eTahsilatNo), eTahsilatNo);
    await goByMenu(page, 'Ödemeler', 'Döner sermaye ücreti');
    await expect(rows(page)).toHaveCount(1);
    // The row listed here carries another number, so the count alone would not show that this
    // application's fee is gone.
    await expect(row(page, eTahsilatNo)).toHaveCount(0);
  },
);

// One request covers both shares, yet the owner answers them one by one. The agent's list at the
// end must show that split: the flat is there and the plot is not.
test('an estate agent asks for two shares, and gets the one that the owner approves by the link', async ({
  page,
  signIn,
  sms,
}) => {
  // Rows are looked up by their text, hence the strings; the approving and rejecting steps take
  // the numeric ids.
  const [plot, flat] = [String(rizasPlot.shareId), String(rizasFlat.shareId)];
  await signIn(pinar);
  await goByMenu(page, 'Yetki alınan taşınmazlar', 'Yetki iste');
  await requestAuthority(page, [rizasPlot, rizasFlat]);

  const asked = await sms(/yetki istiyor/);
  await signIn(riza);
  // Takes everything from the link to the end of the SMS, so the link has to be the last thing in
  // it. With 'http' at index 40, characters 0 to 39 are dropped.
  await page.goto(asked.slice(asked.indexOf('http')));
  await expect(rows(page)).toHaveCount(2);
  await press(row(page, flat), 'Emlakçı bilgilerini görüntüle');
  await expect(dialog(page)).toContainText(pinar.tcKimlikNo);
  await page.keyboard.press('Escape');
  await approveRequest(page, rizasFlat.shareId);
  // Waits until the approved share has left the list, so that the rejection works on the updated
  // rows.
  await expect(rows(page)).toHaveCount(1);
  await rejectRequest(page, rizasPlot.shareId);
  await expect(listStatus(page)).toContainText('taleplerin hepsini yanıtladınız');
  await goByMenu(page, 'Yetkiler', 'Verilen yetkiler');
  await expect(row(page, flat)).toBeVisible();

  await signIn(pinar);
  await goByMenu(page, 'Yetki alınan taşınmazlar', 'Vatandaştan alınan yetkiler');
  await expect(row(page, flat)).toBeVisible();
  await expect(row(page, plot)).toHaveCount(0);
});

// The file number 2026/77 is the thread: it has to appear in the owner's document after signing,
// be cited in the letter that lifts the seizure, and be gone from the document afterwards.
test("a tax office's seizure stands in the owner's document from its signature until it is lifted", async ({
  page,
  signIn,
}) => {
  const [share, estate, fileNumber] = [318507164, 20406939, '2026/77'];
  // Signs in as the owner and fetches the document anew at each call, so it shows the present
  // state. The page then belongs to the owner, which is why Sevgi signs in again before the
  // lifting.
  const ownersDocument = async () => {
    await signIn(hasan);
    await goByMenu(page, 'Taşınmazlar', 'Taşınmazlarım');
    return informationOf(page, estate);
  };
  await page.clock.install();
  await signIn(sevgi);
  await goByMenu(page, 'Haciz', 'Kamu haczi', 'Haciz tesisi');
  await chooseShares(page, hasan.tcKimlikNo, share);
  await enterDebt(page, '12500,75', fileNumber, 'İhtiyati haciz');
  await press(page, 'İleri');
  await expect(text(page, /^İşlem kodu/)).toBeInViewport();
  await download(page, 'Talep yazısını aç');
  const letter = await sign(page);
  expect(letter).toContain('Borç Miktarı: 12500,75 ₺');
  expect(letter).toContain(`Borçlu: Hasan Kiremitçi / ${hasan.tcKimlikNo}`);
  // Kept for three later uses: finding the row in the tracking list, searching for the
  // registration to lift, and comparing it with the number of the lifting.
  const entry = await journalled(page);
  await download(page, 'Cevap yazısı');

  await goByMenu(page, 'Haciz', 'Haciz takibi');
  await expect(rows(page).first()).toContainText(entry.number);
  await choose(page, 'İşlem tipi', 'Terkin');
  // Nothing has been lifted in this test yet, so the one row that the filter leaves is not the new
  // seizure.
  await expect(rows(page)).toHaveCount(1);
  await download(page, /^Talep yazısını görüntüle/);
  expect(await ownersDocument()).toContain(fileNumber);

  await signIn(sevgi);
  await goByMenu(page, 'Haciz', 'Kamu haczi', 'Haciz terkini');
  await findRegistration(page, { il: 'ANKARA', office: 'Çankaya', ...entry }, 'İhtiyati haciz');
  await press(page, 'İleri');
  await fill(page, 'Dosya numarası', '2026/78');
  await press(page, 'İleri');
  await shareBox(page, share).check();
  await press(page, 'İleri');
  // The lifting has a file number of its own, 2026/78, but its letter must cite the seizure's
  // 2026/77.
  expect(await sign(page)).toContain(`${fileNumber} sayılı haciz yazısı`);
  expect((await journalled(page)).number).not.toBe(entry.number);

  const afterwards = await ownersDocument();
  // Finding the owner's name shows that the text was really read; an empty document would pass the
  // next check too.
  expect(afterwards).toContain(hasan.name);
  expect(afterwards).not.toContain(fileNumber);
});

test('an owner orders a deed, pays it in two parts and takes it, and a stranger checks it', async ({
  page,
  signIn,
  stranger,
}) => {
  await signIn(elif);
  await goByMenu(page, 'Belgeler', 'Tapu senedi al');
  const number = await orderFor(page, '20406868');
  const ordered = row(page, number);
  await expect(ordered).toContainText('2 Adet Ödeme Bekleniyor');

  await press(ordered, /Tapu harcını öde/);
  // The payment opens in a tab of its own, and the order's page shows the result only after
  // comeBack returns to it.
  await payOn(await newTab(dialog(page).getByRole('button').last()), number, 'Tapu harcı');
  await comeBack(page);
  await expect(ordered).toContainText('Döner Sermaye Ödenmedi');
  // Between the two payments the order can be neither viewed nor cancelled.
  await expect(button(ordered, /Belgeyi görüntüle|iptal/)).toHaveCount(0);
  await pay(page, number);
  await comeBack(page);

  // Starts watching before the document is taken, because the registration happens during that
  // step; it is awaited only afterwards.
  const registered = watchRegistered(page);
  const deed = await takeDocument(ordered);
  const { printed, qrURL } = await registered;
  expect(printed).toContain('Elif Sarıdal - Tam');
  expect(printed).not.toContain(elif.tcKimlikNo);
  expect(printed.length).toBeLessThan(300_000);

  await stranger.goto(qrURL ?? '');
  await expect(stranger.getByRole('main')).toContainText('Selvili Tepe');
  await expect(stranger.getByRole('main')).not.toContainText('Sarıdal');
  // Captures the code between the two fixed phrases: 'adresinden) X1 kodunu' gives X1. The leading
  // comma skips the full match.
  const [, code] = /adresinden\) (\S+) kodunu/.exec(printed) ?? [];
  await stranger.goto(`/?belge=${code}`);
  // The stranger's copy and the owner's deed are compared by what pagesOf gets from each, not byte
  // for byte.
  expect(await pagesOf(await checkDocument(stranger))).toBe(await pagesOf(deed));
});

test('a call-centre agent books an appointment for a citizen, who finds it and its SMS', async ({
  page,
  signIn,
  sms,
}) => {
  await signIn(seda);
  // The agent acts for the citizen in a second window, which is closed before the citizen signs in
  // on the first page.
  const window = await actFor(page, kerem);
  await goByMenu(window, 'E-randevu');
  const time = await bookAnyHour(window, polatli);
  const told = await sms(/randevunuz/);
  // The last five characters are the hour: a time ending in '09:30' must appear in the SMS as
  // '09:30 saatine'.
  expect(told).toContain(`${time.slice(-5)} saatine`);
  await window.close();

  await signIn(kerem);
  await goByMenu(page, 'E-randevu');
  await press(page.getByRole('main'), 'Randevularım');
  // An array of one pattern also demands exactly one row, so a double booking would fail here.
  await expect(rows(page)).toHaveText([new RegExp(`${time}.*Randevu oluşturuldu`)]);
  await goByMenu(page, 'Mesajlar');
  await press(rows(page), /Mesajı oku/);
  await expect(dialog(page)).toContainText(told);
});
