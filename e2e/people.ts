// The sample people. server/data/land/README.md tells more of what each account shows.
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
export const elif = person('Vatandas', '90000010178', 'Elif Sarıdal');
/** Has nothing at all. */
export const kerem = person('Vatandas', '90000010246', 'Kerem Ballıca');
/** Two hundred parcels. */
export const osman = person('Vatandas', '90000010314', 'Osman Başaklı');
/** A very long name; Yusuf has her power of attorney. */
export const ayse = person(
  'Vatandas',
  '90000010482',
  'Ayşe Gülsüm Melahat Nurefşan Hacıabdurrahmanoğulları Değirmencibaşı',
);
/** Applications, documents, fees and appointments in every state. */
export const nurten = person('Vatandas', '90000010550', 'Nurten Çömlekçi');
/** Authorities in every state; an estate agent waits for his answer. */
export const yusuf = person('Vatandas', '90000010628', 'Yusuf Hasırcı');
/** Has no mobile number, so only her profile opens. */
export const zehra = person('Vatandas', '90000010796', 'Zehra Otlu');
/** Valuations in every state, mortgages, seizures. */
export const hasan = person('Vatandas', '90000010864', 'Hasan Kiremitçi');
/** Elif's father. */
export const riza = person('Vatandas', '90000026490', 'Rıza Sarıdal');

/** A farming company, with authority over eleven of Osman's parcels. */
export const derya = person('Sirket', '90000010932', 'Derya Ovalı');
/** A builder with unsold flats. */
export const cem = person('Sirket', '90000011090', 'Cem Sepetçi');
/** A company with a shop and a building right. */
export const gonul = person('Sirket', '90000011168', 'Gönül Pekmezci');

/** A municipality: projects and users. */
export const belgin = person('Kurum', '90000011236', 'Belgin Arpacı');
/** A bank: beneficiary of mortgages. */
export const tolga = person('Kurum', '90000011304', 'Tolga Semerci');
/** A tax office: seizures. */
export const sevgi = person('Kurum', '90000011472', 'Sevgi Nalbant');
/** The housing administration: valuations for callers. */
export const nihal = person('Kurum', '90000011854', 'Nihal Sarnıçlı');
/** A building management: common-expense declarations. */
export const okan = person('Kurum', '90000011922', 'Okan Yelekçi');

/** Four authorities, and requests in every state. */
export const pinar = person('Emlakci', '90000011540', 'Pınar Gökdere');
/** A tradesman without a registry number. */
export const ugur = person('Emlakci', '90000011618', 'Uğur Söğütlü');
/** Has no authority yet. */
export const ipek = person('Emlakci', '90000011786', 'İpek Kovancı');

export const irem = person('Degerlemeci', '90000012080', 'İrem Çamdalı');
export const nesrin = person('Degerlemeci', '90000012394', 'Nesrin Güğümcü');
export const baris = person('Degerlemeci', '90000012158', 'Barış Akpınarlı');
export const halil = person('Degerlemeci', '90000012226', 'Halil Tepecik');

/** Has a valuation under way for Ayşe. */
export const seda = person('Hatvox', '90000012462', 'Seda Kirazlı');
export const murat = person('Hatvox', '90000012530', 'Murat Taşören');

/** Belgin and Pınar also have accounts of their own. */
export const asCitizen = (who: Person): Person => ({ ...who, portal: 'Vatandas' });
