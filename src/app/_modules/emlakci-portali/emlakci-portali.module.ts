import { NgModule } from '@angular/core';
import { portalServices } from '../portal.services';
import { EmlakciPortaliRoutingModule } from './emlakci-portali-routing.module';

@NgModule({ imports: [EmlakciPortaliRoutingModule], providers: portalServices })
export class EmlakciPortaliModule {}
