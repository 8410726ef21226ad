import { inject, Signal, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { receiveProject } from '../../../shared/liste/project-window';
import { TasinmazService } from '../tasinmaz.service';

/**
 * For a page whose list offers projects. In a window that was opened for a project it opens the
 * viewer, and the signal is true until that closes. With `evenBlank` the address's parameter needs no value.
 */
export function injectProjectWindow({ evenBlank = false } = {}): Signal<boolean> {
  const number = inject(ActivatedRoute).snapshot.paramMap.get('MimariProjeGoruntule');
  const viewing = signal(evenBlank ? number !== null : !!number);
  if (viewing()) {
    receiveProject(number);
    inject(TasinmazService).openMimariProjeDialog(() => viewing.set(false));
  }
  return viewing.asReadonly();
}
