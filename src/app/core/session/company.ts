import { AktifKullaniciModel } from '../aktif-kullanici.model';

/** The company that somebody signed in for, as the entry page has stored it. */
export interface SirketBilgileri {
  unvan: string;
  vergino: string;
}

/** Nothing where the entry is missing or incomplete. */
export function readCompany(): SirketBilgileri | undefined {
  const { unvan, vergino } = stored();
  return unvan && vergino ? { unvan, vergino } : undefined;
}

/** Known to the server's session too, which has no tax number. */
export const nameOfCompany = (user: AktifKullaniciModel | null): string =>
  readCompany()?.unvan ?? user?.SirketBilgileri?.sirketAd ?? '';

function stored(): Partial<SirketBilgileri> {
  try {
    const text = sessionStorage.getItem('SirketBilgileri') ?? '{}';
    const entry = JSON.parse(text) as { data?: Partial<SirketBilgileri> | null } | null;
    return entry?.data ?? {};
  } catch {
    // Another entry page stored something that isn't JSON.
    return {};
  }
}
