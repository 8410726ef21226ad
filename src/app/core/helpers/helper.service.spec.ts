import { TestBed } from '@angular/core/testing';
import { initials } from './avatar';
import { HelperService } from './helper.service';

const helper = () => TestBed.inject(HelperService);

it.each([
  ['AYŞE NUR IŞIK', 'Ayşe Nur Işık'],
  ["AYŞE'NİN İLİ", "Ayşe'nin İli"],
  ['3ABC (ALİ)', '3Abc (Ali)'],
  ['ÂDİL', 'Âdil'],
])('writes names with capitals as Turkish does: %s', (text, expected) => {
  expect(helper().toTitleCase(text)).toBe(expected);
});

it.each([
  ['05551112233', ' 0(555) 111-2233'],
  ['0 (555) 111 22 33', ' 0(555) 111-2233'],
  ['5551112233', null],
  ['+90 555 111 22 33', null],
])('writes phone numbers: %s', (phone, expected) => {
  expect(helper().formatPhoneNumber(phone)).toBe(expected);
});

it.each([
  ['1234567890', true],
  ['1234567891', false],
  ['0000000000', false],
  ['123456789', false],
  ['12345678901', false],
  ['123456789k', false],
])('checks the digits of a tax number: %s', (text, valid) => {
  expect(helper().taxNumberValidator(text)).toBe(valid);
});

it('writes a date for appointments, in local time', () => {
  expect(new Date(2021, 2, 6, 1, 30).toCompactISOString()).toBe('06.03.2021 01:30');
});

it.each([
  ['data:application/pdf;base64,w7w=', 'application/pdf', [0xc3, 0xbc]],
  ['data:text/plain;charset=utf-8;base64,YQ==', 'text/plain', [0x59, 0x51, 0x3d, 0x3d]],
  ['data:text/plain,a%20,b', 'text/plain', Array.from('a%20,b', (one) => one.charCodeAt(0))],
])('turns data addresses into bytes: %s', async (uri, type, bytes) => {
  const blob = helper().dataURItoBlob(uri);
  expect(blob.type).toBe(type);
  expect(Array.from(new Uint8Array(await blob.arrayBuffer()))).toEqual(bytes);
});

it('keeps values in storage and cookies, and finds nothing where nothing is', () => {
  const service = helper();
  for (const value of ['Çankırı %20; a=b', '']) {
    service.sessionSet('key', value);
    service.localSet('key', value);
    service.cookieSet('key', value, 60);
    service.cookieSet('other-key', 'x');
    const read = [service.sessionGet('key'), service.localGet('key'), service.cookieGet('key')];
    expect(read).toEqual(Array(3).fill(value || null));
  }
  service.cookieSet('key', 'x');
  service.cookieDel('key');
  expect(document.cookie).not.toMatch(/^key|; key/);
  expect(service.cookieGet('missing')).toBeNull();
  expect(service.localGet('missing')).toBeNull();
});

it('escapes text for use as markup', () => {
  const text = 'a < b & "c"\n<i>';
  expect(helper().htmlEncode(text)).toBe('a &lt; b &amp; "c"<br>&lt;i&gt;');
  expect(helper().htmlDecode(helper().htmlEncode('a < b & "c"'))).toBe('a < b & "c"');
  expect(helper().clearHtmlTags(null)).toBe('');
});

it('finds the path to a node of a tree', () => {
  const tree = [{ id: 1 }, { id: 2, below: [{ id: 3 }, { id: 4, below: [{ id: 5 }] }] }];
  expect(helper().findPathRecursive(tree, 'below', 'id', 5)).toEqual([2, 4, 5]);
  expect(helper().findPathRecursive(tree, 'below', 'id', 6)).toBeUndefined();
});

it.each([
  ['ilk bir isim', 'İİ'],
  ['Ali ', 'A'],
  ['', '?'],
])('takes the initials of a name: %j', (name, expected) => {
  expect(initials(name)).toBe(expected);
});

it.each([
  ['bkz. https://www.ornek.com.tr/x', true],
  ['ankara.com', true],
  ['Ada 12. parsel 3', false],
])('sees a web address: %s', (text, expected) => {
  expect(helper().isUrl(text)).toBe(expected);
});

it('names states by their code', () => {
  expect([1, 2, 3, 4].map((code) => helper().getOdemeDurumu(code))).toEqual([
    'Süresi Dolmuş Ödeme',
    'Ödenmiş',
    'Ödeme Yapılmamış',
    '',
  ]);
  expect([10, 33, 20].map((code) => helper().getDurumFromKod(code))).toEqual([
    'Başvuru Alındı',
    'İşlem İptel Edildi',
    '',
  ]);
});

it('adds the suffix to every text but none', () => {
  expect(helper().left('a'.repeat(70), '…')).toBe(`${'a'.repeat(64)}…`);
  expect(helper().left('kısa', '…')).toBe('kısa…');
  expect(helper().left('', '…')).toBe('');
});
