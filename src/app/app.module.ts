import { LocationStrategy } from '@angular/common';
import {
  provideHttpClient,
  withInterceptors,
  withXhr,
  withXsrfConfiguration,
} from '@angular/common/http';
import {
  ApplicationRef,
  DoBootstrap,
  inject,
  NgModule,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
  provideEnvironmentInitializer,
} from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { BrowserModule } from '@angular/platform-browser';
import {
  NavigationError,
  provideRouter,
  Router,
  RouteReuseStrategy,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import {
  provideMissingTranslationHandler,
  provideTranslateLoader,
  provideTranslateService,
} from '@ngx-translate/core';
import { take } from 'rxjs';
import { AppRoutes } from './app.routes';
import { apiInterceptor } from './core/api/api-interceptor';
import { HistorySteps } from './core/device/history-steps';
import { connectionText } from './core/failure-text';
import { kitProviders } from './core/kit/kit.providers';
import { MessageService } from './core/messages/message.service';
import { tellUnreadAnswers } from './core/messages/unread-answers';
import { RebuildSameAddress } from './core/rebuild-same-address';
import { EssentialTexts } from './core/translation/essential-texts';
import { LanguagesService } from './core/translation/languages.service';
import { DictionaryLoader } from './core/translation/translator.service';
import { RootComponent } from './root.component';
import { ESTATE_TOOLS, EstateTools } from './shared/liste/estate-tools';

const estateTools: EstateTools = {
  documents: () => import('./screens/real-estate/tasinmaz.service').then((m) => m.TasinmazService),
  miniMap: () =>
    import('./screens/real-estate/map/mini-konum.component').then((m) => m.MiniKonumComponent),
};

/** Pages are fetched when they are first opened: without a connection the user stays where he is, and is told. */
const pageMissing = ({ error, url }: NavigationError): void => {
  console.warn('The page could not be opened', error);
  const router = inject(Router);
  const isFirst = !router.navigated;
  inject(MessageService).showError(connectionText(), isFirst);
  if (!isFirst) return;
  // behind the message there is nothing to return to, so the page is asked for again
  const read = inject(MatDialog).afterAllClosed.pipe(take(1));
  read.subscribe(() => void router.navigateByUrl(url));
};

@NgModule({
  imports: [BrowserModule],
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideRouter(
      AppRoutes,
      withRouterConfig({ onSameUrlNavigation: 'reload', resolveNavigationPromiseOnError: true }),
      withNavigationErrorHandler(pageMissing),
    ),
    { provide: LocationStrategy, useExisting: HistorySteps },
    { provide: RouteReuseStrategy, useClass: RebuildSameAddress },
    provideHttpClient(
      // reports the progress of uploads, which the other way doesn't
      withXhr(),
      withXsrfConfiguration({ cookieName: 'XSRF-TOKEN', headerName: 'X-XSRF-TOKEN' }),
      withInterceptors([apiInterceptor]),
    ),
    provideTranslateService({
      loader: provideTranslateLoader(DictionaryLoader),
      missingTranslationHandler: provideMissingTranslationHandler(EssentialTexts),
    }),
    ...kitProviders,
    { provide: ESTATE_TOOLS, useValue: estateTools },
    // The first screen waits for its texts. Until then the user sees the loading indicator of index.html.
    provideAppInitializer(() => inject(LanguagesService).start()),
    provideEnvironmentInitializer(tellUnreadAnswers),
  ],
})
export class AppModule implements DoBootstrap {
  ngDoBootstrap(application: ApplicationRef): void {
    application.bootstrap(RootComponent);
  }
}
