import { platformBrowser } from '@angular/platform-browser';
import { AppModule } from '../app/app.module';
import { environment } from '../environments/environment';

// One build for both modes: the address says which
environment.isMobile = !new URLSearchParams(location.search).has('web');

platformBrowser()
  .bootstrapModule(AppModule)
  .catch((error: unknown) => console.error(error));
