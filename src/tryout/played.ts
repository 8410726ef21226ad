import { Component, inject, Injectable, input } from '@angular/core';
import { delay, of } from 'rxjs';
import { GenelService } from '../app/core/api/genel.service';
import { Id } from '../app/core/api/records';
import { MessageService } from '../app/core/messages/message.service';
import { EstateDocuments } from '../app/shared/liste/estate-tools';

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
