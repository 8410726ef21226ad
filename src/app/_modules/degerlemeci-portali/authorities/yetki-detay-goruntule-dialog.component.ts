import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MAT_DIALOG_DATA, MatDialogModule, MatDialogRef } from '@angular/material/dialog';
import { TranslatePipe } from '@ngx-translate/core';
import { DegerlemeciYetkiAyrintisi } from '../../../core/api/records-valuation';
import { DialogScreen } from '../../../core/dialogs';
import '../../../core/text/compact-date';
import { Fact, FactsComponent } from '../../../shared/facts.component';

interface Details {
  yetkiDetay: DegerlemeciYetkiAyrintisi | undefined;
}

/** One authority between appraisers: its application, both people and the real estate. */
@Component({
  selector: 'app-yetki-detay-goruntule-dialog',
  imports: [FactsComponent, MatButton, MatDialogModule, TranslatePipe],
  template: `
    <h2 mat-dialog-title>{{ 'app_yetki_detay_goruntule_dialog_html_1' | translate }}</h2>
    <mat-dialog-content class="panels" tabindex="0">
      <div class="cards">
        @for (card of cards; track card.heading) {
          <section class="panel">
            <h3>{{ card.heading | translate }}</h3>
            <app-facts [facts]="card.facts" />
          </section>
        }
      </div>
    </mat-dialog-content>
    <mat-dialog-actions align="center">
      <button type="button" matButton="filled" mat-dialog-close="">
        {{ 'app_yetki_detay_goruntule_dialog_html_19' | translate }}
      </button>
    </mat-dialog-actions>
  `,
  styleUrl: './yetki-detay-goruntule-dialog.component.scss',
})
export class YetkiDetayGoruntuleDialogComponent implements DialogScreen<Details, ''> {
  readonly data = inject<Details>(MAT_DIALOG_DATA);
  readonly dialogRef = inject<MatDialogRef<unknown, ''>>(MatDialogRef);

  protected readonly cards = cardsOf(this.data.yetkiDetay ?? {});
}

const dayAndTime = (date: string | null | undefined) => date && new Date(date).toCompactISOString();

export const fullName = (user?: { Adi: string; Soyadi: string }) =>
  [user?.Adi, user?.Soyadi].filter(Boolean).join(' ');

function cardsOf(details: DegerlemeciYetkiAyrintisi): { heading: string; facts: Fact[] }[] {
  const { Basvuru, Tasinmaz } = details;
  const basvuruTarih = dayAndTime(Basvuru?.BasvuruTarihi);
  const odemeTarih = dayAndTime(Basvuru?.OdemeTarihi);
  const giver = details.YetkiVeren?.Kullanici;
  const receiver = details.YetkiVerilen?.Kullanici;
  return [
    {
      heading: 'app_yetki_detay_goruntule_dialog_html_2',
      facts: [
        { label: 'app_yetki_detay_goruntule_dialog_html_3', value: Basvuru?.BasvuruSiraNo },
        { label: 'app_yetki_detay_goruntule_dialog_html_4', value: Basvuru?.IslemId },
        { label: 'app_yetki_detay_goruntule_dialog_html_5', value: basvuruTarih },
        { label: 'app_yetki_detay_goruntule_dialog_html_6', value: odemeTarih },
      ],
    },
    {
      heading: 'app_yetki_detay_goruntule_dialog_html_7',
      facts: [
        { label: 'app_yetki_detay_goruntule_dialog_html_8', value: giver?.tcKimlikNo },
        { label: 'app_yetki_detay_goruntule_dialog_html_9', value: fullName(giver) },
        { label: 'app_yetki_detay_goruntule_dialog_html_10', value: receiver?.tcKimlikNo },
        { label: 'app_yetki_detay_goruntule_dialog_html_11', value: fullName(receiver) },
      ],
    },
    {
      heading: 'app_yetki_detay_goruntule_dialog_html_12',
      facts: [
        { label: 'app_yetki_detay_goruntule_dialog_html_13', value: Tasinmaz?.ID },
        { label: 'app_yetki_detay_goruntule_dialog_html_14', value: Tasinmaz?.Il },
        { label: 'app_yetki_detay_goruntule_dialog_html_15', value: Tasinmaz?.Ilce },
        { label: 'app_yetki_detay_goruntule_dialog_html_16', value: Tasinmaz?.Mahalle },
        { label: 'app_yetki_detay_goruntule_dialog_html_17', value: Tasinmaz?.Nitelik },
        { label: 'app_yetki_detay_goruntule_dialog_html_18', value: Tasinmaz?.Tip },
      ],
    },
  ];
}
