import { NgModule } from '@angular/core';
import { VatandasPortaliRoutingModule } from './vatandas-portali-routing.module';

@NgModule({ imports: [VatandasPortaliRoutingModule] })
export class VatandasPortaliModule {}
