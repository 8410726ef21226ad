interface AvatarOptions {
  backgroundIsDark?: boolean;
  textIsLight?: boolean;
  imageSize?: number;
}

/** The first letters of the first and the last name. */
export function initialsOf(name = ''): string {
  const parts = name.toUpperCase().split(' ');
  const first = parts[0]?.charAt(0) ?? '';
  return parts.length === 1 ? first || '?' : first + (parts.at(-1)?.charAt(0) ?? '');
}

/** A square with the initials, as the address of an image. */
export function initialsAvatar(name: string, options: AvatarOptions = {}): string {
  const { backgroundIsDark, textIsLight, imageSize: size = 36 } = options;
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = size;
  const context = canvas.getContext('2d');
  if (!context) return '';
  context.fillStyle = backgroundIsDark ? '#335CAD' : '#FFBA52';
  context.fillRect(0, 0, size, size);
  context.fillStyle = backgroundIsDark || textIsLight ? '#FFFFFF' : '#335CAD';
  context.font = `100 ${Math.round(size / 2)}px 'Segoe UI'`;
  context.textAlign = 'center';
  context.fillText(initialsOf(name), size / 2, size / 1.5);
  return canvas.toDataURL();
}
