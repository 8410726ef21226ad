/** Kinds of the public site's contents. */
export const IcerikTur = {
  Slider: 1,
  WhatCanYouDo: 2,
  New: 3,
  Page: 4,
  Faq: 5,
  FaqGroup: 6,
  WhatIsMorvela: 7,
} as const;
export type IcerikTur = (typeof IcerikTur)[keyof typeof IcerikTur];

/** The query for the public site's contents. */
export class IcerikSorguModel {
  constructor(
    public IcerikTurID: IcerikTur,
    public Offset: number,
    public Limit: number,
    public Search: string,
    public Aktif = true,
    public Pinned = false,
  ) {}
}
