import { Injectable } from '@angular/core';
import { ProjectOperations } from './genel/project-operations';
import { Id } from './records';

/**
 * The server's general area. Its operations are split by subject into the classes in `genel/`, each
 * of which extends the previous one.
 */
@Injectable({ providedIn: 'root' })
export class GenelService extends ProjectOperations {
  /**
   * Formats a value by a mask: each "X" is replaced by the value's next character, until the mask
   * or the value ends.
   */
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
