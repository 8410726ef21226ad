import { BasvuruKayitSonucu } from '../../../core/api/records-applications';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { textOf } from '../../../shared/liste/cells';

const titles: Record<string, string> = {
  BasvuruSiraNo: 'app_basvuru_yap_component_ts_35',
  BasvuruTarih: 'app_basvuru_yap_component_ts_36',
};

const getTitleFromPropertyName = (name: string): string => titles[name] ?? name;

const reformatDateTime = (text: string): string =>
  text && UtilityFunctions.tarihFormatlandir(text, '-', 'ggaayyyy', true);

/** What the server says about the application, in its order and without its internal id. */
export const resultRows = (result: BasvuruKayitSonucu['BasvuruSonuc']) =>
  Object.entries(result ?? {})
    .filter(([name]) => name !== 'BasvuruID')
    .map(([name, value]) => ({
      key: getTitleFromPropertyName(name),
      value: name === 'BasvuruTarih' ? reformatDateTime(textOf(value)) : textOf(value),
    }));
