import { NgModule } from '@angular/core';
import { EmlakciPortaliRoutingModule } from './emlakci-portali-routing.module';

@NgModule({ imports: [EmlakciPortaliRoutingModule] })
export class EmlakciPortaliModule {}
