/*
 * Joins the addresses of two made-up files and checks which pairs are refused, with what message,
 * and which may stand together.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { joinAddresses } from './addresses.ts';
import { forAnyone } from './operation.ts';

const operation = (address: string) => ({ operations: { [address]: forAnyone({}, () => null) } });
const page = (address: string) => ({ pages: { [address]: () => undefined } });
const join = (first: object, second: object) =>
  joinAddresses([
    { file: 'a.ts', ...first },
    { file: 'b.ts', ...second },
  ]);

test('throws when two files answer one address, and names both', () => {
  // In the last pair the page's address works as a prefix: /x/ also covers /x/y, and the message
  // names the covered address.
  for (const [first, second] of [
    [operation('/x/y'), operation('/x/y')],
    [page('/x/y'), page('/x/y')],
    [page('/x/'), operation('/x/y')],
  ] as const) {
    assert.throws(() => join(first, second), {
      message: '/x/y is answered twice: in a.ts and in b.ts',
    });
  }
  // Operations clash only when their addresses are equal, so /x leaves /x/y free.
  const { operations } = join(operation('/x'), operation('/x/y'));
  assert.deepEqual(Object.keys(operations), ['/x', '/x/y']);
});
