import { BeyanSonucKaydi } from '../../../../core/api/records-institutions';
import { injectText } from '../../../../core/translation/text';
import { injectSignedOperation } from '../signing/signed-operation';

/** The registration or removal of a declaration. `done` is given the journal's number. */
export function injectDeclarationOperation(texts: Record<'done' | 'failed' | 'timedOut', string>) {
  const text = injectText();
  return injectSignedOperation<BeyanSonucKaydi>({
    poll: (genel, islemKodu) => genel.eImzaBeyanIslemDurumu(islemKodu),
    texts: {
      ...texts,
      done: (yevmiyeNumarasi) => text(texts.done, { yevmiyeNumarasi }),
      unknown: texts.timedOut,
    },
  });
}
