import { NgModule } from '@angular/core';
import { DegerlemeciPortaliRoutingModule } from './degerlemeci-portali-routing.module';

@NgModule({ imports: [DegerlemeciPortaliRoutingModule] })
export class DegerlemeciPortaliModule {}
