/*
 * Builds one flat map from key to text for a language. It merges the language's text files with
 * texts taken from content records, which a table describes by key prefix, identifying field and
 * text fields. The table holds functions instead of rows, so records are first read when a
 * dictionary is requested.
 */
import { readdirSync } from 'node:fs';
import { read } from './world.ts';

type Language = 'tr' | 'en';
export const isLanguage = (text: string): text is Language => text === 'tr' || text === 'en';

type Texts = Record<string, string | number>;
/**
 * The row itself holds the Turkish texts and `en` the English ones. A row without `en` would make
 * the English dictionary throw.
 */
type Entry = Texts & { en: Texts };

/** Records whose texts screens look up by key: prefix, the field that identifies one, the fields with texts. */
const records: [prefix: string, id: string, texts: string[], rows: () => Entry[]][] = [
  ['menu', 'ID', ['Baslik'], () => Object.values(contents<Entry[]>('menus', 'menuler')).flat()],
  ['yardim', 'ID', ['baslik', 'aciklama', 'renkliAciklama', 'icerik'], rows('help', 'metinler')],
  [
    'yonetimportali_icerik',
    'ID',
    ['Baslik', 'Detay'],
    () => {
      const questions = rows('site', 'sorular')() as (Entry & { items: Entry[] })[];
      // Questions and their nested items share one prefix with the contents, so an ID that occurs
      // twice keeps the later text.
      return [...rows('site', 'icerikler')(), ...questions, ...questions.flatMap((q) => q.items)];
    },
  ],
  ['yonetimportali_menu', 'ID', ['Baslik'], rows('site', 'menu')],
  ['sozlesme', 'id', ['baslik', 'sozlesme'], rows('agreements', 'sozlesmeler')],
  ['islem_turu', 'ID', ['turADI'], rows('transactions', 'turler')],
  ['islem_tip', 'ID', ['ADI'], rows('transactions', 'islemler')],
  ['islem_taraf_tip', 'TARAF_ID', ['ADI'], rows('transactions', 'tarafTipleri')],
  ['temsil_kisi_tip', 'TEMSIL_ID', ['ADI'], rows('transactions', 'temsilTipleri')],
  ['basvuran_kisi_tip', 'ID', ['ADI'], rows('transactions', 'basvuranKisiTipleri')],
  ['bilgi', 'bilgiid', ['bilgiadi', 'yardim'], rows('transactions', 'bilgiler')],
  ['belge', 'belgeid', ['belgeadi', 'yardim'], rows('transactions', 'belgeler')],
  ['rol', 'ID', ['Aciklama'], rows('roles', 'roller')],
  ['dil', 'Id', ['Adi'], rows('parameters', 'diller')],
  ['randevu_red', 'kod', ['metin'], rows('appointments', 'redler')],
];

function contents<T>(file: string, part: string): Record<string, T> {
  // A part that the file doesn't have counts as empty, so it adds no texts and raises no error.
  return read<Record<string, Record<string, T>>>(`contents/${file}.json`)[part] ?? {};
}

function rows(file: string, part: string): () => Entry[] {
  return () => Object.values(contents<Entry>(file, part));
}

/** Returns a language's texts by key. Texts of records override those in the files of texts/. */
export function dictionary(language: Language): Record<string, string> {
  const folder = `texts/${language}/`;
  const files = readdirSync(new URL(`../data/${folder}`, import.meta.url));
  const texts = files.map((file) => read<Record<string, string>>(folder + file));
  // Later arguments win, so the records have to come last.
  return Object.assign({}, ...texts, ofRecords(language)) as Record<string, string>;
}

function ofRecords(language: Language): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const [prefix, id, fields, rowsOf] of records) {
    for (const row of rowsOf()) {
      for (const field of fields) {
        const text = language === 'en' ? row.en[field] : row[field];
        // A role with ID 3 gets the key rol_3_Aciklama. An empty text adds no key, so a text from
        // the files stays in place, and a missing English text is not replaced by the Turkish one.
        if (text) texts[`${prefix}_${row[id]}_${field}`] = String(text);
      }
    }
  }
  return texts;
}
