import { NgModule } from '@angular/core';
import { YardimDataService } from '../../shared/yardim/yardim-data.service';
import { SirketPortaliRoutingModule } from './sirket-portali-routing.module';

@NgModule({ imports: [SirketPortaliRoutingModule], providers: [YardimDataService] })
export class SirketPortaliModule {}
