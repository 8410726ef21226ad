import { settings } from './settings';

export const environmentFor = (isMobile: boolean) => ({
  isMobile,
  apihost: settings.apihost,
  FileUpload_URL: `${settings.apihost}/upload/file/`,
  /** Whether a language can be chosen; the signed-in layout learns it from the server. */
  lang: false,
});
