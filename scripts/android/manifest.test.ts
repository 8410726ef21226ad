/*
 * Runs the completion on a small template and checks the resulting text, then looks into the rules
 * file that the manifest points to.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { completeManifest } from './manifest.ts';

const template = `<manifest>
    <application
        android:allowBackup="true"
        android:label="Morvela">
        <activity android:name=".MainActivity">
        </activity>
    </application>
</manifest>`;

test('the Android package keeps its files out of backups and transfers, and opens its links', () => {
  const manifest = completeManifest(template);
  for (const part of [
    'android:allowBackup="false"',
    'android:fullBackupContent="false"',
    'android:dataExtractionRules="@xml/data_extraction_rules"',
    'android:scheme="morvela"',
    'android:label="Morvela"',
  ]) {
    // Splitting gives two pieces only when the part occurs exactly once, so a missing attribute
    // (one piece) fails as well as a doubled one (three).
    assert.equal(manifest.split(part).length, 2, part);
  }
  assert.doesNotMatch(manifest, /allowBackup="true"/);
  assert.equal(completeManifest(manifest), manifest);

  // Documents are saved in the external folder.
  const rules = readFileSync(new URL('res/xml/data_extraction_rules.xml', import.meta.url), 'utf8');
  // Without a match the result is undefined, which isn't 2 either.
  assert.equal(rules.match(/<exclude domain="external" path="." \/>/g)?.length, 2);
});
