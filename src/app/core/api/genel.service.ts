import { Injectable } from '@angular/core';
import { ProjectOperations } from './genel/project-operations';
import { Id } from './records';

/** The server's general area. Its operations stand in `genel/` by subject, each file going on from the one before. */
@Injectable({ providedIn: 'root' })
export class GenelService extends ProjectOperations {
  /** Writes a value into a mask: every "X" takes its next character. Stops when either is used up. */
  format(mask: string, value: Id): string {
    const characters = Array.from(String(value));
    let text = '';
    for (const sign of mask) {
      if (!characters.length) break;
      text += sign === 'X' ? (characters.shift() ?? '') : sign;
    }
    return text;
  }
}
