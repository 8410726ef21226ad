import { inject, Injectable, Injector } from '@angular/core';
import type { CapacitorGlobal } from '@capacitor/core';
import type { Directory, PermissionStatus } from '@capacitor/filesystem';
import { BehaviorSubject } from 'rxjs';
import { environment } from '../../../environments/environment';
import { dataURItoBlob, offerFile, readAsBase64 } from '../export/files';
import { MessageService } from '../messages/message.service';
import { SessionEnd } from '../session/session-end';

const plugins = () => import('./plugins');

const platforms: Record<string, string> = { android: 'Android', ios: 'iOS' };

/** The bridge to the phone. In a plain browser the same operations use the browser's own means. */
@Injectable({ providedIn: 'root' })
export class CihazService {
  /** Presses of the back button that count towards leaving the application. */
  backButtonCounter = 0;
  /** Says true whenever the application comes back to the foreground. */
  readonly resume = new BehaviorSubject<true | null>(null);

  private readonly messages = inject(MessageService);
  private readonly injector = inject(Injector);
  private readonly sessionEnd = inject(SessionEnd);

  constructor() {
    if (this.hasBridge) {
      void plugins().then(({ App }) => App.addListener('resume', () => this.onResume()));
    } else {
      document.addEventListener('visibilitychange', () => {
        if (!document.hidden) this.onResume();
      });
    }
  }

  get bridge(): CapacitorGlobal | undefined {
    const { Capacitor } = window as { Capacitor?: CapacitorGlobal };
    return Capacitor?.isNativePlatform() ? Capacitor : undefined;
  }

  get hasBridge(): boolean {
    return !!this.bridge;
  }

  onResume(): void {
    this.resume.next(true);
  }

  /** Whether this is the phone build, wherever it runs. */
  isMobile(): boolean {
    return environment.isMobile;
  }

  getPlatform(): Promise<string> {
    return Promise.resolve(platforms[this.bridge?.getPlatform() ?? ''] ?? 'desktop');
  }

  openLinkInBrowser(url: string): void {
    if (!/^https?:/i.test(url)) throw new Error(`Not an address of the web: ${url}`);
    const inBrowser = () => window.open(url, '_blank', 'noopener');
    if (this.hasBridge) {
      plugins()
        .then(({ Browser }) => Browser.open({ url, toolbarColor: '#f7f7f9' }))
        .catch(inBrowser);
    } else {
      inBrowser();
    }
  }

  /** Pages outside send users back by links of the application's own scheme, "morvela://" and a route. */
  followLinks(open: (route: string) => void): void {
    if (!this.hasBridge) return;
    void plugins().then(({ App, Browser }) =>
      App.addListener('appUrlOpen', ({ url }) => {
        const [scheme, route] = url.split('://');
        if (scheme !== 'morvela' || !route) return;
        // The plugin rejects when no browser is open, which is fine.
        Browser.close().catch(() => undefined);
        open(`/${route}`);
      }),
    );
  }

  /** The application's own folder, which needs no permission; other applications may open its files. */
  getStorageLocation(): `${Directory.External}` | '' {
    return this.hasBridge ? 'EXTERNAL' : '';
  }

  /** For folders that are shared with other applications. */
  async getPermissions() {
    const { Filesystem } = await plugins();
    return {
      check: () => Filesystem.checkPermissions(),
      request: () => Filesystem.requestPermissions(),
    };
  }

  async checkPermission(permission: keyof PermissionStatus): Promise<{ hasPermission: boolean }> {
    const states = await (await this.getPermissions()).check();
    return { hasPermission: states[permission] === 'granted' };
  }

  async requestPermission(permission: keyof PermissionStatus): Promise<true> {
    try {
      const states = await (await this.getPermissions()).request();
      if (states[permission] === 'granted') return true;
    } catch (error) {
      return failed(error);
    }
    return failed(permission);
  }

  /**
   * Gives the user a file, as a data address or as bytes: true once it is saved and open, else it
   * fails. When the session ends meanwhile, nothing more is saved, opened or heard of it.
   */
  async downloadFile(file: string | Blob, name: string): Promise<true> {
    if (this.hasBridge) return this.download(file, name);
    offerFile(toBlob(file), name);
    return true;
  }

  async download(file: string | Blob, name: string): Promise<true> {
    const isOver = this.sessionEnd.watch();
    try {
      const { Directory, Filesystem, FileOpener } = await plugins();
      const blob = toBlob(file);
      const data = await readAsBase64(blob);
      if (isOver()) return await silence;
      const { uri } = await Filesystem.writeFile({
        path: name.replace(/[/\\]/g, '-'),
        data,
        directory: Directory.External,
      });
      if (isOver()) return await silence;
      // Android finds no application for a type that is followed by a charset.
      const [contentType] = blob.type.split(';');
      await FileOpener.open({ filePath: uri, contentType });
      return true;
    } catch (error) {
      return isOver() ? silence : failed(error);
    }
  }

  /** Takes over the phone's back button, once for the whole application. */
  exitOnPressBackTwice(): void {
    if (!this.hasBridge) return;
    void Promise.all([plugins(), import('./back-button')]).then(([{ App }, { BackButton }]) => {
      const backButton = this.injector.get(BackButton);
      return App.addListener('backButton', ({ canGoBack }) => {
        if (!backButton.press(canGoBack) && this.isSecondPress()) void App.exitApp();
      });
    });
  }

  resetBackButtonCounterIfNotPressed(): ReturnType<typeof setTimeout> {
    return setTimeout(() => (this.backButtonCounter = 0), 2000);
  }

  private isSecondPress(): boolean {
    this.backButtonCounter++;
    if (this.backButtonCounter === 1) {
      this.messages.showInfo('Uygulamadan çıkmak için geri tuşuna tekrar basınız.');
      this.resetBackButtonCounterIfNotPressed();
      return false;
    }
    this.backButtonCounter = 0;
    return true;
  }
}

/** Never settles, so that callers neither report nor repeat what nobody waits for. */
const silence = new Promise<never>(() => undefined);

const toBlob = (file: string | Blob): Blob =>
  typeof file === 'string' ? dataURItoBlob(file) : file;

/** Callers only learn that it failed; the console says why. */
function failed(reason: unknown): never {
  console.warn('The device refused', reason);
  // eslint-disable-next-line @typescript-eslint/only-throw-error -- what callers expect
  throw false;
}
