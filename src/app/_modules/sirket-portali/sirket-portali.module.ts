import { NgModule } from '@angular/core';
import { portalServices } from '../portal.services';
import { SirketPortaliRoutingModule } from './sirket-portali-routing.module';

@NgModule({ imports: [SirketPortaliRoutingModule], providers: portalServices })
export class SirketPortaliModule {}
