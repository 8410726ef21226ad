import { provideHttpClient, withInterceptors } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { MATERIAL_ANIMATIONS } from '@angular/material/core';
import { MatIconRegistry } from '@angular/material/icon';
import { FakeMatIconRegistry } from '@angular/material/icon/testing';
import { provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { apiInterceptor } from './app/core/api/api-interceptor';
import { formFieldDefaults } from './app/core/kit/form-field-defaults';
import { kitProviders } from './app/core/kit/kit.providers';

// The tests' DOM has no layout, and lacks this method.
Element.prototype.scrollIntoView = () => undefined;

/** Every test has the application's surroundings: only the server is played, and texts show as their keys. */
export default [
  provideHttpClient(withInterceptors([apiInterceptor])),
  provideHttpClientTesting(),
  provideRouter([]),
  provideTranslateService(),
  ...kitProviders,
  formFieldDefaults,
  { provide: MATERIAL_ANIMATIONS, useValue: { animationsDisabled: true } },
  { provide: MatIconRegistry, useClass: FakeMatIconRegistry },
];
