import { HttpInterceptorFn, provideHttpClient, withInterceptors } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { DestroyRef, inject, provideEnvironmentInitializer } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MATERIAL_ANIMATIONS } from '@angular/material/core';
import { MatIconRegistry } from '@angular/material/icon';
import { FakeMatIconRegistry } from '@angular/material/icon/testing';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { concatWith, defer, EMPTY, NEVER } from 'rxjs';
import { apiInterceptor } from './app/core/api/api-interceptor';
import { formFieldDefaults } from './app/core/kit/form-field-defaults';
import { kitProviders } from './app/core/kit/kit.providers';
import './app/core/text/compact-date';

// The tests' DOM has no layout, and lacks these methods.
Element.prototype.scrollIntoView = () => undefined;
document.elementsFromPoint = () => [];

// The DOM drives all its frames by one timer. A test that fakes and then drops the timers can take
// that one along, and no later test of the same worker would get a frame again.
globalThis.requestAnimationFrame = (draw) => window.setTimeout(() => draw(performance.now()), 16);
globalThis.cancelAnimationFrame = (frame) => window.clearTimeout(frame);

/**
 * Drops the requests that a test leaves unanswered, without telling their subscribers. They would
 * otherwise time out a minute later, in another test, and show a message in a destroyed application.
 */
const endWithTest: HttpInterceptorFn = (request, next) => {
  const test = inject(DestroyRef);
  return next(request).pipe(
    takeUntilDestroyed(test),
    concatWith(defer(() => (test.destroyed ? NEVER : EMPTY))),
  );
};

/** Every test has the application's surroundings: only the server is played, and texts show as their keys. */
export default [
  // The test files share a window, where a session that one of them began would go on.
  provideEnvironmentInitializer(() => {
    inject(DestroyRef).onDestroy(() => sessionStorage.clear());
  }),
  provideHttpClient(withInterceptors([endWithTest, apiInterceptor])),
  provideHttpClientTesting(),
  provideRouter([]),
  provideTranslateService(),
  ...kitProviders,
  formFieldDefaults,
  { provide: MATERIAL_ANIMATIONS, useValue: { animationsDisabled: true } },
  { provide: MatIconRegistry, useClass: FakeMatIconRegistry },
];
