import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { BeyanSonucKaydi } from '../../../../core/api/records-institutions';
import { SignatureWait } from '../signing/signature-wait';
import { SigningCardComponent } from '../signing/signing-card.component';

/** Shows the wait of a declaration's wizard, which starts it when its request is accepted. */
@Component({
  selector: 'app-beyan-sonuc',
  imports: [SigningCardComponent, TranslatePipe],
  templateUrl: './beyan-sonuc.component.html',
  styleUrl: '../signing/instructions.scss',
})
export class BeyanSonucComponent {
  readonly wait = input.required<SignatureWait<BeyanSonucKaydi>>();
  readonly pdftemplate = input.required<TDocumentDefinitions | undefined>();

  protected readonly waiting = [
    'app_ortak_giderlere_katilim_payi_terkini_html_7',
    'app_ortak_giderlere_katilim_payi_terkini_html_8',
  ] as const;
  protected readonly getIslemKoduParam = computed(() => ({ islemKodu: this.wait().islemKodu() }));
  protected readonly facts = computed(() => {
    const record = this.wait().result();
    return [
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_10', value: record?.BasvuruTarihi },
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_11', value: record?.BasvuruNo },
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_12', value: record?.BasvuruID },
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_13', value: record?.IslemID },
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_14', value: record?.YevmiyeTarihi },
      { label: 'app_ortak_giderlere_katilim_payi_terkini_html_15', value: record?.YevmiyeNumarasi },
    ];
  });
}
