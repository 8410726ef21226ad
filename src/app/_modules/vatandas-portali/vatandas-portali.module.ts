import { NgModule } from '@angular/core';
import { portalServices } from '../portal.services';
import { VatandasPortaliRoutingModule } from './vatandas-portali-routing.module';

@NgModule({ imports: [VatandasPortaliRoutingModule], providers: portalServices })
export class VatandasPortaliModule {}
