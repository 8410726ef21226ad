import { inject, Injectable } from '@angular/core';
import { ExportedFiles } from './exported-files';

/** Writes flat records as comma-separated text. */
@Injectable({ providedIn: 'root' })
export class CsvService {
  private readonly files = inject(ExportedFiles);

  /** The fields of the first record are the columns. */
  exportAsCsvFile(records: readonly object[], baseName: string): void {
    const columns = Object.keys(records[0] ?? {});
    const harmless = formulaGuard(records);
    const written = (_: string, value: unknown) =>
      typeof value === 'string' ? harmless(value) : value === null ? '' : value;
    const lines = (records as readonly Record<string, unknown>[]).map((record) =>
      columns.map((column) => JSON.stringify(record[column], written)).join(','),
    );
    const text = [columns.map(harmless).join(','), ...lines].join('\r\n');
    this.files.save(new Blob([text], { type: 'text/csv' }), baseName, 'csv');
  }
}

/** Numbers begin with a sign too, and so does a lone "-". */
const formula = /^\s*(?=[=+\-@])(?![+-][\d.,\s%]*$)/;
const afterSemicolon = /;\s*(?=[=+\-@])(?![+-][\d.,\s%]*(?:;|[\d%]$))/g;
const afterComma = /,\s*(?=[=+\-@])(?![+-][\d.\s%]*(?:[,;]|$))/g;

/**
 * Puts an apostrophe before what a spreadsheet would take for a formula. To a Turkish one a semicolon
 * starts a new cell, in every text but the first of a row. The file writes a quotation mark as \",
 * where a spreadsheet sees the end of the cell. From there on, each comma starts another.
 */
function formulaGuard(records: readonly object[]): (text: string) => string {
  const leavesCells = JSON.stringify(records).includes(String.raw`\"`);
  return (text) => {
    const guarded = text.replace(formula, "$&'").replace(afterSemicolon, "$&'");
    return leavesCells ? guarded.replace(afterComma, "$&'") : guarded;
  };
}
