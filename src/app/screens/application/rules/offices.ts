import { Id } from '../../../core/api/records';
import { MudurlukKaydi } from '../../../core/api/records-land';
import { lower } from '../../../core/text/turkish';
import { Share } from './share';

export interface Province {
  ID: Id;
  Ad: string;
}

/** The office that receives the application. */
export interface KurumBilgileriModel {
  ID: Id;
  Adi: string;
  Telefon: string | null;
  Adres: string | null;
  ilAdi: string;
  KurumTip: string;
  IlceRef: Id;
}

/** An estate agent's shares carry the province's name only. */
export function provinceOf(
  { ilId, il }: Pick<Share, 'ilId' | 'il'>,
  provinces: readonly Province[],
): string | undefined {
  if (ilId) return String(ilId);
  if (!il) return undefined;
  const named = provinces.find(({ Ad }) => lower(Ad) === lower(il));
  return named && String(named.ID);
}

/** Finds a share's district among the land registry offices, which are named after their place. */
export function districtOf(
  { ilce, il }: Pick<Share, 'ilce' | 'il'>,
  offices: readonly MudurlukKaydi[],
): Id | null {
  if (!ilce) return null;
  const named = (fits: (name: string) => boolean) =>
    offices.find(({ Adi }) => !!Adi && fits(lower(Adi)));
  const office =
    named((name) => name === lower(ilce)) ??
    named((name) => name.includes(lower(ilce))) ??
    named((name) => !!il && name === lower(il));
  return office?.IlceRef ?? null;
}

export function kurumBilgileriOf(
  office: MudurlukKaydi,
  turKOD: string,
  provinceId: Id,
  provinces: readonly Province[],
): KurumBilgileriModel {
  const ilAdi = provinces.find(({ ID }) => String(ID) === String(provinceId))?.Ad ?? '';
  return {
    ID: office.ID,
    Adi: officeName(office.Adi || '', turKOD, ilAdi, provinces),
    Telefon: office.Telefon,
    Adres: office.Adres,
    ilAdi,
    KurumTip: office.KurumTip,
    IlceRef: turKOD === 'Kadastro' ? office.IlceRef : 0,
  };
}

/** The server expects the blank at the end of the first two. */
function officeName(name: string, turKOD: string, ilAdi: string, provinces: readonly Province[]) {
  if (turKOD === 'Tapu') return `${name} Tapu Müdürlüğü `;
  if (turKOD === 'Kadastro') return `${name} Kadastro Müdürlüğü `;
  return provinces.some(({ Ad }) => lower(name).includes(lower(Ad))) ? name : `${ilAdi} ${name}`;
}
