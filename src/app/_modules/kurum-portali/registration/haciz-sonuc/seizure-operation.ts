import { IslemSonucKaydi } from '../../../../core/api/records-institutions';
import { injectStartOver } from '../../../../core/start-over';
import { injectText } from '../../../../core/translation/text';
import { injectSignedOperation } from '../signing/signed-operation';
import { SonucTexts } from './texts';

/** The registration or removal of a seizure. When nobody signs it in time, its wizard starts anew. */
export function injectSeizureOperation(texts: SonucTexts) {
  const text = injectText();
  return injectSignedOperation<IslemSonucKaydi>({
    poll: (genel, islemKodu) => genel.eImzaIslemDurumu(islemKodu),
    texts: { ...texts, done: (number) => `${number} ${text(texts.done)}` },
    afterTimeout: injectStartOver(),
  });
}
