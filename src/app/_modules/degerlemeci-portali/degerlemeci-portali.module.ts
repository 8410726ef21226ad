import { NgModule } from '@angular/core';
import { portalServices } from '../portal.services';
import { DegerlemeciPortaliRoutingModule } from './degerlemeci-portali-routing.module';

@NgModule({ imports: [DegerlemeciPortaliRoutingModule], providers: portalServices })
export class DegerlemeciPortaliModule {}
