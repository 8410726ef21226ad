import { NgModule } from '@angular/core';
import { SirketPortaliRoutingModule } from './sirket-portali-routing.module';

@NgModule({ imports: [SirketPortaliRoutingModule] })
export class SirketPortaliModule {}
