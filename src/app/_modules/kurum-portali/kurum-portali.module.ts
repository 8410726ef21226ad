import { NgModule } from '@angular/core';
import { YardimDataService } from '../../shared/yardim/yardim-data.service';
import { KurumPortaliRoutingModule } from './kurum-portali-routing.module';

@NgModule({ imports: [KurumPortaliRoutingModule], providers: [YardimDataService] })
export class KurumPortaliModule {}
