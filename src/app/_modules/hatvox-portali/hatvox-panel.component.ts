import { Location } from '@angular/common';
import { Component, inject } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatButton } from '@angular/material/button';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatInput } from '@angular/material/input';
import { MaskitoDirective } from '@maskito/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { PortalAdi } from '../../core/aktif-kullanici.model';
import { CihazService } from '../../core/device/cihaz.service';
import { GlobalService } from '../../core/global.service';
import { injectOneAtATime } from '../../core/indicator/one-at-a-time';
import { MessageService } from '../../core/messages/message.service';
import { AuthenticationService } from '../../core/session/authentication.service';
import { required } from '../../shared/forms/controls';
import { injectValidate } from '../../shared/forms/fields';
import { mask } from '../../shared/forms/mask';
import { TabsComponent } from '../../shared/tabs/tabs.component';
import { openCitizenWindow } from './citizen-window';

/** A call-centre agent enters the portal of a citizen who is on the phone. */
@Component({
  selector: 'app-hatvox-panel',
  imports: [
    MaskitoDirective,
    MatButton,
    MatFormFieldModule,
    MatInput,
    ReactiveFormsModule,
    TabsComponent,
    TranslatePipe,
  ],
  templateUrl: './hatvox-panel.component.html',
  styleUrl: './hatvox-panel.component.scss',
  host: { class: 'page' },
})
export class HatvoxPanelComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly global = inject(GlobalService);
  private readonly messages = inject(MessageService);
  private readonly cihaz = inject(CihazService);
  private readonly location = inject(Location);
  private readonly oneAtATime = injectOneAtATime();
  private readonly validate = injectValidate();

  protected readonly byTcKimlikNoFormGroup = new FormGroup({
    vekaletKullaniciTcKimlikNo: required('', Validators.minLength(11), Validators.maxLength(11)),
    /** The only one in which agents act for others. */
    vekaletKullaniciPortal: required(PortalAdi.Vatandas),
  });
  protected readonly kimlikNo = this.byTcKimlikNoFormGroup.controls.vekaletKullaniciTcKimlikNo;
  protected readonly kimlikMask = mask('00000000000');

  protected Login(): void {
    if (!this.validate(this.kimlikNo)) {
      this.messages.showWarning('Lütfen geçerli bir T.C. kimlik numarası giriniz.');
      return;
    }
    const { vekaletKullaniciTcKimlikNo, vekaletKullaniciPortal } =
      this.byTcKimlikNoFormGroup.getRawValue();
    if (vekaletKullaniciTcKimlikNo === String(this.global.aktifKullanici?.TcKimlikNo)) {
      this.messages.showWarning('Kendi T.C. kimlik numaranızı giremezsiniz.');
      return;
    }
    this.oneAtATime(
      this.authentication.changeToken(vekaletKullaniciTcKimlikNo, vekaletKullaniciPortal),
      { saves: false },
    ).subscribe(({ success, token, refreshToken, message }) => {
      if (!success || !token || !refreshToken) {
        this.messages.showRefusal(message, 'Giriş işleminde beklenmeyen bir hata alınmıştır.');
        return;
      }
      const address = this.location.prepareExternalUrl('/hatvox/vatandas');
      // A phone's web view has no second window, so the citizen's pages would replace the agent's.
      if (this.cihaz.hasBridge || !openCitizenWindow(address, { token, refreshToken })) {
        this.messages.showError('app_hatvox_panel_ts_1');
      }
    });
  }
}
