import { afterNextRender, inject, Injector } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { injectCodeFetcher } from '../../../core/fetch-code';
import { ESTATE_TOOLS } from '../../../shared/liste/estate-tools';
import { receiveProject } from '../../../shared/liste/project-window';

/** In a window that a list opened for an architectural project, shows the viewer over the page. */
export function injectProjectLink({ needsValue = false } = {}): void {
  const number = inject(ActivatedRoute).snapshot.paramMap.get('MimariProjeGoruntule');
  const tools = inject(ESTATE_TOOLS, { optional: true });
  const injector = inject(Injector);
  const fetchCode = injectCodeFetcher();
  if (!tools || number === null || (needsValue && !number)) return;

  afterNextRender(() => {
    receiveProject(number);
    fetchCode(tools.documents, (service) => injector.get(service).openMimariProjeDialog?.());
  });
}
