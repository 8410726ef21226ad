// The sample people. server/data/land/README.md tells more of what each account shows.
import * as numbers from '../server/test-people.ts';
import type { Portal } from '../server/world/tables.ts';

export interface Person {
  name: string;
  tcKimlikNo: string;
  portal: Portal;
}

const person = (portal: Portal, tcKimlikNo: string, name: string): Person => ({
  name,
  tcKimlikNo,
  portal,
});

/** Everybody's password. */
export const password = 'Morvela1';

/** Three properties, a fee to pay, an unread message, an appointment, an authority from Rıza. */
export const elif = person('Vatandas', numbers.elif, 'Elif Sarıdal');
/** Has nothing at all. */
export const kerem = person('Vatandas', numbers.kerem, 'Kerem Ballıca');
/** Two hundred parcels. */
export const osman = person('Vatandas', numbers.osman, 'Osman Başaklı');
/** A very long name; Yusuf has her power of attorney. */
export const ayse = person(
  'Vatandas',
  numbers.ayse,
  'Ayşe Gülsüm Melahat Nurefşan Hacıabdurrahmanoğulları Değirmencibaşı',
);
/** Applications, documents, fees and appointments in every state. */
export const nurten = person('Vatandas', numbers.nurten, 'Nurten Çömlekçi');
/** Authorities in every state; an estate agent waits for his answer. */
export const yusuf = person('Vatandas', numbers.yusuf, 'Yusuf Hasırcı');
/** Has no mobile number, so only her profile opens. */
export const zehra = person('Vatandas', numbers.zehra, 'Zehra Otlu');
/** Valuations in every state, mortgages, seizures. */
export const hasan = person('Vatandas', numbers.hasan, 'Hasan Kiremitçi');
/** Elif's father. */
export const riza = person('Vatandas', numbers.riza, 'Rıza Sarıdal');

/** A farming company, with authority over eleven of Osman's parcels. */
export const derya = person('Sirket', numbers.derya, 'Derya Ovalı');
/** A builder with unsold flats. */
export const cem = person('Sirket', numbers.cem, 'Cem Sepetçi');
/** A company with a shop and a building right. */
export const gonul = person('Sirket', numbers.gonul, 'Gönül Pekmezci');

/** A municipality: projects and users. */
export const belgin = person('Kurum', numbers.belgin, 'Belgin Arpacı');
/** A bank: beneficiary of mortgages. */
export const tolga = person('Kurum', numbers.tolga, 'Tolga Semerci');
/** A tax office: seizures. */
export const sevgi = person('Kurum', numbers.sevgi, 'Sevgi Nalbant');
/** The housing administration: valuations for callers. */
export const nihal = person('Kurum', numbers.nihal, 'Nihal Sarnıçlı');
/** A building management: common-expense declarations. */
export const okan = person('Kurum', numbers.okan, 'Okan Yelekçi');

/** Four authorities, and requests in every state. */
export const pinar = person('Emlakci', numbers.pinar, 'Pınar Gökdere');
/** A tradesman without a registry number. */
export const ugur = person('Emlakci', numbers.ugur, 'Uğur Söğütlü');
/** Has no authority yet. */
export const ipek = person('Emlakci', numbers.ipek, 'İpek Kovancı');

export const irem = person('Degerlemeci', numbers.irem, 'İrem Çamdalı');
export const nesrin = person('Degerlemeci', numbers.nesrin, 'Nesrin Güğümcü');
export const baris = person('Degerlemeci', numbers.baris, 'Barış Akpınarlı');
export const halil = person('Degerlemeci', numbers.halil, 'Halil Tepecik');

/** Has a valuation under way for Ayşe. */
export const seda = person('Hatvox', numbers.seda, 'Seda Kirazlı');
export const murat = person('Hatvox', numbers.murat, 'Murat Taşören');

/** Belgin and Pınar also have accounts of their own. */
export const asCitizen = (who: Person): Person => ({ ...who, portal: 'Vatandas' });
