import { Component, input, OnInit, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { MatInputModule } from '@angular/material/input';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '../../../../core/api/records';
import { locked, required } from '../../../../shared/forms/controls';
import { KeysDirective } from '../../../../shared/forms/keys.directive';
import { LockedTextComponent } from '../locked-text.component';

export type RemovalForm = TerkinBilgisiComponent['terkinFormGroup'];
export type Removal = ReturnType<RemovalForm['getRawValue']>;

/** Shows the registration to lift and asks for a file number. It reads its inputs once. */
@Component({
  selector: 'app-terkin-bilgisi',
  imports: [KeysDirective, LockedTextComponent, MatInputModule, ReactiveFormsModule, TranslatePipe],
  templateUrl: './terkin-bilgisi.component.html',
})
export class TerkinBilgisiComponent implements OnInit {
  readonly _borcluAdi = input<string | null>();
  readonly _borcluKimlikNo = input<string | null>();
  readonly _alacakliId = input<Id | null>();
  readonly _alacakliAdi = input<string | null>();
  readonly _borcMiktari = input<number | string | null>();
  readonly _tesisYazisi = input<string | null>();
  readonly _takipDosyaNo = input('');
  readonly GetFormGroup = output<RemovalForm>();

  readonly terkinFormGroup = new FormGroup({
    borcluAdi: locked<string>('', Validators.required),
    borcluKimlikNo: locked<string>('', Validators.required),
    alacakliId: locked<Id>('', Validators.required),
    alacakliAdi: locked<string>('', Validators.required),
    borcMiktari: locked<string>('', Validators.required),
    tesisYazisi: locked<string>('', Validators.required),
    takipDosyaNo: required<string>(''),
  });

  ngOnInit(): void {
    this.terkinFormGroup.setValue({
      borcluAdi: this._borcluAdi() ?? '',
      borcluKimlikNo: this._borcluKimlikNo() ?? '',
      alacakliId: this._alacakliId() || '',
      alacakliAdi: this._alacakliAdi() ?? '',
      borcMiktari: String(this._borcMiktari() ?? ''),
      tesisYazisi: this._tesisYazisi() ?? '',
      takipDosyaNo: this._takipDosyaNo(),
    });
    this.GetFormGroup.emit(this.terkinFormGroup);
  }
}
