/*
 * Hands out registered documents by code, guarded by a picture puzzle. A visitor fetches a picture
 * with a uuid, may have the answer checked first, and then sends uuid, answer and document code
 * together. The letters wait on the server in a map that all three operations reach through
 * state.memory(captchas); the uuid is its key.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { ApiCevabi } from '../../../src/app/core/api/records.ts';
import { text } from '../../body.ts';
import { forAnyone, refusal, type Operations } from '../../operation.ts';
import type { State } from '../../state.ts';

/** The letters of each picture that waits for its answer. */
export const captchas = () => new Map<string, string>();

/** /api: registered documents for anyone who has their code and reads a picture. */
export const operations: Operations = {
  '/api/captcha': forAnyone({ refresh: text }, (_, { state }): { uuid: string; svg: string } => {
    // randomInt leaves out its upper bound, so the index always hits a letter; the empty text is
    // there for the type checker only.
    const letters = Array.from({ length: 5 }, () => alphabet[randomInt(alphabet.length)] ?? '');
    const uuid = randomUUID();
    state.memory(captchas).set(uuid, letters.join(''));
    return { uuid, svg: draw(letters) };
  }),

  '/api/captcha_validate': forAnyone(
    { refresh: text, answer: text },
    ({ refresh, answer }, { state }) => {
      const success = isRight(state, refresh, answer);
      // A wrong answer uses the picture up, so the next guess needs a new one. A right answer
      // leaves it in place, because get_file_data checks the same answer again.
      if (!success) state.memory(captchas).delete(refresh);
      return { success };
    },
  ),

  '/api/get_file_data': forAnyone(
    { file_code: text, refresh: text, answer: text },
    ({ file_code, refresh, answer }, { state }): ApiCevabi<object> => {
      // The answer must be compared before the entry is deleted; the other way round no answer
      // would be right.
      const solved = isRight(state, refresh, answer);
      // A captcha is valid once, or it could be used to try every document code.
      state.memory(captchas).delete(refresh);
      const found = state.world.table('registered-documents').find(({ kod }) => kod === file_code);
      // A wrong answer and an unknown code get the same refusal, so nobody learns from it whether
      // a code exists. The placeholder is replaced in the JSON text, which reaches it at any depth
      // and leaves the stored document unchanged. The address must therefore need no escaping in
      // JSON.
      return solved && found
        ? {
            success: true,
            data: JSON.parse(
              JSON.stringify(found.belge).replaceAll('{{adres}}', state.address),
            ) as object,
          }
        : refusal('Belge açılamadı.');
    },
  ),
};

/**
 * Small letters count as well. For an unknown or used uuid the map gives undefined, which equals
 * no text.
 */
const isRight = (state: State, uuid: string, answer: string): boolean =>
  state.memory(captchas).get(uuid) === answer.toUpperCase();

// Letters and digits that look alike are left out.
const alphabet = 'ABCDEFHJKLMNPRSTUVYZ2345679';

/**
 * Five letters stand at x = 20, 46, 72, 98 and 124 in a picture 150 wide; a sixth would start at
 * the right edge. Each is shifted by up to 6 up or down and turned by up to 25 degrees.
 */
function draw(letters: string[]): string {
  const glyphs = letters.map(
    (letter, place) =>
      `<text x="${20 + place * 26}" y="${34 + randomInt(-6, 7)}" rotate="${randomInt(-25, 26)}">${letter}</text>`,
  );
  // Four curves run across the whole width, each with random heights at its start, bend and end.
  const lines = Array.from(
    { length: 4 },
    () => `<path d="M0 ${randomInt(50)}Q75 ${randomInt(50)} 150 ${randomInt(50)}"/>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 150 50" font-size="28" fill="#003894" stroke="#f37c02">${glyphs.join('')}<g fill="none">${lines.join('')}</g></svg>`;
}
