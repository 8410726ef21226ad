import { openIfOutside, routeOf } from './menu-address';

describe('an address of the public menu', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  afterEach(() => open.mockClear());

  it.each([
    ['/sayfa/ucretler', '/sayfa/ucretler', null],
    ['sayfa/ucretler', '/sayfa/ucretler', null],
    ['/', '/', null],
    ['', '/', null],
    [null, '/', null],
    ['/belgeler/RAPOR.PDF', '/belgeler/RAPOR.PDF', null],
    ['http://10.0.0.1/x', '/http://10.0.0.1/x', null],
    ['www.example.org', '/', 'https://www.example.org/'],
    ['https://example.org/a?b=c.de#f', '/', 'https://example.org/a?b=c.de#f'],
    ['/belgeler/rapor.pdf', '/', `${location.origin}/belgeler/rapor.pdf`],
    ['javascript:alert(document.cookie)', '/', null],
    [' JavaScript:alert(document.cookie)', '/', null],
  ])('%s leads to %s and opens %s', (address, route, window) => {
    expect(routeOf(address)).toBe(route);
    openIfOutside(address);
    if (window) expect(open.mock.calls).toEqual([[window, '_blank', 'noopener']]);
    else expect(open).not.toHaveBeenCalled();
  });
});
