import { TestBed } from '@angular/core/testing';
import { eventually } from '../../../testing/settle';
import { CihazService } from '../device/cihaz.service';
import { IndicatorService } from '../indicator/indicator.service';
import { AuthenticationService } from '../session/authentication.service';
import { CsvService } from './csv.service';
import { ExcelService } from './excel.service';

const records = [
  { Ad: 'Ali', Sayi: 3 },
  { Ad: 'Şule "Işık"\n', Sayi: null, Il: 'İzmir' },
  { Ad: '' },
];

function files() {
  const saved: [Blob, string][] = [];
  vi.spyOn(TestBed.inject(CihazService), 'downloadFile').mockImplementation((file, name) => {
    saved.push([file as Blob, name]);
    return Promise.resolve(true);
  });
  vi.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  return saved;
}

it('writes a CSV file', async () => {
  const saved = files();
  TestBed.inject(CsvService).exportAsCsvFile(records, 'Log');
  const [[file, name] = []] = saved;
  expect(name).toBe('Log_1800000000000.csv');
  expect(await file?.text()).toBe(
    ['Ad,Sayi', '"Ali",3', String.raw`"Şule \"Işık\"\n",""`, '"",'].join('\r\n'),
  );
});

it.each([
  ['=1+1', "'=1+1"],
  ['@SUM(1)', "'@SUM(1)"],
  [' +cmd|x!A0', " '+cmd|x!A0"],
  ['-2+3', "'-2+3"],
  // In a Turkish spreadsheet a semicolon starts a new cell.
  ['Öz;=1+1;Ltd', "Öz;'=1+1;Ltd"],
  ['a; @SUM(1);-1,5+b', "a; '@SUM(1);'-1,5+b"],
  ...[
    '-5',
    '-1.250,75',
    '+905321234567',
    '-',
    '',
    'a-b@c',
    'a, -b',
    '5 = 5',
    'a;-5;-;+1,5%',
    'a; b = c',
  ].map((text) => [text, text]),
])('makes a formula harmless, and nothing else: %s', async (text, written) => {
  const saved = files();
  TestBed.inject(CsvService).exportAsCsvFile([{ a: text }], 'Log');
  expect(await saved[0]?.[0].text()).toBe(`a\r\n"${written}"`);
});

it('makes a formula harmless that leaves its cell or that of an earlier row', async () => {
  const saved = files();
  const rows = [{ a: 'b",=1+1' }, { a: 'c"' }, { a: 'd; @e, -5, f' }];
  TestBed.inject(CsvService).exportAsCsvFile(rows, 'Log');
  expect(await saved[0]?.[0].text()).toBe(
    ['a', String.raw`"b\",'=1+1"`, String.raw`"c\""`, `"d; '@e, -5, f"`].join('\r\n'),
  );
});

it('writes a workbook', async () => {
  const saved = files();
  TestBed.inject(ExcelService).exportAsExcelFile(records, 'Log');
  await eventually(() => expect(saved).toHaveLength(1));
  const [[file, name] = []] = saved;
  expect(name).toBe('Log_1800000000000.xlsx');
  expect(file?.type).toContain('spreadsheetml');
  expect((await file?.text())?.startsWith('PK')).toBe(true);
});

it('saves nothing for a user who signed out while the workbook was made', async () => {
  const saved = files();
  const indicator = TestBed.inject(IndicatorService);
  TestBed.inject(ExcelService).exportAsExcelFile(records, 'Log');
  TestBed.inject(AuthenticationService).logout();
  TestBed.inject(ExcelService).exportAsExcelFile(records, 'Sonraki');
  await eventually(() => expect(indicator.isRemoved).toBe(true));
  expect(saved.map(([, name]) => name)).toEqual(['Sonraki_1800000000000.xlsx']);
});
