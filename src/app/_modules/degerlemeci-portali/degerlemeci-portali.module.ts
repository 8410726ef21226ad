import { NgModule } from '@angular/core';
import { DegerlemeciService } from '../../core/api/degerlemeci.service';
import { KurumService } from '../../core/api/kurum.service';
import { portalServices } from '../portal.services';
import { DegerlemeciPortaliRoutingModule } from './degerlemeci-portali-routing.module';

@NgModule({
  imports: [DegerlemeciPortaliRoutingModule],
  providers: [portalServices, DegerlemeciService, KurumService],
})
export class DegerlemeciPortaliModule {}
