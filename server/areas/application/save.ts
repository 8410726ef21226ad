/*
 * Files a new application in three stages: check, store, announce. The type code is decoded once
 * and handed to the checks of header, shares and files, which return a message or undefined.
 * Nothing is written until all three have passed, so a refusal leaves the world as it was. save
 * then builds the record, assigns the files to documents and charges the fees; announce sends the
 * messages. All of it works from the session's user, and the body's own claims are compared with
 * the world.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import type { BasvuruKayitSonucu } from '../../../src/app/core/api/records-applications.ts';
import { json } from '../../body.ts';
import { files } from '../../files.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import { charge } from '../../world/fees.ts';
import { barOn, isActive } from '../../world/land.ts';
import { notify } from '../../world/notify.ts';
import { nextNumber } from '../../world/numbers.ts';
import { numberOf } from '../../world/parties.ts';
import { applicationPrices } from '../../world/prices.ts';
import { authoritiesOf, partyOf } from '../../world/rights.ts';
import { applicants } from '../../world/roles.ts';
import type { Application } from '../../world/tables.ts';
import { applicationStates, hasOpenApplication } from '../../world/tracking.ts';
import { transactions, type Transaction } from '../../world/transactions.ts';
import { kindOf, otherDocument } from './attachments.ts';
import { basvuruVerisi, pdfTemplate, type BasvuruVerisi } from './bodies.ts';
import { basesOf, readTypeCode } from './type-code.ts';

type TypeCode = ReturnType<typeof readTypeCode>;

/** /genel/api: files a new application. */
export const operations: Operations = {
  '/genel/api/KaydetBasvuru': signedIn(
    { basvuru_data: json(basvuruVerisi), pdftemplate: json(pdfTemplate) },
    ({ basvuru_data: data }, call): ApiCevabi<BasvuruKayitSonucu> => {
      const code = readTypeCode(data.Basvuru.IslemTipKodu);
      const { transaction } = code;
      if (!transaction) return refusal('İşlem bulunamadı.');
      // A later check runs only if the earlier ones found nothing, so the order decides which
      // message the user sees. It also matters for the result: faultOfShares reads the basis as
      // given and counts on faultOfHeader having refused a basis that this user can't use.
      const fault =
        faultOfHeader(data, code, transaction, call) ??
        faultOfShares(data, code, transaction, call) ??
        faultOfFiles(data, code, call);
      if (fault) return refusal(fault);

      const application = save(data, transaction, call);
      announce(application, data, call);
      return {
        success: true,
        data: {
          Sonuc: { SonucKod: '01', SonucAciklama: 'Başvurunuz alındı.' },
          BasvuruSonuc: {
            BasvuruID: application.id,
            BasvuruSiraNo: application.siraNo,
            BasvuruTarih: application.tarih.toISOString(),
          },
        },
      };
    },
    ...applicants,
  ),
};

/**
 * Keeps the order of the body. save takes the owner from the first id.
 */
const shareIdsOf = ({ TasinmazHisseList }: BasvuruVerisi): number[] =>
  TasinmazHisseList.TasinmazHisse.flatMap(({ HisseIDList }) => HisseIDList.HisseID);

function faultOfHeader(
  { Basvuru }: BasvuruVerisi,
  { basis, parties, ofParty }: TypeCode,
  transaction: Transaction,
  { state: { world }, session: { user } }: SignedInCall,
): string | undefined {
  const kind = transactions().turler.find(({ ID }) => ID === transaction.turID);
  // A transaction with parties for this basis needs a code whose party and representation were
  // found, such as 0101111311. One without parties must stop after the basis, at six digits, as
  // 010811 does.
  const partyFits = parties?.length ? ofParty !== undefined : Basvuru.IslemTipKodu.length === 6;
  // Compared with the person of the session, also when that person acts for a company.
  if (Basvuru.BasvuranTCKimlikno !== numberOf(world, user.kisiId)) {
    return 'Başvuran, oturumu açan kişi değil.';
  }

  if (!basesOf(transaction, user).includes(basis)) return 'Bu işlem için başvuru yapamazsınız.';
  if (!partyFits || Basvuru.IslemTip !== kind?.turKOD) return 'İşlem kodu geçersiz.';
  // The office is looked up by its id, and the KurumTip that the body sends isn't consulted. An
  // unknown office has no kurumTip and fails the same comparison.
  if (world.find('offices', Basvuru.KurumRef)?.kurumTip !== transaction.KurumTip) {
    return 'Seçtiğiniz müdürlük bu işlemi yapmıyor.';
  }
  return undefined;
}

