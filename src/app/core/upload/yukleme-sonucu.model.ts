import { UploadItem } from './upload-queue';

/** The server's answer for an uploaded file. Every field is missing when the answer can't be read. */
export class YuklemeCevabiModel {
  readonly destination?: string;
  readonly encoding?: string;
  readonly fieldname?: string;
  /** The name under which the server keeps the file. */
  readonly filename?: string;
  readonly mimetype?: string;
  readonly originalname?: string;
  readonly path?: string;
  readonly size?: number;

  constructor(readonly responseString: string) {
    const answer = read(responseString);
    this.destination = answer?.destination;
    this.encoding = answer?.encoding;
    this.fieldname = answer?.fieldname;
    this.filename = answer?.filename;
    this.mimetype = answer?.mimetype;
    this.originalname = answer?.originalname;
    this.path = answer?.path;
    this.size = answer?.size;
  }
}

/** An item of the upload queue that the server has taken. */
export class YuklemeSonucuModel {
  readonly Response: YuklemeCevabiModel;

  constructor(
    readonly fileItem: UploadItem,
    readonly responseString = '',
  ) {
    this.Response = new YuklemeCevabiModel(responseString);
  }
}

function read(text: string): Partial<YuklemeCevabiModel> | null {
  try {
    return JSON.parse(text) as Partial<YuklemeCevabiModel> | null;
  } catch {
    return null; // It may be a gateway's error page.
  }
}
