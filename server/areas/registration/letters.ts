/*
 * Writes the letter behind a registration when its id is first asked for, and keeps it in the
 * world's registered documents. The letter's content is gathered from the operation, its
 * institution, the signing user and the shares' estates, then handed to the same builder that the
 * application uses. The id is remembered on the operation, so later calls return it without
 * writing again.
 */
import {
  addresseeOf,
  buildLetter,
  debtorOf,
  lira,
  or,
  signatureOf,
  slashed,
  type Letter,
} from '../../../src/app/_modules/kurum-portali/registration/letter.ts';
import { dayText } from '../../world/calendar.ts';
import { nameOf, numberOf } from '../../world/parties.ts';
import type { Registration } from '../../world/tables.ts';
import type { World } from '../../world/world.ts';
import { estateRecords } from './rows.ts';
import { declaration } from './registry.ts';

/**
 * The id of an operation's stored letter. The sample registrations' dates move with the calendar,
 * so their letters are written on first use instead of standing in the data.
 */
export function letterIdOf(world: World, operation: Registration): number {
  // Both the operation and the document table change here. Setting the id is what keeps a second
  // call from adding a second letter.
  if (operation.talepBelgeId === undefined) {
    operation.talepBelgeId = world.newId();
    // The code is the operation's id filled up with fives to eight characters: 42 becomes
    // "55555542".
    world.table('registered-documents').push({
      id: operation.talepBelgeId,
      kod: String(operation.id).padStart(8, '5'),
      belge: buildLetter(sampleLetter(world, operation)),
      kayitEdenId: operation.kurumId,
    });
  }
  return operation.talepBelgeId;
}

/**
 * The order of the tests matters. A declaration is named first, whether set or lifted, and a
 * lifted seizure gets the same subject with or without the 'IYM_' prefix. Only a new seizure is
 * told apart by it.
 */
function subjectOf({ tip, islem }: Registration): string {
  if (tip === declaration) return `Ortak Giderlere Katılma Payı ${islem}i`;
  if (islem === 'Terkin') return 'Kamu Haczi Terkini';
  return tip.startsWith('IYM_') ? 'Mirasçı Haczi Tesisi' : 'Kamu Haciz Tesisi';
}

/**
 * Without the 'IYM_' prefix the owner is the debtor. With it, a named heir becomes the debtor and
 * the owner moves to 'Malik'; if no heir is named, the owner stands there alone.
 */
function debtors(world: World, operation: Registration): Letter['details'] {
  const { tip, borcluId, mirasciAdi } = operation;
  const owner = debtorOf(nameOf(world, borcluId), numberOf(world, borcluId));
  if (!tip.startsWith('IYM_')) return [['Borçlu', owner]];
  return mirasciAdi
    ? [
        ['Borçlu', mirasciAdi],
        ['Malik', owner],
      ]
    : [['Malik', owner]];
}

function sampleLetter(world: World, operation: Registration): Letter {
  const { kurumId, kullaniciId } = operation;
  // A user without a membership still gets a letter: the unit is then empty and the signature has
  // no title.
  const member = world.table('memberships').find((row) => row.kullaniciId === kullaniciId);
  const creditor = nameOf(world, kurumId);
  const subject = subjectOf(operation);
  const entered = operation.tip === declaration ? 'Beyan' : 'Haciz';
  // The amount is fixed to two decimals before it is formatted, so 1500 is passed on as "1500.00".
  // Each estate gives three cells: place, block and parcel, and unit number. A missing block is
  // written as 0.
  return {
    creditor,
    unit: member?.birim ?? '',
    fileNumber: operation.dosyaNo,
    date: dayText(operation.basvuruTarihi),
    subject,
    addressee: addresseeOf(world.row('offices', operation.mudurlukId).ad),
    signature: signatureOf(nameOf(world, world.row('users', kullaniciId).kisiId), member?.unvan),
    heading: `${subject} ${operation.islem === 'Terkin' ? 'Terkin' : entered} Bilgileri:`,
    details: [
      ['Alacaklı', creditor],
      ['Borç Miktarı', lira(operation.borc.toFixed(2))],
      ...debtors(world, operation),
    ],
    unitHeading: 'BB No',
    estates: estateRecords(world, operation.hisseler).map((row) => [
      slashed(row.Il, row.Ilce, row.Mahalle),
      slashed(or(row.Ada, '0'), row.Parsel),
      or(row.BagimsizBolum?.No, ''),
    ]),
  };
}
