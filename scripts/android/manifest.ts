// Pages outside lead back into the application by links like morvela://vatandas-edevlet.
const links = `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="morvela" />
            </intent-filter>
        </activity>`;

// Saved title records must not get into a backup or onto another phone. Since Android 12,
// allowBackup stops only the backup, and the transfer to a new phone needs rules of its own.
const backup = {
  allowBackup: 'false',
  fullBackupContent: 'false',
  dataExtractionRules: '@xml/data_extraction_rules',
};

/** Adds to the template's manifest what the application needs. A manifest that has it stays the same. */
export function completeManifest(text: string): string {
  let manifest = text.includes('android:scheme="morvela"')
    ? text
    : text.replace(/\s*<\/activity>/, `\n${links}`);
  for (const [name, value] of Object.entries(backup)) {
    manifest = manifest
      .replace(new RegExp(`\\s+android:${name}="[^"]*"`), '')
      .replace('<application', `<application\n        android:${name}="${value}"`);
  }
  return manifest;
}
