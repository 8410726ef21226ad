import { ApiCevabi, Id, SonucCevabi } from '../records';
import {
  BeyanIslemiKaydi,
  BeyanSonucKaydi,
  EImzaBaslangici,
  EImzaDurumCevabi,
  HacizIslemiKaydi,
  HacizIslemiSorgusu,
  IslemSonucKaydi,
  TesisKaydi,
  TesisSorgusu,
} from '../records-institutions';
import { AuthorityOperations } from './authority-operations';

/** Seizures and common-expense declarations, which institutions register and remove with an electronic signature. */
export abstract class RegistrationOperations extends AuthorityOperations {
  HacizIslemiSorgula(filters: HacizIslemiSorgusu) {
    return this.post<SonucCevabi<HacizIslemiKaydi[]>>('HacizIslemiSorgula', {
      filters: JSON.stringify(filters),
    });
  }

  BeyanIslemiSorgula(filters: { aramaMetni: string }) {
    return this.post<SonucCevabi<BeyanIslemiKaydi[]>>('BeyanIslemiSorgula', {
      filters: JSON.stringify(filters),
    });
  }

  HacizIslemiSorgulaByTesisBilgi(tesisBilgi: TesisSorgusu) {
    return this.post<ApiCevabi<TesisKaydi>>('HacizIslemiSorgulaByTesisBilgi', {
      tesisBilgi: JSON.stringify(tesisBilgi),
    });
  }

  BeyanIslemiSorgulaByTesisBilgi(tesisBilgi: object) {
    return this.post<unknown>('BeyanIslemiSorgulaByTesisBilgi', {
      tesisBilgi: JSON.stringify(tesisBilgi),
    });
  }

  HacizTesisi(hacizIslemiTesis: object, tesisIslemi: object, eImza: object | null) {
    return this.saving('seizures').submit<EImzaBaslangici>('HacizTesisi', {
      hacizIslemiTesis: JSON.stringify(hacizIslemiTesis),
      tesisIslemi: JSON.stringify(tesisIslemi),
      eImza: JSON.stringify(eImza),
    });
  }

  HacizTerkini(
    hacizIslemiTerkin: object,
    terkinIslemi: object,
    tesisIslemi: object,
    eImza: object | null,
  ) {
    return this.saving('seizures').submit<EImzaBaslangici>('HacizTerkini', {
      hacizIslemiTerkin: JSON.stringify(hacizIslemiTerkin),
      terkinIslemi: JSON.stringify(terkinIslemi),
      tesisIslemi: JSON.stringify(tesisIslemi),
      eImza: JSON.stringify(eImza),
    });
  }

  KatilimBeyanTesisi(tesisIslemi: object, tasinmazData: object, eImza: object | null) {
    return this.saving('declarations').submit<EImzaBaslangici>('KatilimBeyanTesisiEImza', {
      tesisIslemi: JSON.stringify(tesisIslemi),
      tasinmazData: JSON.stringify(tasinmazData),
      eImza: JSON.stringify(eImza),
    });
  }

  KatilimBeyanTerkini(terkinIslemi: object, eImza: object | null) {
    return this.saving('declarations').submit<EImzaBaslangici>('KatilimBeyanTerkinEImza', {
      terkinIslemi: JSON.stringify(terkinIslemi),
      eImza: JSON.stringify(eImza),
    });
  }

  eImzaEkleveIslemKoduGetir(islemKodu: string) {
    return this.post<unknown>('eImzaGonder', { islemKodu }, '/eimza');
  }

  /** A failed signature may come with its reason. It is still a state, and ends the wait. */
  eImzaIslemDurumu(islemKodu: Id) {
    return this.send<EImzaDurumCevabi<IslemSonucKaydi>>('eImzaIslemDurumu', { islemKodu });
  }

  eImzaBeyanIslemDurumu(islemKodu: Id) {
    return this.send<EImzaDurumCevabi<BeyanSonucKaydi>>('eImzaBeyanIslemDurumu', { islemKodu });
  }

  /** Tells the server that the user has stopped waiting for the signature. */
  eImzaIslemDurumuGuncelle(islemKodu: Id) {
    return this.mayBeEmpty.post<unknown>('eImzaIslemDurumuGuncelle', { islemKodu });
  }
}
