import { KullaniciKaydi } from './api/records';

export class KurumModel {
  constructor(
    readonly ID: number,
    readonly KurumAdi: string,
    readonly KurumVKN: string,
  ) {}
}

/** The signed-in user. */
export class AktifKullaniciModel {
  constructor(
    public ID: number,
    public Ad: string,
    public Soyad: string,
    public TcKimlikNo: string,
    public Portal: string,
    public Kurum: KurumModel | null = null,
    public Telefon?: string | null,
    public Email?: string | null,
    public SabitTel?: string | null,
    public SirketBilgileri: KullaniciKaydi['sirketBilgileri'] | null = null,
    public Firma: KullaniciKaydi['firma'] | null = null,
  ) {}

  static from(data: KullaniciKaydi): AktifKullaniciModel {
    const { kurum } = data;
    return new AktifKullaniciModel(
      data.id,
      data.adi,
      data.soyadi,
      data.tcKimlikNo,
      data.portal,
      kurum ? new KurumModel(kurum.kurumID, kurum.kurumAdi, kurum.kurumVKN) : null,
      data.telefon,
      data.email,
      data.sabitTel,
      data.sirketBilgileri ?? null,
      data.firma ?? null,
    );
  }
}

/** First name and surname, or whichever of them the server knows. */
export const fullNameOf = (user: AktifKullaniciModel | null): string =>
  [user?.Ad, user?.Soyad].filter(Boolean).join(' ');

/** The portals by the value that the server gives the session; the root route is the same word in lower case. */
export const PortalAdi = {
  Vatandas: 'Vatandas',
  Sirket: 'Sirket',
  Kurum: 'Kurum',
  Emlakci: 'Emlakci',
  Degerlemeci: 'Degerlemeci',
  Hatvox: 'Hatvox',
} as const;
export type PortalAdi = (typeof PortalAdi)[keyof typeof PortalAdi];
