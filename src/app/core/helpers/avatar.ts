import { upper } from '../text/turkish';

export interface AvatarOptions {
  backgroundIsDark?: boolean;
  textIsLight?: boolean;
  imageSize?: number;
}

/** A square picture of a name's initials, as a data address. */
export function createAvatar(
  name: string | null | undefined,
  { backgroundIsDark = false, textIsLight = false, imageSize = 36 }: AvatarOptions = {},
): string {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = imageSize;
  const context = canvas.getContext('2d');
  if (!context) return '';
  context.fillStyle = backgroundIsDark ? '#335CAD' : '#FFBA52';
  context.fillRect(0, 0, imageSize, imageSize);
  context.fillStyle = backgroundIsDark || textIsLight ? '#FFFFFF' : '#335CAD';
  context.font = `100 ${Math.round(imageSize / 2)}px "Segoe UI", "Public Sans", sans-serif`;
  context.textAlign = 'center';
  context.fillText(initials(name ?? ''), imageSize / 2, imageSize / 1.5);
  return canvas.toDataURL();
}

export function initials(name: string): string {
  const words = upper(name).split(' ');
  const first = words[0]?.charAt(0) ?? '';
  return words.length > 1 ? first + (words.at(-1)?.charAt(0) ?? '') : first || '?';
}
