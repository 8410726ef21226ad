import { NgModule } from '@angular/core';
import { YardimDataService } from '../../shared/yardim/yardim-data.service';
import { DegerlemeciPortaliRoutingModule } from './degerlemeci-portali-routing.module';

@NgModule({ imports: [DegerlemeciPortaliRoutingModule], providers: [YardimDataService] })
export class DegerlemeciPortaliModule {}
