import type { ApiCevabi, YardimKaydi } from '../../../src/app/core/api/records.ts';
import { text } from '../../body.ts';
import { ownAccount, refusal, type Operations } from '../../operation.ts';
import { read } from '../../world/world.ts';

interface Help {
  metinler: YardimKaydi[];
  /** The number of a text by portal and content code. */
  kodlar: Record<string, Record<string, number>>;
}

// The English texts come with the dictionary.
const help = () =>
  read<Help>('contents/help.json', (key, value) => (key === 'en' ? undefined : value));

/** /genel/api: the help texts of screens. */
export const operations: Operations = {
  '/genel/api/GetirMenuYardim': ownAccount(
    { portal: text, icerikKodu: text },
    ({ portal, icerikKodu: kod }): ApiCevabi<YardimKaydi> => {
      const { metinler, kodlar } = help();
      const name = Object.keys(kodlar).find((one) => one.toLowerCase() === portal.toLowerCase());
      const found = metinler.find(({ ID }) => name && ID === kodlar[name]?.[kod]);
      return found
        ? { success: true, data: { ...found, kod, portal: name, yardim_aciklama: kod } }
        : refusal('Bu sayfanın yardımı yok.');
    },
  ),
};
