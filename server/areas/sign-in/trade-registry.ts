/*
 * Opens the portals of companies, estate agents and appraisers by marking the session as
 * registered. Each operation compares what the user typed with the organisation or person already
 * linked to the account, so a valid number of somebody else's organisation doesn't help. The
 * portal named last in each entry limits who may call it. The mark lives in the session, so a new
 * session starts without it.
 */
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { text } from '../../body.ts';
import { refusal, signedIn, type Operations, type SignedInCall } from '../../operation.ts';
import type { Organisation } from '../../world/tables.ts';

/**
 * An account without an organisation gives undefined, and the callers have to allow for that.
 */
const organisationOf = ({ state: { world }, session: { user } }: SignedInCall) =>
  user.tuzelKisiId === null ? undefined : world.row('organisations', user.tuzelKisiId);

/**
 * The typed number may contain spaces or hyphens: '0123-4567' is compared as '01234567'. An
 * organisation without a number never matches, not even an empty input.
 */
const isNumberOf = (organisation: Organisation | undefined, mersisNo: string): boolean =>
  !!organisation?.mersisNo && organisation.mersisNo === mersisNo.replace(/\D/g, '');

const unknown = refusal(
  'Bu MERSİS numarasıyla yetkili olduğunuz bir kayıt bulunamadı. Numarayı kontrol edin.',
);

/** From now on the session's details name the organisation, and its portal opens. */
function confirm({ session }: SignedInCall): { success: true } {
  session.registered = true;
  return { success: true };
}

/** The registries in which companies, estate agents and appraisers confirm their entry before their portals open. */
export const operations: Operations = {
  '/genel/api/YetkiKontrol': signedIn(
    { mersis_no: text },
    ({ mersis_no }, call): ApiCevabi<{ unvan: string; vergino: string }> => {
      const company = organisationOf(call);
      // The first half of the condition is for the type checker: isNumberOf already refuses
      // undefined, but doesn't narrow company for the next line.
      if (!company || !isNumberOf(company, mersis_no)) return unknown;
      // confirm runs while the answer is being built, so it must stay behind the check above.
      return { ...confirm(call), data: { unvan: company.unvan, vergino: company.vergiNo } };
    },
    'Sirket',
  ),

  // Tradesmen are in no trade registry, so they send no number.
  '/emlakci/api/GirisIslemleri': signedIn(
    { MersisNo: text },
    ({ MersisNo }, call): ApiCevabi => {
      const agency = organisationOf(call);
      // A number that was sent has to match, and the case without one is handled below. There, an
      // agency that has a number is told to use it, so leaving the field empty is no way round the
      // check.
      if (MersisNo) return isNumberOf(agency, MersisNo) ? confirm(call) : unknown;
      return agency?.mersisNo
        ? refusal('İşletmeniz ticaret siciline kayıtlı. MERSİS numarasıyla giriş yapın.')
        : confirm(call);
    },
    'Emlakci',
  ),

  '/degerlemeci/api/GirisIslemleri': signedIn(
    { mersisNo: text },
    ({ mersisNo }, call): ApiCevabi =>
      isNumberOf(organisationOf(call), mersisNo) ? confirm(call) : unknown,
    'Degerlemeci',
  ),

  '/genel/api/LihkabSorgulaAsync': signedIn(
    { MersisNo: text, KimlikNo: text },
    ({ KimlikNo }, call): ApiCevabi => {
      // This office is recognised by its kind, 'lihkab', and by the identity number, which must be
      // that of the signed-in person.
      const { tcKimlikNo } = call.state.world.row('people', call.session.user.kisiId);
      return KimlikNo === tcKimlikNo && organisationOf(call)?.tur === 'lihkab'
        ? confirm(call)
        : refusal('Adınıza kayıtlı bir lisanslı harita kadastro bürosu bulunamadı.');
    },
    'Degerlemeci',
  ),
};
