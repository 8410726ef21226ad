/*
 * Tests how the server's field descriptions become form controls, and how its lists are read. Most
 * cases build a form from one or two described fields, set a value and look at the validity. The
 * rest check the owner's name and the answers that `readList` tells apart.
 */
import { BilgiKaydi } from '../../../core/api/records-applications';
import { getBasvuruForm5Data, getValueForControl, readList } from './descriptors';
import { Share } from './share';

/**
 * A required text field that the user fills in; each case states only what differs.
 */
const field = (differs: Partial<BilgiKaydi>): BilgiKaydi => ({
  bilgiid: 7,
  bilgiadi: 'Ad',
  aciklama: 'text',
  giristuru: 'kullanici',
  zorunlumu: 1,
  yardim: null,
  grupid: 0,
  ...differs,
});
/**
 * With `serviceInfo` present, its `required` replaces `zorunlumu`. An identity number is checked
 * only for 1, while other fields are required for 1 and 2.
 */
const prepared = (required: 0 | 1 | 2) => ({ serviceInfo: { data: { required } } });

// An optional identity number is held only to its length, so '90000010179' passes there but fails
// when required. A required phone needs ten digits, whatever the punctuation.
describe('the fields that the server describes', () => {
  it.each<[Partial<BilgiKaydi>, string, boolean]>([
    [{}, '', false],
    [{ zorunlumu: 0 }, '', true],
    [{ aciklama: 'tcno' }, '00000000000', true],
    [{ aciklama: 'tcno' }, '90000010179', false],
    [{ aciklama: 'tcno', zorunlumu: 0 }, '90000010179', true],
    [{ aciklama: 'tcno', zorunlumu: 0 }, '9000001017', false],
    [{ aciklama: 'tcno', ...prepared(1) }, '90000010179', false],
    [{ aciklama: 'tcno', ...prepared(2) }, '', true],
    [{ zorunlumu: 0, ...prepared(2) }, '', false],
    [{ aciklama: 'telefon' }, '(532) 000-1122', true],
    [{ aciklama: 'telefon' }, '05320001122', false],
    [{ aciklama: 'telefon', ...prepared(1) }, '532', true],
    [{ aciklama: 'vergino' }, '123456789', false],
  ])('%j with "%s" is valid: %s', (differs, value, valid) => {
    const { group } = getBasvuruForm5Data([field(differs)]);
    Object.values(group.controls)[0]?.setValue(value);
    expect(group.valid).toBe(valid);
  });

  it.each([
    ['telefon', '0532000112', false],
    ['telefon', '532000112', false],
    ['telefon', '5320001122', true],
    ['telefon', '', true],
    ['tarih', '31/02/2026', false],
    ['tarih', '05/03/26', false],
    ['tarih', '5.3.2026', true],
  ])('an optional %s that is typed as "%s" is valid: %s', (aciklama, value, valid) => {
    const { group } = getBasvuruForm5Data([field({ aciklama, zorunlumu: 0 })]);
    const [control] = Object.values(group.controls);
    // Setting a value from code leaves the control pristine, so the check for typed input doesn't
    // apply yet.
    control?.setValue(value);
    expect(group.valid).toBe(true);
    // Marking a control dirty doesn't run its validators again, hence the explicit update.
    control?.markAsDirty();
    control?.updateValueAndValidity();
    expect(group.valid).toBe(valid);
  });

  // The optional field stays first because 0 and 1 rank alike. The disabled one is absent from
  // `group.value`, so only `getRawValue` shows its 'TL'.
  it("keep the server's order, and start empty or with the prepared value", () => {
    const locked = field({ serviceInfo: { data: { value: 'TL', disabled: true } } });
    const { group } = getBasvuruForm5Data([field({ aciklama: 'sayi', zorunlumu: 0 }), locked]);
    expect(group.getRawValue()).toEqual({
      '1_7_sayi_kullanici_Ctrl': null,
      '2_7_text_kullanici_Ctrl': 'TL',
    });
    expect(Object.keys(group.value)).toEqual(['1_7_sayi_kullanici_Ctrl']);
  });

  // A blank surname counts as present and adds its own blank to the separator, so two blanks end
  // the first name. A null surname gives no name at all.
  it.each([
    [{ malikAdi: 'Rıza Sarıdal', malikSoyad: ' ' }, 'Rıza Sarıdal  '],
    [{ malikAdi: 'Rıza', malikSoyad: null }, ''],
    [undefined, ''],
  ])('name the owner of %j as "%s"', (share, name) => {
    const known = { user: null, share: share as Share | undefined };
    expect(getValueForControl({ aciklama: 'malikadsoyad', giristuru: 'servis' }, known)).toBe(name);
  });

  // An unreadable text gives undefined, which marks a failed load. An empty list, missing data or
  // a refusal all give 'NONE'.
  it.each([
    [{ success: true, data: '[1]' }, [1]],
    [{ success: true, data: '[]' }, 'NONE'],
    [{ success: true }, 'NONE'],
    [{ success: false, data: '[1]' }, 'NONE'],
    [{ success: true, data: '<html>' }, undefined],
  ])('are read from %j as %j', (answer, list) => {
    expect(readList(answer)).toEqual(list);
  });
});
