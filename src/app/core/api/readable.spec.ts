import { estatesIn } from './readable';

const idsIn = (page: unknown) =>
  estatesIn(page as Parameters<typeof estatesIn<{ ID: number }>>[0]).map(({ ID }) => ID);

it('takes a missing list for an empty one, but nothing that can’t be read', () => {
  const empty = [undefined, null, '', [], {}, { TasinmazList: null }, { TasinmazList: {} }];
  expect(empty.flatMap(idsIn)).toEqual([]);
  expect(idsIn({ TasinmazList: { Tasinmaz: [{ ID: 7 }] } })).toEqual([7]);

  const lists = ['x', {}, ['x'], [null]].map((Tasinmaz) => ({ TasinmazList: { Tasinmaz } }));
  const unreadable = ['x', 7, ['x'], { TasinmazList: 'x' }, ...lists];
  for (const page of unreadable) expect(() => idsIn(page), JSON.stringify(page)).toThrow(TypeError);
});
