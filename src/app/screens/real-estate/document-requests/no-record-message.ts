import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { nameOfCompany, readCompany } from '../../../core/session/company';

/** What a list looks for, how it belongs to the user, and the title under which it is printed. */
export const sought = {
  estates: { whose: 'adına', record: 'taşınmaz', title: 'app_liste_ts_2' },
  mortgages: {
    whose: 'adına kayıtlı hisselerde',
    record: 'ipotek',
    title: 'app_ipotek_belgesi_component_ts_14',
  },
  creditorsMortgages: {
    whose: 'lehine',
    record: 'ipotek',
    title: 'app_ipotek_belgesi_component_ts_15',
  },
};

/** Says for whom nothing was found. Undefined leaves the list its default text. */
export function getNoRecordMessage(
  user: AktifKullaniciModel | null,
  aramaMetni: string,
  { whose, record } = sought.estates,
): string | undefined {
  const owner = user && ownerOf(user);
  if (!owner) return undefined;
  if (aramaMetni === '' || aramaMetni === ' ') {
    return `ORDESA üzerinde VENO kimlik numarasına göre yapılan sorgulama neticesinde ${owner} ${whose} herhangi bir ${record} kaydına rastlanılmamıştır. `;
  }
  const filter = aramaMetni.trim() ? aramaMetni : '';
  return `ORDESA üzerinde ${owner} ${whose} "${filter}" filtresine uygun herhangi bir ${record} kaydına rastlanılmamıştır. `;
}

function ownerOf(user: AktifKullaniciModel) {
  const { Portal, TcKimlikNo, Ad, Soyad, Kurum } = user;
  switch (Portal.toLowerCase()) {
    case 'vatandas':
      return `${TcKimlikNo} kimlik numaralı ${Ad} ${Soyad}`;
    case 'kurum':
      return Kurum && `${Kurum.ID} kimlik numaralı ${Kurum.KurumAdi}`;
    case 'sirket': {
      const company = readCompany();
      return company ? `${company.vergino} kimlik numaralı ${company.unvan}` : nameOfCompany(user);
    }
    default:
      return undefined;
  }
}
