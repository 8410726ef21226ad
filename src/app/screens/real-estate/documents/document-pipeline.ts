import { inject, Injectable } from '@angular/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { EMPTY, Observable, of, switchMap } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { inBackground } from '../../../core/api/in-background';
import { injectDialogs } from '../../../core/dialogs';
import { MessageService } from '../../../core/messages/message.service';
import {
  DosyaGoruntulemeComponent,
  DosyaGoruntulemeVerisi,
} from './dosya-goruntuleme/dosya-goruntuleme.component';

/**
 * The way of every document that the application makes: a code from the server, the definition
 * built around it, its registration, so that anyone can check it by the code, and the viewer.
 */
@Injectable({ providedIn: 'root' })
export class DocumentPipeline {
  private readonly service = inject(GenelService);
  private readonly dialogs = injectDialogs();
  private readonly messages = inject(MessageService);

  /** When the server gives no code, tells the user and completes without a value. */
  newCode(): Observable<string> {
    return this.service.GenereteIDforFile().pipe(
      switchMap(({ success, data, message, error }) => {
        if (success && data) return of(data);
        this.messages.showRefusal(message || error);
        return EMPTY;
      }),
    );
  }

  /** Gives a finished definition its logos, registers it under its code and shows it. */
  issue(definition: TDocumentDefinitions, code: string): void {
    this.service.GeneratePdf(definition);
    this.register(definition, code);
    this.show({ docDefinition: definition, file_uuid: code });
  }

  /** In the background: the user gets his document even while, or although, this fails. */
  register(definition: TDocumentDefinitions, code: string): void {
    const { quiet } = this.service;
    quiet
      .GenerateFile(JSON.stringify(definition), code)
      .pipe(
        switchMap(() => quiet.GetFileIDByUUID(code)),
        inBackground(),
      )
      .subscribe();
  }

  show(data: DosyaGoruntulemeVerisi): void {
    this.dialogs.open(DosyaGoruntulemeComponent, data, {
      width: '500px',
      disableClose: true,
      panelClass: ['no-padding-dialog', 'mobile-fullscreen'],
    });
  }
}
