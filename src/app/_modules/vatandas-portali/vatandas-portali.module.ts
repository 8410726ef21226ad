import { NgModule } from '@angular/core';
import { YardimDataService } from '../../shared/yardim/yardim-data.service';
import { VatandasPortaliRoutingModule } from './vatandas-portali-routing.module';

@NgModule({ imports: [VatandasPortaliRoutingModule], providers: [YardimDataService] })
export class VatandasPortaliModule {}
