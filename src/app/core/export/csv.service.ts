import { inject, Injectable } from '@angular/core';
import { ExportedFiles } from './exported-files';

/** Writes flat records as comma-separated text. */
@Injectable({ providedIn: 'root' })
export class CsvService {
  private readonly files = inject(ExportedFiles);

  /** The fields of the first record are the columns. */
  exportAsCsvFile(records: readonly object[], baseName: string): void {
    const columns = Object.keys(records[0] ?? {});
    const lines = (records as readonly Record<string, unknown>[]).map((record) =>
      columns.map((column) => JSON.stringify(record[column], emptyForNull)).join(','),
    );
    const text = [columns.join(','), ...lines].join('\r\n');
    this.files.save(new Blob([text], { type: 'text/csv' }), baseName, 'csv');
  }
}

const emptyForNull = (_: string, value: unknown): unknown => (value === null ? '' : value);
