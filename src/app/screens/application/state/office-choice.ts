import { computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { filter, map, Observable, Subject } from 'rxjs';
import { GenelService } from '../../../core/api/genel.service';
import { ApiCevabi, Id } from '../../../core/api/records';
import { MudurlukKaydi } from '../../../core/api/records-land';
import { UtilityFunctions } from '../../../core/helpers/utility-functions';
import { requiredUnmarked } from '../../../shared/forms/controls';
import { areSame } from '../../../shared/liste/kept-selection';
import { Load } from '../../../shared/load';
import { districtOf, KurumBilgileriModel, kurumBilgileriOf, provinceOf } from '../rules/offices';
import { Share } from '../rules/share';
import { EstateChoice } from './estate-choice';
import { TransactionChoice } from './transaction-choice';

const requiredId = () => new FormControl<Id | null>(null, requiredUnmarked);
const sortedBy = <Row>(field: keyof Row & string, rows: readonly Row[]): Row[] =>
  [...rows].sort(UtilityFunctions.compareValues([field]));

/** A refusal counts as a failed load. Empty, locked selects would leave the user without a way on. */
const officesIn = (request: Observable<ApiCevabi<(MudurlukKaydi | null)[]>>) =>
  request.pipe(
    filter(({ success, data }) => success || !!data),
    map(({ data }) => (Array.isArray(data) ? data.filter((office) => office !== null) : [])),
  );

interface PickedOffice {
  shares: Share[];
  province: Id | null;
  office: Id | null;
  offices: MudurlukKaydi[];
}

/** Step 3: the office that receives the application. */
export class OfficeChoice {
  private readonly genel = inject(GenelService);

  readonly offices = new Load();
  readonly basvuru3FormGroup = new FormGroup({
    islemYapilacakMudurluk_Il: requiredId(),
    islemYapilacakMudurluk_Ilce: requiredId(),
  });
  private readonly province = this.basvuru3FormGroup.controls.islemYapilacakMudurluk_Il;
  private readonly office = this.basvuru3FormGroup.controls.islemYapilacakMudurluk_Ilce;

  readonly mudurlukIlList = toSignal(this.getirMudurlukIlList(), { requireSync: true });
  readonly mudurlukIlceList = signal<MudurlukKaydi[]>([]);
  readonly kurumBilgileri = signal<KurumBilgileriModel | undefined>(undefined);
  readonly chkFarkliMudurluk = signal(false);
  readonly disableIlIlce = computed(
    () => this.transaction.picksShares() && !this.chkFarkliMudurluk(),
  );
  /** A land registry office is known by its district. */
  readonly officeKey = computed(() =>
    this.transaction.chosen()?.tur.turKOD === 'Tapu' ? 'IlceRef' : 'ID',
  );
  /** Set once a share has given the province: other kinds then offer their district's office only. */
  private IlceTasinmazdanGetirsinMi = false;
  /** The share whose office was searched for last. */
  private followed?: Share;
  /** The selection for which the office stands. */
  private shares: Share[] = [];
  /** The user has picked the office, in place of the one that belongs to the shares. */
  private isPicked = false;
  private pickedFor?: PickedOffice;

  readonly chosen = new Subject<void>();

  constructor(
    private readonly transaction: TransactionChoice,
    private readonly estates: EstateChoice,
  ) {}

  /**
   * Finds the office of the first selected share, unless that share has one already. The office stays
   * while nothing is selected: the same share may be ticked again. An office that the user picked
   * comes back with the selection that it was picked for.
   */
  followSelection(): void {
    const shares = this.estates.selectedItemList();
    const [share] = shares;
    if (!share) return;
    const isFollowed = share === this.followed;
    if (this.isPicked && !isFollowed) this.rememberPicked();
    this.shares = shares;
    this.followed = share;
    if (this.pickedFor && areSame(this.pickedFor.shares, shares)) {
      this.takeBack(this.pickedFor);
      return;
    }
    if (isFollowed && this.kurumBilgileri()) return;
    const province = provinceOf(share, this.mudurlukIlList());
    if (!province) {
      this.clear();
      return;
    }
    this.province.setValue(province);
    this.IlceTasinmazdanGetirsinMi = true;
    this.getirMudurlukIlceList();
  }

  pickOffice(): void {
    this.mudurlukIlceSelectChange();
    this.isPicked = true;
    this.pickedFor = undefined;
  }

  onChangeChkFarkliMudurluk(checked: boolean): void {
    this.chkFarkliMudurluk.set(checked);
    this.pickedFor = undefined;
    const [share] = this.estates.selectedItemList();
    if (checked || !share) return;
    this.province.setValue(provinceOf(share, this.mudurlukIlList()) ?? null);
    this.getirMudurlukIlceList(true);
  }

  getirMudurlukIlceList(followsShare = this.IlceTasinmazdanGetirsinMi): void {
    this.forgetOffices();
    // A transaction without shares may follow one with them.
    const byDistrict = followsShare && this.estates.selectedItemList().length > 0;
    const [province, chosen] = [this.province.value, this.transaction.chosen()];
    if (!province || !chosen) return;
    const { turKOD } = chosen.tur;
    const request = this.ask(province, turKOD, chosen.islem.UYGULAMA_ISLEM_ID, byDistrict);
    this.offices.start(request, (offices) => {
      this.mudurlukIlceList.set(offices);
      const ofShare =
        turKOD === 'Tapu' ? this.sharesDistrict(offices) : byDistrict && offices[0]?.ID;
      if (!ofShare) return;
      this.office.setValue(ofShare);
      const [share] = this.estates.selectedItemList();
      // A cadastre office follows its province, so whoever picks another province picks the office.
      if (share && String(province) !== provinceOf(share, this.mudurlukIlList())) this.pickOffice();
      else this.mudurlukIlceSelectChange();
    });
  }

  mudurlukIlceSelectChange(): void {
    const [province, kind] = [this.province.value, this.transaction.chosen()?.tur];
    const ilgiliKurum = this.mudurlukIlceList().find(
      (office) => String(office[this.officeKey()]) === String(this.office.value),
    );
    if (!province || !kind || !ilgiliKurum) return;
    this.kurumBilgileri.set(
      kurumBilgileriOf(ilgiliKurum, kind.turKOD, province, this.mudurlukIlList()),
    );
    this.chosen.next();
  }

  clear(): void {
    this.pickedFor = undefined;
    this.province.reset();
    this.forgetOffices();
  }

  private getirMudurlukIlList() {
    return this.genel.GetirIlTum().pipe(map(({ data }) => sortedBy('Ad', data)));
  }

  private rememberPicked(): void {
    this.pickedFor = {
      shares: this.shares,
      province: this.province.value,
      office: this.office.value,
      offices: this.mudurlukIlceList(),
    };
  }

  private takeBack({ province, office, offices }: PickedOffice): void {
    this.forgetOffices();
    this.chkFarkliMudurluk.set(true);
    this.province.setValue(province);
    this.mudurlukIlceList.set(offices);
    this.office.setValue(office);
    this.pickOffice();
  }

  private forgetOffices(): void {
    this.isPicked = false;
    this.offices.cancel();
    this.office.reset();
    this.mudurlukIlceList.set([]);
    this.kurumBilgileri.set(undefined);
  }

  private ask(il: Id, turKOD: string, islem: Id, byDistrict: boolean) {
    if (turKOD === 'Tapu') {
      return this.genel.GetirKurum(il).pipe(
        officesIn,
        map((rows) => sortedBy('Adi', rows)),
      );
    }
    if (byDistrict) {
      return this.genel
        .GetirKurum(il, this.estates.selectedItemList()[0]?.ilceId ?? 0, islem, turKOD)
        .pipe(
          officesIn,
          map((rows) => rows.slice(0, 1)),
        );
    }
    return this.genel.GetirTumIlKadastroMudurluk(il, islem, turKOD).pipe(officesIn);
  }

  private sharesDistrict(offices: MudurlukKaydi[]): Id | undefined {
    const [share] = this.estates.selectedItemList();
    if (!share) return undefined;
    // The share goes to the server whole, with the district that is found here.
    share.ilceId ||= districtOf(share, offices);
    return offices.find(({ IlceRef }) => String(IlceRef) === String(share.ilceId))?.IlceRef;
  }
}
