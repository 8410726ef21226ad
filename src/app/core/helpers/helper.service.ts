import { Injectable } from '@angular/core';
import { dataURItoBlob, offerDownload } from '../export/files';
import { isIdentityNumber } from '../identity-number';
import { isTaxNumber } from '../tax-number';
import '../text/compact-date';
import { escaped } from '../text/escaped';
import { plainText } from '../text/markup';
import { lower, upper } from '../text/turkish';
import { createAvatar } from './avatar';
import { UtilityFunctions } from './utility-functions';

const paymentStates: Record<number, string> = {
  1: 'Süresi Dolmuş Ödeme',
  2: 'Ödenmiş',
  3: 'Ödeme Yapılmamış',
};

const applicationStates: Record<number, string> = {
  10: 'Başvuru Alındı',
  11: 'İşlem Devam Ediyor',
  30: 'Başvuru İptal Edildi',
  32: 'İşlem Tamalandı',
  33: 'İşlem İptel Edildi',
};

/** Small helpers for texts, storage and the browser. */
@Injectable({ providedIn: 'root' })
export class HelperService {
  readonly mernisValidator = isIdentityNumber;
  readonly taxNumberValidator = isTaxNumber;
  readonly miniGuid = UtilityFunctions.miniGuid;
  readonly guid = UtilityFunctions.guid;
  readonly createAvatar = createAvatar;
  readonly downloadFile = offerDownload;
  readonly dataURItoBlob = dataURItoBlob;
  readonly urlEncode = encodeURI;
  readonly urlDecode = decodeURI;
  readonly htmlDecode = plainText;

  htmlEncode(text: string): string {
    return escaped(text).replace(/\r\n?|\n/g, '<br>');
  }

  clearHtmlTags(markup: string | null | undefined): string {
    return plainText(markup ?? '');
  }

  base64Encode(text: string | null | undefined): string | null {
    return text ? btoa(encodeURI(text)) : null;
  }

  base64Decode(text: string | null | undefined): string | null {
    return text ? decodeURI(atob(text)) : null;
  }

  sessionGet(key: string): string | null {
    return this.base64Decode(sessionStorage.getItem(key));
  }

  sessionSet(key: string, value: string): void {
    sessionStorage.setItem(key, this.base64Encode(value) ?? '');
  }

  sessionDel(key: string): void {
    sessionStorage.removeItem(key);
  }

  localGet(key: string): string | null {
    return this.base64Decode(localStorage.getItem(key));
  }

  localSet(key: string, value: string): void {
    localStorage.setItem(key, this.base64Encode(value) ?? '');
  }

  localDel(key: string): void {
    localStorage.removeItem(key);
  }

  createCookieWithPath(
    name: string,
    value: string,
    seconds: number | null | undefined,
    path: string,
  ): void {
    const end = seconds == null ? '' : new Date(Date.now() + seconds * 1000).toUTCString();
    const expires = end && `; expires=${end}`;
    document.cookie = `${name}=${this.base64Encode(value) ?? ''}${expires}; path=${path}`;
  }

  removeCookieWithPath(name: string, path: string): void {
    this.createCookieWithPath(name, '', -1, path);
  }

  cookieGet(name: string): string | null {
    const start = `${name}=`;
    const cookie = document.cookie.split('; ').find((one) => one.startsWith(start));
    return this.base64Decode(cookie?.slice(start.length));
  }

  cookieSet(name: string, value: string, seconds?: number): void {
    this.createCookieWithPath(name, value, seconds, '/');
  }

  cookieDel(name: string): void {
    this.cookieSet(name, '', -1);
  }

  isMobile(): boolean {
    return /android|webos|iphone|ipad|ipod|blackberry/i.test(navigator.userAgent);
  }

  isMobileTablet(): boolean {
    return /android|blackberry|iemobile|ip(?:hone|ad|od)|kindle|opera mini|palm|playbook|silk|symbian|windows ce/i.test(
      navigator.userAgent,
    );
  }

  /** Whether there is a web address somewhere in the text. */
  isUrl(text: string): boolean {
    return /[-\w@:%.+~#=]{2,256}\.[a-z]{2,6}\b/.test(text);
  }

  getTime(): number {
    return Date.now();
  }

  getTimeFromDate(date: Date): number {
    return date.getTime();
  }

  /** Cuts long texts; the suffix follows short ones too. */
  left(text: string | null | undefined, suffix: string): string | null | undefined {
    return text ? text.slice(0, 64) + suffix : text;
  }

  /** The identifiers from a top node down to the one that is looked for. */
  findPathRecursive<Id>(
    nodes: readonly object[] | null | undefined,
    children: string,
    identifier: string,
    wanted: Id,
  ): Id[] | undefined {
    for (const node of (nodes ?? []) as readonly Record<string, unknown>[]) {
      const id = node[identifier] as Id;
      if (id === wanted) return [id];
      const below = node[children] as readonly object[] | undefined;
      const path = this.findPathRecursive(below, children, identifier, wanted);
      if (path) return [id, ...path];
    }
    return undefined;
  }

  /** AYŞE'NİN becomes Ayşe'nin; what stands before the first letter of a word stays. */
  toTitleCase(text: string): string {
    return text.replace(/\p{L}\S*/gu, (word) => upper(word.charAt(0)) + lower(word.slice(1)));
  }

  getOdemeDurumu(code: number): string {
    return paymentStates[code] ?? '';
  }

  getDurumFromKod(code: number): string {
    return applicationStates[code] ?? '';
  }

  /** " 0(555) 111-2233"; null for anything but eleven digits. */
  formatPhoneNumber(phone: string): string | null {
    const parts = /^(\d)(\d{3})(\d{3})(\d{4})$/.exec(phone.replace(/\D/g, ''));
    return parts && ` ${parts[1]}(${parts[2]}) ${parts[3]}-${parts[4]}`;
  }
}
