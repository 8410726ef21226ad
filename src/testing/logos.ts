/** Unit tests have no canvas. After this, every picture drawn for a document is "data:logo". */
export function fakeLogos(): void {
  const context = { fillRect: vi.fn(), drawImage: vi.fn() };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue('data:logo');
}
