/*
 * Tells the application who is signed in and gives it the general parameters. The details are put
 * together anew for each request from the user, the person, the contacts and the organisation, so
 * a change in the session shows in the next answer. The parameters come from a file and are the
 * same in each portal, whatever the operation's name suggests.
 */
import type {
  ApiCevabi,
  GenelParametre,
  KullaniciKaydi,
} from '../../../src/app/core/api/records.ts';
import { ownAccount, type Operations, type SignedInCall } from '../../operation.ts';
import { contactsOf } from '../../world/parties.ts';
import { read } from '../../world/world.ts';

/** /genel/api: who is signed in, and the parameters of the portal. */
export const operations: Operations = {
  '/genel/api/GetirAktifKullaniciDetay': ownAccount({}, (_, call): ApiCevabi<KullaniciKaydi> => ({
    success: true,
    data: details(call),
  })),

  '/genel/api/GetirGenelParametrelerByPortal': ownAccount({}, (): ApiCevabi<GenelParametre[]> => ({
    success: true,
    data: read<{ genelParametreler: GenelParametre[] }>('contents/parameters.json')
      .genelParametreler,
  })),
};

/**
 * Builds the record in stages and returns as soon as nothing more may be added: personal data
 * first, then the organisation, in the shape that each portal expects.
 */
function details({ state: { world }, session }: SignedInCall): KullaniciKaydi {
  const { user, registered } = session;
  const person = world.row('people', user.kisiId);
  // Citizens, for example, can be without an organisation; null must not reach world.row as a
  // number to look up.
  const organisation =
    user.tuzelKisiId === null ? undefined : world.row('organisations', user.tuzelKisiId);
  const { cep, eposta, sabitTel } = contactsOf(world, user);
  // The fields that every user gets. A person without an identity number has an empty text here.
  const record: KullaniciKaydi = {
    id: user.id,
    adi: person.ad,
    soyadi: person.soyad,
    tcKimlikNo: person.tcKimlikNo ?? '',
    portal: user.portal,
    telefon: cep,
    email: eposta,
    sabitTel,
  };
  if (!organisation) return record;
  const { id, unvan, vergiNo } = organisation;
  // This has to stand before the check of registered: an institution's users confirm nothing, so
  // behind it they would never get their kurum.
  if (user.portal === 'Kurum') {
    return { ...record, kurum: { kurumID: id, kurumAdi: unvan, kurumVKN: vergiNo } };
  }
  // Other users must first confirm their entry in the trade registry.
  if (!registered) return record;
  // The block named after the organisation appears only after a confirmation, so its absence shows
  // that the entry is still open. Emlakci and Degerlemeci both use firma, but with the title in
  // Unvan for one and KurulusUnvan for the other.
  switch (user.portal) {
    case 'Sirket':
      return { ...record, sirketBilgileri: { sirketAd: unvan } };
    case 'Emlakci':
      return {
        ...record,
        firma: { ID: id, Unvan: unvan },
        EmlakciKullaniciBilgileri: { KullaniciID: user.id },
      };
    case 'Degerlemeci':
      return {
        ...record,
        firma: { ID: id, KurulusUnvan: unvan },
        DegerlemeciKullaniciBilgileri: { KullaniciID: user.id },
      };
    default:
      return record;
  }
}
