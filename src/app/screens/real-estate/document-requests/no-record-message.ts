import { AktifKullaniciModel } from '../../../core/aktif-kullanici.model';
import { readCompany } from '../../../core/session/company';

/** Says for whom no real estate was found. Undefined leaves the list its default text. */
export function getNoRecordMessage(
  user: AktifKullaniciModel | null,
  aramaMetni: string,
): string | undefined {
  const owner = user && ownerOf(user);
  if (!owner) return undefined;
  if (aramaMetni === '' || aramaMetni === ' ') {
    return `ORDESA üzerinde VENO kimlik numarasına göre yapılan sorgulama neticesinde ${owner} adına herhangi bir taşınmaz kaydına rastlanılmamıştır. `;
  }
  const filter = aramaMetni.trim() ? aramaMetni : '';
  return `ORDESA üzerinde ${owner} adına "${filter}" filtresine uygun herhangi bir taşınmaz kaydına rastlanılmamıştır. `;
}

function ownerOf({ Portal, TcKimlikNo, Ad, Soyad, Kurum }: AktifKullaniciModel) {
  switch (Portal.toLowerCase()) {
    case 'vatandas':
      return `${TcKimlikNo} kimlik numaralı ${Ad} ${Soyad}`;
    case 'kurum':
      return Kurum && `${Kurum.ID} kimlik numaralı ${Kurum.KurumAdi}`;
    case 'sirket': {
      const company = readCompany();
      return company && `${company.vergino} kimlik numaralı ${company.unvan}`;
    }
    default:
      return undefined;
  }
}
