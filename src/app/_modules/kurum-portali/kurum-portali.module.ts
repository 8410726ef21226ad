import { NgModule } from '@angular/core';
import { portalServices } from '../portal.services';
import { KurumPortaliRoutingModule } from './kurum-portali-routing.module';

@NgModule({ imports: [KurumPortaliRoutingModule], providers: portalServices })
export class KurumPortaliModule {}
