import { Component, inject } from '@angular/core';
import { tap } from 'rxjs';
import { DegerlemeciService } from '../../core/api/degerlemeci.service';
import { EmlakciService } from '../../core/api/emlakci.service';
import { GenelService } from '../../core/api/genel.service';
import { YetkiKontrolService } from '../../core/api/yetki-kontrol.service';
import { GlobalService } from '../../core/global.service';
import { Entry, EntryCardComponent } from './entry-card.component';

const template = '<app-entry-card [entry]="entry" />';

@Component({ selector: 'app-mersis-sorgula', imports: [EntryCardComponent], template })
export class MersisSorgulaComponent {
  private readonly yetkiKontrolService = inject(YetkiKontrolService);

  protected readonly entry: Entry = {
    portal: 'Sirket',
    title: 'app_mersis_sorgula_html_1',
    subtitle: 'app_mersis_sorgula_html_2',
    label: 'app_mersis_sorgula_html_3',
    button: 'app_mersis_sorgula_html_4',
    home: 'app_mersis_sorgula_html_5',
    check: (mersisNo) =>
      this.yetkiKontrolService.YetkiKontrol(mersisNo).pipe(
        tap((answer) => {
          // The company's screens read its title and tax number from this entry.
          if (answer.success) sessionStorage.setItem('SirketBilgileri', JSON.stringify(answer));
        }),
      ),
  };
}

@Component({ selector: 'app-ticaret-sicil-sorgula', imports: [EntryCardComponent], template })
export class TicaretSicilSorgulaComponent {
  private readonly emlakciService = inject(EmlakciService);

  protected readonly entry: Entry = {
    portal: 'Emlakci',
    title: 'app_ticaret_sicil_sorgula_html_1',
    subtitle: 'app_ticaret_sicil_sorgula_html_2',
    label: 'app_ticaret_sicil_sorgula_html_3',
    button: 'app_ticaret_sicil_sorgula_html_4',
    home: 'app_ticaret_sicil_sorgula_html_7',
    check: (mersisNo) => this.emlakciService.GirisIslemleri(mersisNo.replaceAll(' ', '')),
    choice: {
      title: 'app_ticaret_sicil_sorgula_html_1',
      text: 'app_ticaret_sicil_sorgula_html_8',
      options: [
        {
          image: 'assets/img/icon/tacir-isletme-logo.png',
          text: 'app_ticaret_sicil_sorgula_html_5',
        },
        {
          image: 'assets/img/icon/esnaf-logo.png',
          text: 'app_ticaret_sicil_sorgula_html_6',
          check: () => this.emlakciService.GirisIslemleri(''),
        },
      ],
      back: 'app_ticaret_sicil_sorgula_html_9',
    },
  };
}

@Component({
  selector: 'app-degerlemeci-mersis-sorgula',
  imports: [EntryCardComponent],
  template,
})
export class DegerlemeciMersisSorgulaComponent {
  private readonly degerlemeciService = inject(DegerlemeciService);
  private readonly genelService = inject(GenelService);
  private readonly globalService = inject(GlobalService);

  protected readonly entry: Entry = {
    portal: 'Degerlemeci',
    title: 'app_degerlemeci_mersis_sorgula_html_1',
    subtitle: 'app_degerlemeci_mersis_sorgula_html_2',
    label: 'app_degerlemeci_mersis_sorgula_html_3',
    button: 'app_degerlemeci_mersis_sorgula_html_4',
    home: 'Ana Sayfa',
    check: (mersisNo) => this.degerlemeciService.GirisIslemleri(mersisNo),
    choice: {
      title: 'app_ticaret_sicil_sorgula_html_1',
      text: 'app_ticaret_sicil_sorgula_html_2',
      options: [
        {
          image: 'assets/img/icon/logo-likhab.png',
          text: 'LİHKAB',
          check: () =>
            this.genelService.LihkabSorgulaAsync(
              this.globalService.aktifKullanici?.TcKimlikNo ?? '',
              '',
            ),
        },
        { image: 'assets/img/icon/tacir-isletme-logo.png', text: 'SPK Lisans' },
      ],
      back: 'app_degerlemeci_mersis_sorgula_html_5',
    },
  };
}
