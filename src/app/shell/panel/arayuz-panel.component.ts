import { Component } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { MatToolbar } from '@angular/material/toolbar';
import { RouterOutlet } from '@angular/router';
import { UserMenuComponent } from './user-menu.component';

/** Around every page of the portals. */
@Component({
  selector: 'app-layout-panel',
  imports: [MatIcon, MatToolbar, RouterOutlet, UserMenuComponent],
  template: `
    <mat-toolbar>
      <mat-icon svgIcon="main_logo" class="logo" />
      <app-user-menu [started]="true" />
    </mat-toolbar>
    <main><router-outlet /></main>
  `,
  styles: `
    .logo {
      width: 119px;
      height: 24px;
      margin-right: auto;
    }
  `,
})
export class ArayuzPanelComponent {}
