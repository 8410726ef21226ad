import { Component, computed, input, output } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { MenuModel } from './menu.model';

/** An entry of the side menu. An open group also shows its child entries. */
@Component({
  selector: 'app-menu-item',
  imports: [MatIcon, TranslatePipe],
  templateUrl: './menu-item.component.html',
  styleUrl: './menu-item.component.scss',
})
export class MenuItemComponent {
  readonly item = input.required<MenuModel>();
  readonly level = input.required<number>();
  /** The entry of the current page. */
  readonly current = input<MenuModel>();
  readonly open = input.required<readonly MenuModel[]>();
  /** Emits when this entry or one of its children is pressed. */
  readonly toggled = output<MenuModel>();

  protected readonly children = computed(() => this.item().Childrens ?? []);
  protected readonly aktifMi = computed(() => this.item() === this.current());
  protected readonly seciliMi = computed(() => this.open().includes(this.item()));
}
