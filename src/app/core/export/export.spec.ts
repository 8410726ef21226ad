import { TestBed } from '@angular/core/testing';
import { eventually } from '../../../testing/settle';
import { CihazService } from '../device/cihaz.service';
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

it('writes a workbook', async () => {
  const saved = files();
  TestBed.inject(ExcelService).exportAsExcelFile(records, 'Log');
  await eventually(() => expect(saved).toHaveLength(1));
  const [[file, name] = []] = saved;
  expect(name).toBe('Log_1800000000000.xlsx');
  expect(file?.type).toContain('spreadsheetml');
  expect((await file?.text())?.startsWith('PK')).toBe(true);
});
