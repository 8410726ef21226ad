import { Component, inject } from '@angular/core';
import { MatButton } from '@angular/material/button';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { RandevuKaydi } from '../../../core/api/records';
import { GlobalService } from '../../../core/global.service';
import { HelperService } from '../../../core/helpers/helper.service';
import { upper } from '../../../core/text/turkish';
import { Fact, FactsComponent } from '../../../shared/facts.component';
import { RandevuBelgeVerisi } from '../../real-estate/documents/appointment';
import { TasinmazService } from '../../real-estate/tasinmaz.service';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';

/** Shows the appointment that was just booked, and prints it. */
@Component({
  selector: 'app-randevu-onay',
  imports: [AppointmentFrameComponent, FactsComponent, MatButton, MatIcon, TranslatePipe],
  templateUrl: './randevu-onay.component.html',
  styleUrl: './randevu-onay.component.scss',
})
export class RandevuOnayComponent {
  private readonly pages = injectAppointmentPages();
  private readonly helper = inject(HelperService);
  private readonly tasinmazService = inject(TasinmazService);
  private readonly global = inject(GlobalService);
  private readonly record = this.global.randevuData;

  protected readonly booked = this.record && this.asShown(this.record);
  protected readonly cards = this.booked && cardsOf(this.booked);

  constructor() {
    // The record doesn't survive a reload. Replacing the address keeps the back button working.
    if (!this.record) this.pages.openStart({ replaceUrl: true });
  }

  protected goToRandevuListe(): void {
    this.pages.open('randevu-sorgu-iptal');
  }

  protected goToYeniRandevu(): void {
    this.pages.open('yeni-randevu-olustur');
  }

  protected yazdirBelge(booked: RandevuBelgeVerisi): void {
    this.tasinmazService.createRandevuPdf(booked);
  }

  private asShown(record: RandevuKaydi): RandevuBelgeVerisi {
    // The booking's own capitals turn "Elif" into "ELIF", which is another name.
    const { Ad, Soyad } = this.global.aktifKullanici ?? record;
    return {
      randevuSiraNo: String(record.No ?? ''),
      mudurlukAdres: record.Aciklama,
      islemBirimi: record.Tip,
      randevuTarih: record.randevuTarihv2,
      kayitTarih: new Date(record.Tarih).toCompactISOString(),
      tcNo: record.KN,
      ad: upper(Ad),
      soyad: upper(Soyad),
      telefonNo: this.helper.formatPhoneNumber(record.Cep) ?? record.Cep,
      email: record.Email,
    };
  }
}

const cardsOf = (booked: RandevuBelgeVerisi): { title: string; facts: Fact[] }[] => [
  {
    title: 'app_randevu_onay_component_html_2',
    facts: [
      { label: 'app_randevu_onay_component_html_3', value: booked.mudurlukAdres, wide: true },
      { label: 'app_randevu_onay_component_html_4', value: booked.randevuSiraNo },
      { label: 'app_randevu_onay_component_html_5', value: booked.islemBirimi },
      { label: 'app_randevu_onay_component_html_6', value: booked.randevuTarih },
      { label: 'app_randevu_onay_component_html_7', value: booked.kayitTarih },
    ],
  },
  {
    title: 'app_randevu_onay_component_html_8',
    facts: [
      { label: 'app_randevu_onay_component_html_9', value: booked.tcNo, wide: true },
      { label: 'app_randevu_onay_component_html_10', value: booked.ad },
      { label: 'app_randevu_onay_component_html_11', value: booked.soyad },
      { label: 'app_randevu_onay_component_html_12', value: booked.telefonNo },
      { label: 'app_randevu_onay_component_html_13', value: booked.email },
    ],
  },
];
