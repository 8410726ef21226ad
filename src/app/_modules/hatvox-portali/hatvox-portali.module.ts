import { NgModule } from '@angular/core';
import { VatandasPortaliModule } from '../vatandas-portali/vatandas-portali.module';
import { HatvoxPortaliRoutingModule } from './hatvox-portali-routing.module';

/** The agents' own pages come first: where both have one at the same address, theirs opens. */
@NgModule({ imports: [HatvoxPortaliRoutingModule, VatandasPortaliModule] })
export class HatvoxPortaliModule {}