function faultOfShares(
  data: BasvuruVerisi,
  { basis }: TypeCode,
  { tasinmazsecimsekli }: Transaction,
  { state: { world }, session: { user } }: SignedInCall,
): string | undefined {
  const ids = shareIdsOf(data);
  // Shares must be given exactly when tasinmazsecimsekli is 1. The second half catches repeats:
  // for [5, 5] the set has size 1, which is less than 2.
  if (ids.length > 0 !== (tasinmazsecimsekli === 1) || new Set(ids).size < ids.length) {
    return 'Taşınmaz seçimi bu işleme uymuyor.';
  }
  const party = partyOf(user);
  // Just the authorities of the basis in the code count. One of another tip doesn't help, nor does
  // one without basvuruYapabilir.
  const authorised = authoritiesOf(world, party)
    .filter(({ tip, basvuruYapabilir }) => tip === basis && basvuruYapabilir)
    .map(({ hisseId }) => hisseId);
  const owners = new Set<number>();

  for (const { TasinmazID, HisseIDList } of data.TasinmazHisseList.TasinmazHisse) {
    for (const id of HisseIDList.HisseID) {
      const share = world.find('shares', id);
      // Bases 11 and 21 are the ones portalsBasis gives to owners, so the share must belong to the
      // party itself. For any other basis an authority over this very share is needed.
      const mayApply = ['11', '21'].includes(basis)
        ? share?.malikId === party
        : authorised.includes(id);
      // One message covers a share that is unknown, inactive, listed under the wrong property or
      // not the user's, so the answer doesn't tell which it was.
      if (!share || !isActive(share) || share.tasinmazId !== TasinmazID || !mayApply) {
        return `${id} numaralı hisse için başvuru yapma yetkiniz yok.`;
      }
      // Comes after the check of the right to apply, so that open applications and bars show only
      // to somebody who may apply for the share.
      if (hasOpenApplication(world, id)) return `${id} numaralı hissenin süren bir başvurusu var.`;
      if (barOn(world, id)) return `${id} numaralı hissede işlem yapılamaz beyanı var.`;
      owners.add(share.malikId);
    }
  }
  // save names a single applicant, the owner of the first share, so shares of two owners can't go
  // into one application. Without shares the set is empty and passes.
  return owners.size > 1 ? 'Bir başvuruda yalnızca bir malikin hisseleri olabilir.' : undefined;
}

/** Only the number of files is checked, as in the wizard: the type code names only one share's party. */
function faultOfFiles(
  { BasvuruBelgeList: { BasvuruBelge } }: BasvuruVerisi,
  { ofApplicant, ofParty }: TypeCode,
  { state, session }: SignedInCall,
): string | undefined {
  // Adds up both halves of the code: one required document for the applicant and two for the party
  // make three files. A half without a list counts as 0.
  const required = (ofApplicant?.zorunluBelge?.length ?? 0) + (ofParty?.zorunluBelge?.length ?? 0);
  if (BasvuruBelge.length < required) return 'Zorunlu belgeler eksik.';
  // A file must be kept for this user under the same name and with exactly the stated size. With
  // no files given and none required, this passes.
  const arrived = BasvuruBelge.every(
    ({ BelgeAdi, Boyut }) => state.memory(files).of(session.user, BelgeAdi)?.length === Boyut,
  );
  return arrived ? undefined : 'Eklediğiniz belgelerden biri sunucuda bulunamadı.';
}

function save(
  data: BasvuruVerisi,
  transaction: Transaction,
  { state: { world }, session: { user } }: SignedInCall,
): Application {
  const applications = world.table('applications');

  // Empty for transactions that take no share; the lookup of the first share then finds nothing,
  // and the user's own party becomes the applicant.
  const hisseler = shareIdsOf(data);
  // An application under an authority is in the owner's name.
  const basvuranId = world.find('shares', hisseler[0])?.malikId ?? partyOf(user);
  // kullaniciId is null when the applicant is the person of the session, and otherwise keeps who
  // filed it. belgeler starts empty on purpose, because kindOf reads it while the loop below fills
  // it.
  const application: Application = {
    id: world.newId(),
    siraNo: nextNumber(applications, 'siraNo'),
    kanal: 'Morvela',
    islemId: transaction.ID,
    islemNo: nextNumber(applications, 'islemNo'),
    basvuranId,
    kullaniciId: basvuranId === user.kisiId ? null : user.id,
    mudurlukId: data.Basvuru.KurumRef,
    tarih: new Date(),
    durum: applicationStates.received,
    hisseler,
    belgeler: [],
  };
  for (const { BelgeTip, BelgeAdi, Boyut } of data.BasvuruBelgeList.BasvuruBelge) {
    const { belgeler } = transactions();
    // If the transaction names no document of this type, the first of that type in the whole table
    // is taken, and failing that otherDocument. An odd type therefore doesn't stop the application
    // here.
    const kind =
      kindOf(application, BelgeTip) ?? belgeler.find((one) => one.ordesabelgeid === BelgeTip);
    const belgeId = kind?.belgeid ?? otherDocument;
    application.belgeler.push({ belgeId, dosya: BelgeAdi, tarih: new Date(), boyut: Boyut });
  }
  applications.push(application);
  // The fees point back to the application by kaynak and id, which is how feesOf finds them.
  for (const price of applicationPrices(transaction.KOD)) {
    charge(world, { kaynak: 'basvuru', kaynakId: application.id, ...price });
  }
  return application;
}

function announce(
  { siraNo, basvuranId }: Application,
  { TarafSMSBilgi }: BasvuruVerisi,
  { state, session: { user } }: SignedInCall,
): void {
  notify(state, user, `${siraNo} sıra numaralı başvurunuz alındı.`);
  // Compared with the party and not the person, so somebody who applies for a share of their own
  // company causes no second message.
  if (basvuranId !== partyOf(user)) {
    notify(state, basvuranId, `Taşınmazınız için ${siraNo} sıra numaralı başvuru yapıldı.`);
  }
  // The set sends one SMS per number even if several parties share it. When TarafSMSBilgi is null,
  // the set is empty and nothing is sent.
  for (const phone of new Set(TarafSMSBilgi?.map(({ telefon }) => telefon))) {
    state.sms(phone, `Taraf olduğunuz ${siraNo} sıra numaralı başvuru alındı.`);
  }
}
