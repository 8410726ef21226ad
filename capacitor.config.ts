/*
 * Gives Capacitor the app's id, name and built web folder.
 */
import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'app.morvela',
  appName: 'Morvela',
  webDir: 'dist/morvela/browser',
};

export default config;
