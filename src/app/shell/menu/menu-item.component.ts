import { Component, computed, input, output } from '@angular/core';
import { MatIcon } from '@angular/material/icon';
import { TranslatePipe } from '@ngx-translate/core';
import { DefaultImageDirective } from '../../shared/default-image.directive';
import { MenuModel } from './menu.model';

/** An entry of the side menu. An open group also shows its child entries. */
@Component({
  selector: 'app-menu-item',
  imports: [DefaultImageDirective, MatIcon, TranslatePipe],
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
  /** The pages inside a group have no icon. */
  protected readonly icon = computed(() =>
    this.level() === 1 || this.children().length ? this.item().ResimUrl : null,
  );

  /** The server gives either the name of one of our icons or the address of a picture. */
  protected isAddress(icon: string): boolean {
    return /[./]/.test(icon);
  }
}
