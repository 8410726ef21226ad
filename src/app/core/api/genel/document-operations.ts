import { DOCUMENT, inject } from '@angular/core';
import { pdfPicture } from '../../export/pdf-picture';
import { postChunk } from '../../upload/chunks';
import { ApiCevabi, Id, JsonText } from '../records';
import {
  BelgeSiparisi,
  BelgeTalepKalemi,
  BelgeTalepleri,
  ParcaliYuklemeCevabi,
} from '../records-applications';
import { ArsivBelgesi } from '../records-institutions';
import { LandOperations } from './land-operations';

/** Documents that the application makes, orders or uploads. */
export abstract class DocumentOperations extends LandOperations {
  private readonly page = inject(DOCUMENT);
  /** Each logo is encoded once: every document asks for it twice. */
  private readonly logos = new Map<string, string>();

  GenereteIDforFile() {
    return this.post<ApiCevabi<string>>('GenereteIDforFile');
  }

  /** Puts the two logos of the page into a document definition, and gives that same definition back. */
  GeneratePdf<Definition extends { images?: Record<string, unknown> }>(
    definition: Definition,
  ): Definition {
    definition.images = {
      ...definition.images,
      veno_img: this.pictureOf('veno_logo'),
      morvela_img: this.pictureOf('morvela_logo'),
    };
    return definition;
  }

  GenerateFile(file_data: JsonText, uuid: string) {
    return this.mayBeEmpty.post<unknown>('GenerateFile', { file_data, uuid });
  }

  GenerateUcretliFile(
    file_data: JsonText,
    qrURL: string | null,
    uuid: string,
    BelgeIslemleriRef: Id,
  ) {
    return this.mayBeEmpty.post<unknown>('GenerateUcretliFile', {
      file_data,
      qrURL,
      uuid,
      BelgeIslemleriRef,
    });
  }

  UcretliBelgeVarMi(BelgeIslemleriRef: Id) {
    return this.post<ApiCevabi<{ uuid: string; qrURL: string | null }[]>>('UcretliBelgeVarMi', {
      BelgeIslemleriRef,
    });
  }

  GetFileIDByUUID(uuid: string) {
    return this.submit<ApiCevabi<Id>>('GetFileIDByUUID', { uuid });
  }

  GetFileByID(id: Id) {
    return this.post<ApiCevabi<{ filedata: JsonText; uuid: string }>>('GetFileByID', { id });
  }

  /** `BelgeTipID`: 197 the office's answer, 37 the result */
  GetirArsivBelge(BasvuruID: Id, islemID: Id | null, BelgeTipID: number) {
    return this.post<ApiCevabi<ArsivBelgesi>>('GetirArsivBelge', {
      BasvuruID,
      islemID,
      BelgeTipID,
    });
  }

  BelgeEkle(belgeler: BelgeTalepKalemi[]) {
    return this.saving('documentOrders').submit<BelgeSiparisi>('BelgeEkle', {
      belgeler: JSON.stringify(belgeler),
    });
  }

  BelgeSorgula(
    belgeTip = 0,
    odemeDurum = 0,
    page = 1,
    pageSize?: number,
    aramaMetni?: string,
    VKN: Id = 0,
  ) {
    return this.post<BelgeTalepleri>('BelgeSorgula', {
      belgeTip,
      odemeDurum,
      page,
      pageSize,
      aramaMetni,
      VKN,
    });
  }

  BelgeBasvurusuIptal(BelgeIslemID: Id) {
    return this.saving('documentOrders').submit<ApiCevabi>('BelgeBasvurusuIptal', { BelgeIslemID });
  }

  ResumableStatus(totalSize: number, name: string) {
    return this.post<ParcaliYuklemeCevabi & { uploadSucc?: boolean }>(
      'status',
      { totalSize, name },
      '/resumable',
    );
  }

  ResumableRemove(fileName: string) {
    return this.mayBeEmpty.post<unknown>('remove', { fileName }, '/resumable');
  }

  /** `arr` holds the bytes from `uploadedBytes` on. The request is quiet: the caller reports failures. */
  ResumableUpload(name: string, uploadedBytes: number, arr: number[]) {
    return postChunk(this.http, { name, uploadedBytes, arr });
  }

  /** A logo that isn't there becomes a white dot: the document is made all the same. */
  private pictureOf(id: string): string {
    const image = this.page.getElementById(id) as HTMLImageElement | null;
    if (!image?.naturalWidth) return pdfPicture(1, 1);
    const picture =
      this.logos.get(id) ??
      pdfPicture(image.naturalWidth, image.naturalHeight, (context) =>
        context.drawImage(image, 0, 0),
      );
    this.logos.set(id, picture);
    return picture;
  }
}
