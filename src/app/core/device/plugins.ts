// Only phones load this file.
export { FileOpener } from '@capacitor-community/file-opener';
export { App } from '@capacitor/app';
export { Browser } from '@capacitor/browser';
export { Directory, Filesystem } from '@capacitor/filesystem';
