import { NgModule } from '@angular/core';
import { KurumPortaliRoutingModule } from './kurum-portali-routing.module';

@NgModule({ imports: [KurumPortaliRoutingModule] })
export class KurumPortaliModule {}
