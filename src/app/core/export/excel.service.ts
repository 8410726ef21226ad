import { inject, Injectable } from '@angular/core';
import { connectionText } from '../failure-text';
import { MessageService } from '../messages/message.service';
import { ExportedFiles } from './exported-files';

type Cell = string | number | boolean | null;

const type = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet;charset=UTF-8';

/** Writes flat records as a workbook. The writer is fetched on first use. */
@Injectable({ providedIn: 'root' })
export class ExcelService {
  private readonly files = inject(ExportedFiles);
  private readonly messages = inject(MessageService);

  exportAsExcelFile(records: readonly object[], baseName: string): void {
    import('write-excel-file/browser').then(
      async ({ default: write }) => {
        const workbook = await write(table(records), { sheet: 'data' }).toBlob();
        this.saveAsExcelFile(await workbook.arrayBuffer(), baseName);
      },
      () => this.messages.showError(connectionText()),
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
