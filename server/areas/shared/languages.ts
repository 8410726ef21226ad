/*
 * Answers the translation requests from one JSON file of parameters and from the dictionaries, and
 * asks for no session. The location, the list of languages and their count come from the same
 * parameters, so the count matches the list. A dictionary is looked up only after `isLanguage`
 * accepts the code; otherwise the answer carries `Error` in place of `Value`.
 */
import type { ApiCevabi, CeviriCevabi, DilKaydi } from '../../../src/app/core/api/records.ts';
import { nothing, text } from '../../body.ts';
import { forAnyone, type Operations } from '../../operation.ts';
import { dictionary, isLanguage } from '../../world/dictionary.ts';
import { pictureOf, type Pictured } from '../../world/pictures.ts';
import { read } from '../../world/world.ts';

/**
 * Called inside the handlers and not at module load, so each request asks `read` for the contents.
 */
const parameters = () =>
  read<{ diller: (DilKaydi & Pictured)[]; konum: string }>('contents/parameters.json');

/** /translate/api: languages and their dictionaries. */
export const operations: Operations = {
  '/translate/api/getIPLocationData': forAnyone(nothing, () => ({ name: parameters().konum })),

  '/translate/api/GetirDil': forAnyone({}, (): CeviriCevabi<DilKaydi[]> => ({
    Value: {
      data: parameters().diller.map((row) => ({
        Id: row.Id,
        KulturKodu: row.KulturKodu,
        ...pictureOf(row),
      })),
    },
  })),

  '/translate/api/GetirDilSayisi': forAnyone(nothing, (): ApiCevabi<number> => ({
    success: true,
    data: parameters().diller.length,
  })),

  '/translate/api/GetirDilIcerikByDilKulturKodu': forAnyone(
    { dilKulturKodu: text },
    ({ dilKulturKodu }): CeviriCevabi<Record<string, string>> =>
      isLanguage(dilKulturKodu)
        ? { Value: { data: dictionary(dilKulturKodu) } }
        : { Error: 'Bu dil sunulmuyor.' },
  ),
};
