import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DefaultImageDirective } from './default-image.directive';

@Component({
  imports: [DefaultImageDirective],
  template: `<img [src]="address()" alt="" /><img src="fixed.png" alt="" />`,
})
class Host {
  readonly address = signal<string | null | undefined>(undefined);
}

it('shows a placeholder for a picture that is missing or fails, and tries the next one', async () => {
  const host = TestBed.createComponent(Host);
  const [image, fixed] = Array.from((host.nativeElement as HTMLElement).querySelectorAll('img'));
  const shown = async (address?: string | null) => {
    host.componentInstance.address.set(address);
    await host.whenStable();
    return image?.getAttribute('src');
  };
  const placeholder = './assets/img/no-image.jpg';

  expect(await shown()).toBe(placeholder);
  expect(await shown('')).toBe(placeholder);
  expect(await shown('a.png')).toBe('a.png');
  image?.dispatchEvent(new Event('error'));
  expect(await shown('a.png')).toBe(placeholder);
  expect(await shown('b.png')).toBe('b.png');
  expect(fixed?.getAttribute('src')).toBe('fixed.png');
});
