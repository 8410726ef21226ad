import { Component, inject, Injectable, input } from '@angular/core';
import { delay, of } from 'rxjs';
import { GenelService } from '../app/core/api/genel.service';
import { Id } from '../app/core/api/records';
import { MessageService } from '../app/core/messages/message.service';
import { EstateDocuments } from '../app/shared/liste/estate-tools';
import { records } from './records';

const endsIn = (digit: number) => (id: Id) => Number(id) % 10 === digit;

/** Answers by the last digit of a share: 3 has an open application, 7 an annotation. */
@Injectable()
export class PlayedServer extends GenelService {
  override getBasvusuVarmiControl(hisseIds: Id[]) {
    const data = hisseIds.map((hisseId) => ({
      success: true,
      basvuru: endsIn(3)(hisseId),
      hisseId,
    }));
    return of({ success: true, data }).pipe(delay(50));
  }

  override getSerhBeyanliHisseIds(hisseIds: Id[]) {
    const serhBeyanli = hisseIds.filter(endsIn(7));
    const serhBeyansiz = hisseIds.filter((id) => !endsIn(7)(id));
    return of({ success: true, data: { serhBeyanli, serhBeyansiz } }).pipe(delay(50));
  }

  override getPassiveTasinmaz(tasinmazId: Id) {
    const result = records.slice(0, 20).map((record) => ({
      ID: record.zeminId,
      Ada: record.ada,
      BagimsizBolumArsaPay: 1,
      BagimsizBolumArsaPayda: 1,
      BagimsizBolumBlok: null,
      BagimsizBolumGiris: null,
      BagimsizBolumKat: null,
      BagimsizBolumNo: null,
      Il: record.il,
      IlID: 6,
      Ilce: record.ilce,
      IlceID: 1,
      Kurum: record.kurum,
      KurumID: 1,
      Mahalle: record.mahalle,
      MahalleID: 1,
      Nitelik: record.nitelik,
      Parsel: record.parsel,
      AltTasinmazID: tasinmazId,
      ZeminHisseID: record.zeminHisseId,
      ZeminTipAciklama: 'Ana taşınmaz',
      YuzOlcum: record.yuzolcum,
      CiltNo: 1,
      ZeminSayfa: 1,
      TapuBolumDurum: 'Pasif',
      MalikOzetBilgi: '',
      seciliMi: false,
    }));
    return of({ success: true, result }).pipe(delay(50));
  }

  /** Real estates with an even number have one project, the others three, of which the second is approved. */
  override GetirMimariProjeDegerleme(element: { DosyaId: Id } | { ZeminId: Id }) {
    const single = 'ZeminId' in element && Number(element.ZeminId) % 2 === 0;
    const data = (single ? [2] : [1, 2, 1]).map((Durumu, place) => ({
      DosyaId: place + 1,
      Durumu,
      Duzenleyen: 'Çankaya Belediyesi',
      BelgeTip: 'Mimari proje',
      BelgeTarih: '2021-03-05T09:07:30',
      BelgeSayi: `2021/${place + 1}`,
      BelgeKonu: 'Kat irtifakı',
      BelgeAciklama: null,
    }));
    return of({ success: true, data, zemin: { KurumAdi: 'Çankaya' } }).pipe(delay(50));
  }
}

/** Says what it was asked for. */
@Injectable({ providedIn: 'root' })
export class PlayedDocuments implements EstateDocuments {
  private readonly messages = inject(MessageService);

  onConfirmInformation(id: unknown): void {
    this.messages.showInfo(`Bilgi belgesi ${String(id)}`);
  }
  onConfirmLocation(row: { zeminId?: unknown }): void {
    this.messages.showInfo(`Konum ${String(row.zeminId)}`);
  }
  onConfirmPrint(rows: readonly object[]): void {
    this.messages.showInfo(`Yazdır ${rows.length}`);
  }
  openMimariProjeDialog(): void {
    this.messages.showInfo('Mimari proje');
  }
}

@Component({
  selector: 'app-mini-konum',
  template: `<img src="assets/img/parseller.svg" alt="" [title]="tasinmaz().zeminId" />`,
  styles: `
    img {
      width: 100%;
      height: 140px;
      object-fit: cover;
    }
  `,
})
export class MiniMap {
  readonly tasinmaz = input.required<{ zeminId: number }>();
}
