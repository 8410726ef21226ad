import { TestBed } from '@angular/core/testing';
import { answer } from '../../../../testing/server';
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
