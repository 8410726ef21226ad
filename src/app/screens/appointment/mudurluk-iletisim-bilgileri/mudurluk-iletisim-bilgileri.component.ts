import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlaceFieldComponent } from '../../../shared/places/place-field.component';
import { injectUnsaved } from '../../../shared/wizard/unsaved';
import { AppointmentFrameComponent } from '../appointment-frame.component';
import { injectAppointmentPages } from '../appointment-pages';
import { injectDistrictOffice } from '../district-office';
import { MissingOfficeComponent } from '../missing-office.component';

/** Shows the address and telephone number of a district's office. */
@Component({
  selector: 'app-mudurluk-iletisim-bilgileri',
  imports: [AppointmentFrameComponent, MissingOfficeComponent, PlaceFieldComponent, TranslatePipe],
  templateUrl: './mudurluk-iletisim-bilgileri.component.html',
  styleUrl: './mudurluk-iletisim-bilgileri.component.scss',
})
export class MudurlukIletisimBilgileriComponent {
  private readonly unsaved = injectUnsaved({ onlyLooksUp: true });
  protected readonly pages = injectAppointmentPages();

  protected readonly yardimKutusu = {
    portal: this.pages.portal,
    icerikKod: 'eRandevuMudurlukIletisimBilgisi',
  };
  protected readonly place = injectDistrictOffice({ provincePicked: () => this.unsaved(true) });
  protected readonly mudurlukAdres = this.place.mudurlukAdres;
  protected readonly mudurlukGsm = this.place.mudurlukTelefon;
}
