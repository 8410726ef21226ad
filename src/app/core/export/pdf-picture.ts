/**
 * Draws a picture for a PDF on white, and gives its data address. It is a JPEG, which the PDF builder
 * copies as it is. A canvas's PNG always has transparency, which the builder unpacks and packs again.
 */
export function pdfPicture(
  width: number,
  height: number,
  draw?: (context: CanvasRenderingContext2D) => void,
): string {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) throw new Error('Nothing can be drawn here');
  context.fillStyle = '#fff';
  context.fillRect(0, 0, width, height);
  draw?.(context);
  return canvas.toDataURL('image/jpeg', 0.9);
}
