import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { answer, unanswered } from '../../../../testing/server';
import { Share } from '../rules/share';
import { EstateChoice } from './estate-choice';
import { OfficeChoice } from './office-choice';
import { TransactionChoice } from './transaction-choice';

it('offers all offices of a province once the transaction has no shares any more', async () => {
  const transaction = {
    picksShares: () => false,
    chosen: () => ({ tur: { turKOD: 'Kadastro' }, islem: { UYGULAMA_ISLEM_ID: 7021 } }),
  } as unknown as TransactionChoice;
  let selected = [{ ilId: 6, ilceId: 1201 }];
  const estates = { selectedItemList: () => selected } as unknown as EstateChoice;
  const choice = TestBed.runInInjectionContext(() => new OfficeChoice(transaction, estates));
  const offices = { success: true, data: [{ ID: 1 }, { ID: 2 }] };

  choice.followSelection();
  await answer('GetirKurum', offices);
  expect(choice.mudurlukIlceList()).toHaveLength(1);

  selected = [];
  choice.getirMudurlukIlceList();
  await answer('GetirTumIlKadastroMudurluk', offices);
  expect(choice.mudurlukIlceList()).toHaveLength(2);
  expect(choice.kurumBilgileri()).toBeUndefined();
});

const [first, second, third] = [1, 2, 3].map((ID) => ({ ID, ilId: 6, ilceId: ID })) as Share[];

/** The choice for a transaction of this kind. The server answers each selection with these offices. */
function openFor(turKOD: string, data: object[]) {
  const transaction = {
    picksShares: () => true,
    chosen: () => ({ tur: { turKOD }, islem: { UYGULAMA_ISLEM_ID: 1 } }),
  } as unknown as TransactionChoice;
  const selected = signal<(Share | undefined)[]>([]);
  const estates = { selectedItemList: selected } as unknown as EstateChoice;
  const choice = TestBed.runInInjectionContext(() => new OfficeChoice(transaction, estates));
  const select = async (...shares: (Share | undefined)[]) => {
    selected.set(shares);
    choice.followSelection();
    if (unanswered().length) await answer('GetirKurum', { success: true, data });
    return choice.kurumBilgileri()?.ID;
  };
  return { choice, select };
}

it('keeps the office that the user picked for a selection, when other shares were ticked meanwhile', async () => {
  const rows = [1, 2, 3, 4].map((IlceRef) => ({
    ID: 10 * IlceRef,
    Adi: `Ofis ${IlceRef}`,
    IlceRef,
  }));
  const { choice, select } = openFor('Tapu', rows);

  expect(await select(first, second)).toBe(10);
  choice.onChangeChkFarkliMudurluk(true);
  choice.basvuru3FormGroup.controls.islemYapilacakMudurluk_Ilce.setValue(4);
  choice.pickOffice();
  expect(await select(second)).toBe(20);
  expect(await select()).toBe(20);
  expect(await select(third)).toBe(30);
  expect(await select(first, second)).toBe(40);
  expect(choice.basvuru3FormGroup.value).toMatchObject({ islemYapilacakMudurluk_Ilce: 4 });

  choice.onChangeChkFarkliMudurluk(false);
  await answer('GetirKurum', { success: true, data: rows });
  expect(choice.kurumBilgileri()?.ID).toBe(10);
  await select(second);
  expect(await select(first, second)).toBe(10);
});

it('keeps a cadastre office that followed a province of the user for the same shares', async () => {
  const { choice, select } = openFor('Kadastro', [{ ID: 60 }]);
  const pickProvince = async (province: string, ID: number) => {
    choice.basvuru3FormGroup.controls.islemYapilacakMudurluk_Il.setValue(province);
    choice.getirMudurlukIlceList();
    await answer('GetirKurum', { success: true, data: [{ ID }] });
  };

  expect(await select(first, second)).toBe(60);
  choice.onChangeChkFarkliMudurluk(true);
  await pickProvince('16', 160);
  expect(await select(second)).toBe(60);
  expect(await select()).toBe(60);
  expect(await select(second, first)).toBe(160);
  expect(choice.basvuru3FormGroup.value).toMatchObject({ islemYapilacakMudurluk_Il: '16' });

  await pickProvince('35', 350);
  await select(first);
  expect(await select(first, second)).toBe(350);
});
