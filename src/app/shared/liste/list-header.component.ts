import { Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MatIconButton } from '@angular/material/button';
import { MatCheckbox, MatCheckboxChange } from '@angular/material/checkbox';
import { MatFormFieldModule } from '@angular/material/form-field';
import { MatIcon } from '@angular/material/icon';
import { MatInput } from '@angular/material/input';
import { MatSelectChange, MatSelectModule } from '@angular/material/select';
import { TranslatePipe } from '@ngx-translate/core';
import { ListeBaslikOnayKutusu, ListeSecimKutusu } from './descriptors';
import { LISTE } from './liste';

/** Above the rows: filters and tools, and the search. */
@Component({
  selector: 'app-list-header',
  imports: [
    MatCheckbox,
    MatFormFieldModule,
    MatIcon,
    MatIconButton,
    MatInput,
    MatSelectModule,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './list-header.component.html',
  styleUrl: './list-header.component.scss',
  host: { class: 'panel', '[class.both]': 'list.showHeaderBox() && list.showSearchBox()' },
})
export class ListHeaderComponent {
  protected readonly list = inject(LISTE);
  protected readonly selection = this.list.selection;

  protected changeAll(event: MatCheckboxChange): void {
    this.selection.isChecked.set(event.checked);
    this.selection.isIndeterminate.set(false);
    this.selection.selectAll(event.checked, event);
  }

  protected onLehtarTipiSelectChange(event: MatSelectChange): void {
    this.list.selectedType.set(event.value);
    this.list.paging().filterChanged = true;
    this.list.LehtarTipiSelectChangeEmitter.emit(event);
  }

  protected onSelectBoxSelectChange(event: MatSelectChange, box: ListeSecimKutusu): void {
    box.modelValue = event.value;
    this.list.paging().filterChanged = true;
    this.list.selectBoxSelectChangeEmitter.emit({ item: box, value: event.value as unknown });
  }

  protected onHeaderCheckBoxesChange(event: MatCheckboxChange, box: ListeBaslikOnayKutusu): void {
    box.modelValue = event.checked;
    this.list.paging().filterChanged = true;
    this.list.page = 1;
    this.list.headerCheckBoxChangeEmitter.emit({ item: box, value: event.checked, event });
  }
}
