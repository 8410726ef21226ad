import { inject, Injectable } from '@angular/core';
import { injectCodeFetcher } from '../fetch-code';
import { ExportedFiles } from './exported-files';

type Cell = string | number | boolean | null;

const type = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=UTF-8';

/** Writes flat records as a workbook. The writer is fetched on first use. */
@Injectable({ providedIn: 'root' })
export class ExcelService {
  private readonly files = inject(ExportedFiles);
  private readonly fetchCode = injectCodeFetcher();

  exportAsExcelFile(records: readonly object[], baseName: string): void {
    this.fetchCode(
      async () => {
        const { default: write } = await import('write-excel-file/browser');
        const workbook = await write(table(records), { sheet: 'data' }).toBlob();
        return workbook.arrayBuffer();
      },
      (bytes) => this.saveAsExcelFile(bytes, baseName),
    );
  }

  saveAsExcelFile(bytes: BlobPart, baseName: string): void {
    this.files.save(new Blob([bytes], { type }), baseName, 'xlsx');
  }
}

/** A row of all field names as they first occur, then one row a record. */
function table(records: readonly object[]): Cell[][] {
  const columns = [...new Set(records.flatMap(Object.keys))];
  const rows = (records as readonly Record<string, Cell>[]).map((record) =>
    columns.map((column) => record[column] ?? null),
  );
  return [columns, ...rows];
}
