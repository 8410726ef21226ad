import { OutputEmitterRef, Signal } from '@angular/core';
import { IslemKaydi } from '../../../core/api/records-applications';
import { BasvuranKisiTipModel, PortalTip, Share } from '../rules/share';

/** 11 asks for the own shares, 12 for the applicant kinds of the transaction with this code. */
export type IslemTip = [basis: 11 | 12, KOD: string];

/** The inputs and outputs through which the application's state speaks with the wizard's page. */
export interface Host {
  portal_tip: Signal<PortalTip>;
  items: Signal<readonly Share[] | undefined>;
  vatandasTasinmazYetkilendirmeTuruDS: Signal<BasvuranKisiTipModel[] | undefined>;
  sirketTasinmazYetkilendirmeTuruDS: Signal<BasvuranKisiTipModel[] | undefined>;

  getCheckedListEmitter: OutputEmitterRef<Share[]>;
  clearAllSelectedItemsEmitter: OutputEmitterRef<true>;
  islemTuruChange: OutputEmitterRef<IslemKaydi>;
  islemTipVatandasEmitter: OutputEmitterRef<IslemTip>;
  islemTipSirketEmitter: OutputEmitterRef<IslemTip>;
  yetkiTipVatandasEmitter: OutputEmitterRef<string>;
  yetkiTipSirketEmitter: OutputEmitterRef<string>;
  yetkiTipEmlakciEmitter: OutputEmitterRef<1 | 2>;
}
