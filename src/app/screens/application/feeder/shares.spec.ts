import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { answer } from '../../../../testing/server';
import { Paging } from '../../../shared/liste/paging';
import { injectAgentsShares } from './agents-shares';
import { injectCitizensShares } from './citizens-shares';
import { injectCompanysShares } from './companys-shares';
import { ShareSource } from './feeder-settings';

async function rowsFrom(source: () => ShareSource, operation: string, data: object) {
  const page = firstValueFrom(TestBed.runInInjectionContext(source)(false));
  await answer(operation, { success: true, data });
  return (await page).rows;
}

describe('the shares that the wizard offers under an authority', () => {
  const granted = { ID: 5, TasinmazData: { ID: 9 }, YetkiVerenAdSoyad: 'Rıza Sarıdal' };
  const share = { zeminHisseId: 5, zeminId: 9, malikAdi: 'Rıza Sarıdal', malikPhone: null };

  it("are listed for a citizen without the owner's record or contact details", async () => {
    const rows = await rowsFrom(
      () => injectCitizensShares().authorised(new Paging(), '12'),
      'GetYetkilendirilenTasinmazForBasvuruYap',
      { resHisseIDden: [{ ...granted, Malik: { ID: 3, MalikOzetBilgi: '1/1) Rıza' } }, granted] },
    );
    expect(rows).toMatchObject([
      { ...share, malikId: 3, malikOzetBilgi: '1/1) Rıza', ada: 0, yuzolcum: 0, il: null },
      { ...share, malikId: null, malikOzetBilgi: null },
    ]);
  });

  it("are listed for a company without the owner's contact details, if they allow applying", async () => {
    const rows = await rowsFrom(
      () => injectCompanysShares().authorised(new Paging(), '20'),
      'GetirAktifKullaniciYetkilendirildigiTasinmazlar',
      [
        { ...granted, Malik: { ID: 3 } },
        { ...granted, ID: 6, Malik: { ID: 3 }, BasvuruYapabilir: false },
      ],
    );
    expect(rows).toMatchObject([share]);
  });

  it('are found for a company by the number that its cards show first', async () => {
    const paging = new Paging();
    paging.searchText.set('9');
    const rows = await rowsFrom(
      () => injectCompanysShares().authorised(paging, '20'),
      'GetirAktifKullaniciYetkilendirildigiTasinmazlar',
      [granted, { ...granted, ID: 6, TasinmazData: { ID: 8 } }],
    );
    expect(rows).toMatchObject([share]);
  });

  it('are searched by the server, which knows more than the page on screen', async () => {
    const paging = new Paging();
    const source = TestBed.runInInjectionContext(() =>
      injectCitizensShares().authorised(paging, '12'),
    );
    const data = { resHisseIDden: [{ ...granted, Malik: { ID: 3 } }] };
    for (const words of ['', 'tarla']) {
      paging.searchText.set(words);
      const page = firstValueFrom(source(!!words));
      const sent = await answer('GetYetkilendirilenTasinmazForBasvuruYap', {
        success: true,
        data,
        totalCount: 12,
      });
      expect(sent).toMatchObject({ aramaMetni: words });
      expect((await page).totalCount).toBe(12);
    }
  });

  it('include those without a parcel when an agent searches for "12/"', async () => {
    const paging = new Paging();
    paging.searchText.set('12/');
    const row = (ID: number, Parsel?: number) => ({
      Ada: 12,
      Parsel,
      Hisse: { ID, Malik: {} },
      YetkiyiVeren: {},
    });
    const rows = await rowsFrom(
      () => injectAgentsShares()(paging, '1'),
      'GetirEmlakciYetkilendirildigiTasinmaz',
      [row(1, 0), row(2), row(3, 5)],
    );
    expect(rows.map(({ ID }) => ID)).toEqual([1, 2]);
  });
});
