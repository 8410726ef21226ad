/*
 * Shows the fees found under a number and marks the chosen ones as paid. An unknown number leads
 * to a search form, a known one to a panel for each fee, with a button where the fee can be paid.
 * The button posts fee ids back to the same address, and the answer is a redirect to the page,
 * which then reads the new state from the world. Whether a fee is payable, paid or cancelled is
 * asked of fees.ts and not worked out here.
 */
import type { Page, Pages } from '../../operation.ts';
import { facts, html, readForm, redirect, sendStandIn, type Html } from '../../stand-in.ts';
import { dayText } from '../../world/calendar.ts';
import { isPayable, isSourceCancelled, pay, stateOf, totalOf } from '../../world/fees.ts';
import type { Fee, FeeKind, FeeSource } from '../../world/tables.ts';
import { decimalText } from '../../world/text.ts';
import type { World } from '../../world/world.ts';

/**
 * The Record type makes a new FeeKind fail to compile until it has a label here.
 */
const kindNames: Record<FeeKind, string> = {
  TapuHarci: 'Tapu harcı',
  DonerSermaye: 'Döner sermaye ücreti',
  Degerleme: 'Değerleme ücreti',
  EkDegerleme: 'Ek değerleme ücreti',
};

const sourceNames: Record<FeeSource, string> = {
  basvuru: 'Başvuru',
  belgeTalebi: 'Belge talebi',
  degerlemeTalebi: 'Değerleme talebi',
  degerlemeciBasvurusu: 'Değerlemeci başvurusu',
};

/** Stands in for all three payment services. It knows no user: whoever has the number may pay. */
const paymentPage: Page = async (request, response, { url, state: { world } }) => {
  // Blanks go wherever they stand, so a number pasted in groups is found too: "12 34" becomes
  // "1234".
  const number = (url.searchParams.get('no') ?? '').replace(/\s/g, '');
  const fees = feesUnder(world, number);

  if (request.method === 'POST') {
    const chosen = ((await readForm(request)).get('ucretler') ?? '').split(',').map(Number);
    // Runs over the fees of this number, not over the posted ids, so an id from another order has
    // no effect.
    for (const fee of fees.filter(({ id }) => chosen.includes(id))) pay(world, fee);
    // The query string keeps the number, and reloading the page that follows doesn't post the
    // payment again.
    redirect(response, url.pathname + url.search);
  } else {
    sendStandIn(
      response,
      'Harç ve ücret ödeme',
      html`<p>Burada gerçek bir ödeme alınmaz.</p>
        ${fees.length ? feeList(world, fees, url.pathname) : numberForm(number)}`,
    );
  }
};

/**
 * The application shows one number for a request even when it has two fees. So a number finds its
 * own fees and the other fees of the same application or request.
 */
function feesUnder(world: World, number: string): Fee[] {
  const all = world.table('fees');
  const named = all.filter(({ eTahsilatNo }) => eTahsilatNo === number);
  // If one fee has number 100 and another 200, both for belgeTalebi 7, either number gives both.
  // An unknown number gives an empty list.
  return all.filter(({ kaynak, kaynakId }) =>
    named.some((fee) => fee.kaynak === kaynak && fee.kaynakId === kaynakId),
  );
}

/**
 * The notice appears only when a number was searched in vain, not on a first visit. The number
 * comes from the address, so it must pass through html, which shows it as text.
 */
const numberForm = (unknownNumber: string): Html =>
  html`<form class="panel">
    <label>
      e-Tahsilat numarası
      <input name="no" value="${unknownNumber}" inputmode="numeric" autocomplete="off" required />
    </label>
    ${
      unknownNumber &&
      html`<p class="notice refused" role="alert">Bu numarayla bir ücret bulunamadı.</p>`
    }
    <button class="primary">Sorgula</button>
  </form>`;

function feeList(world: World, fees: Fee[], address: string): Html {
  // An expired or cancelled fee is neither payable nor paid, so a page may have no button and no
  // success notice either.
  const payable = fees.filter((fee) => isPayable(world, fee));
  // every would be true for an empty list, but the page calls this with at least one fee.
  const isSettled = fees.every((fee) => stateOf(fee) === 'paid');
  return html`${
      isSettled &&
      html`<p class="notice success" role="status">Ödeme tamamlandı. Uygulamaya dönebilirsiniz.</p>`
    }
    ${payable.length > 1 && payButton('Tümünü öde', payable, true)}
    ${fees.map((fee) => feePanel(world, fee, payable.length === 1))}
    <p><a href="${address}">Başka bir numara sorgula</a></p>`;
}

const feePanel = (world: World, fee: Fee, isPrimary: boolean): Html =>
  html`<section class="panel" aria-labelledby="ucret-${fee.id}">
    <h2 id="ucret-${fee.id}">${kindNames[fee.tur]}</h2>
    <small>${sourceNames[fee.kaynak]}</small>
    ${facts([
      ['e-Tahsilat no', fee.eTahsilatNo],
      ['Tutar', lira(fee.tutar)],
      fee.odeme
        ? ['Ödeme tarihi', dayText(fee.odeme, '.')]
        : ['Son ödeme günü', dayText(fee.sonOdeme, '.')],
      ['Dekont no', fee.dekontNo],
    ])}
    ${isPayable(world, fee) ? payButton('Öde', [fee], isPrimary) : whyNotPayable(world, fee)}
  </section>`;

/**
 * Meant for fees that isPayable turned down. Expiry is simply what remains, so a further reason in
 * isPayable needs its own branch before it.
 */
function whyNotPayable(world: World, fee: Fee): Html {
  if (stateOf(fee) === 'paid') return html`<p class="notice success">Ödendi</p>`;
  return isSourceCancelled(world, fee)
    ? html`<p class="notice">İşlem iptal edildiği için ödenemez.</p>`
    : html`<p class="notice refused">Ödeme süresi doldu.</p>`;
}

/** The button names its fees, so that it never pays one that was charged after the page was shown. */
const payButton = (label: string, fees: Fee[], isPrimary: boolean): Html =>
  html`<form method="post">
    <input type="hidden" name="ucretler" value="${fees.map(({ id }) => id).join()}" />
    <button class="${isPrimary && 'primary'}">${label} (${lira(totalOf(fees))})</button>
  </form>`;

/**
 * The non-breaking space keeps the amount and the sign on one line.
 */
const lira = (amount: number): string => `${decimalText(amount)}\u00a0₺`;

/**
 * One handler serves three addresses. It builds its links from the path of the request, so
 * visitors stay on the address they came by.
 */
export const pages: Pages = {
  '/disari/harc-odeme': paymentPage,
  '/disari/tapu-harci': paymentPage,
  '/disari/birlik-odeme': paymentPage,
};
