import { lower } from '../../../core/text/turkish';

const plain = { ı: 'i', ş: 's', ç: 'c', ğ: 'g', ü: 'u', ' ': '-' };

/** The style class of a kind's or transaction's button. Only the first of each letter is replaced. */
export const text_to_Class = (name: string): string =>
  Object.entries(plain).reduce((text, [from, to]) => text.replace(from, to), lower(name).trim());
