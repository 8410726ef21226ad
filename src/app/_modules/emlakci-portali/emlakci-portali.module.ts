import { NgModule } from '@angular/core';
import { YardimDataService } from '../../shared/yardim/yardim-data.service';
import { EmlakciPortaliRoutingModule } from './emlakci-portali-routing.module';

@NgModule({ imports: [EmlakciPortaliRoutingModule], providers: [YardimDataService] })
export class EmlakciPortaliModule {}
