// The checks of a party entry. Each returns the codes of the info boxes that stand afterwards.

export const InfoCode = {
  noFile: 1,
  tooFewFiles: 2,
  fieldsUntouched: 3,
  fieldsInvalid: 4,
  entrySaved: 70,
  allSaved: 71,
} as const;
export type InfoCode = (typeof InfoCode)[keyof typeof InfoCode];

export interface EntryFacts {
  requiredDocuments: number;
  files: number;
  fields: { invalid: boolean; touched: boolean };
}

const ofDocuments: InfoCode[] = [InfoCode.noFile, InfoCode.tooFewFiles];
const ofFields: InfoCode[] = [InfoCode.fieldsUntouched, InfoCode.fieldsInvalid];

/** Of the boxes about one matter, only the one that applies stands. */
function setBasvuru5InfoAndWarnings(
  boxes: InfoCode[],
  matter: InfoCode[],
  raised: InfoCode | false,
): InfoCode[] {
  const kept = boxes.filter((code) => code === raised || !matter.includes(code));
  return raised && !kept.includes(raised) ? [...kept, raised] : kept;
}

/** Files are counted, whichever document they were picked for. */
export function checkDocuments(boxes: InfoCode[], facts: EntryFacts): InfoCode[] {
  const code = facts.files ? InfoCode.tooFewFiles : InfoCode.noFile;
  return setBasvuru5InfoAndWarnings(
    boxes,
    ofDocuments,
    facts.files < facts.requiredDocuments && code,
  );
}

function checkFields(boxes: InfoCode[], { fields }: EntryFacts): InfoCode[] {
  const code = fields.touched ? InfoCode.fieldsInvalid : InfoCode.fieldsUntouched;
  return setBasvuru5InfoAndWarnings(boxes, ofFields, fields.invalid && code);
}

export const controlForm5 = (boxes: InfoCode[], facts: EntryFacts): InfoCode[] =>
  checkFields(checkDocuments(boxes, facts), facts);

export const isSuccess = (code: InfoCode): boolean => code >= InfoCode.entrySaved;

export function infoText(code: InfoCode): string {
  if (code === InfoCode.allSaved) return 'app_basvuru_yap_component_ts_12';
  return isSuccess(code) ? 'app_basvuru_yap_component_ts_11' : 'app_basvuru_yap_component_ts_13';
}
