import { YetkiAyrintisi } from '../../core/api/records-authorities';

/** Names the other party of an authority. An estate agent's record has the firm and its address. */
export const partyName = (
  { Ad, Soyad }: Partial<YetkiAyrintisi> = {},
  isAgent: boolean | undefined = false,
): string => [Ad, Soyad].filter(Boolean).join(isAgent ? ', ' : ' ');
