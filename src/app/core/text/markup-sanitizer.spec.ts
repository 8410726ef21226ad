import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';

@Component({ template: '<p [innerHTML]="text"></p>' })
class WithMarkup {
  protected readonly text =
    '<b>Ada</b> <a href="#/giris" target="_blank">a</a><a href="intent:b">b</a><a class="loading-indicator">c</a>';
}

it('lets no text from the server cover the page or open another application', () => {
  const shown = TestBed.createComponent(WithMarkup);
  shown.detectChanges();
  const { firstElementChild } = shown.nativeElement as HTMLElement;
  expect(firstElementChild?.innerHTML).toBe(
    '<b>Ada</b> <a href="#/giris" target="_blank" rel="noopener">a</a><a>b</a><a>c</a>',
  );
});
