import { TestBed } from '@angular/core/testing';
import { RaiseButtonBlueComponent } from './raise-buttons';

it('shows a picture in place of the icon, and emits once when it is pressed', async () => {
  const button = TestBed.createComponent(RaiseButtonBlueComponent);
  button.componentRef.setInput('buttonText', 'Giriş yap');
  button.componentRef.setInput('iconType', 'image');
  let presses = 0;
  button.componentInstance.ButtonClick.subscribe(() => presses++);
  await button.whenStable();
  const picture = (button.nativeElement as HTMLElement).querySelector('img');
  expect(picture?.src).toContain('no-image.jpg');
  picture?.click();
  expect(presses).toBe(1);
});
