// Reads the application's source, to find what it asks of the server and the server lacks.
import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { test } from 'node:test';
import ts from 'typescript';
import { operations, pages } from './addresses.ts';
import { dictionary } from './world/dictionary.ts';
import { read } from './world/world.ts';

const root = new URL('../src/app/', import.meta.url);
const sources = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.spec)\.(ts|html)$/.test(file))
  .map((file) => ({ file, text: readFileSync(new URL(file, root), 'utf8') }));

function descendants(node: ts.Node): ts.Node[] {
  const children: ts.Node[] = [];
  node.forEachChild((child) => void children.push(child));
  return children.flatMap((child) => [child, ...descendants(child)]);
}

const sender =
  /^this(\s*\.(quiet|withoutSession|mayBeEmpty|saving\('\w+'\)))*\s*\.(post|get|submit)$/;

/** The requests that the API services can send, each with the method that sends it. */
const requests = sources.flatMap(({ file, text }) => {
  // GenelService is spread over the files of one folder, and only one of them names the area.
  const area = /\bgenel[/\\]/.test(file) ? '/genel/api' : /apibase = '(.+)'/.exec(text)?.[1];
  if (!area) return [];
  return descendants(ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true))
    .filter(ts.isCallExpression)
    .filter(({ expression }) => sender.test(expression.getText()))
    .map((call) => {
      const [operation, , otherArea] = call.arguments.map((one) =>
        ts.isStringLiteral(one) ? one.text : one.getText().replace(/^`|\?.*/g, ''),
      );
      return {
        file,
        method: ts.findAncestor(call, ts.isClassElement)?.name?.getText(),
        address: `${otherArea ?? area}/${operation}`.replace(/^:\d+/, ''),
      };
    });
});

/** A screen calls a method directly, or names it in its settings. */
const isCalled = (method = '') =>
  sources.some(({ text }) => new RegExp(`\\.${method}[(<]|operation: '${method}'`).test(text));

const isAnswered = (address: string) =>
  address in operations || Object.keys(pages).some((prefix) => address.startsWith(prefix));

test('answers every operation that a screen calls', () => {
  const called = requests.filter(({ method }) => isCalled(method));
  // If the services change their form, this search must not pass by finding nothing.
  assert.ok(called.length > Object.keys(operations).length * 0.9, `Only ${called.length} found`);
  assert.deepEqual(
    called.filter(({ address }) => !isAnswered(address)),
    [],
  );
});

test('has a help text in both languages for every code that a page names', () => {
  const { kodlar } = read<{ kodlar: Record<string, Record<string, number>> }>('contents/help.json');
  const languages = [dictionary('tr'), dictionary('en')];
  const hasText = (id?: number) => languages.every((texts) => `yardim_${id}_baslik` in texts);

  const named = sources.flatMap(({ file, text }) =>
    [...text.matchAll(/icerikKod(?:: '|=")(\w+)['"]/g)].map(([, code = '']) => ({ file, code })),
  );
  assert.ok(named.length);
  const missing = named.filter(({ file, code }) => {
    // A portal's own page needs the code in that portal, and a shared screen in any.
    const folder = /(\w+)-portali/.exec(file)?.[1];
    return !Object.entries(kodlar).some(
      ([portal, ids]) => (!folder || folder === portal.toLowerCase()) && hasText(ids[code]),
    );
  });
  assert.deepEqual(missing, []);
});
