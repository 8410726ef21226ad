import {
  AfterViewInit,
  Component,
  inputBinding,
  outputBinding,
  reflectComponentType,
  signal,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { of } from 'rxjs';
import { ListeComponent } from '../app/shared/liste/liste.component';
import { injectPages, Paging } from '../app/shared/liste/paging';
import { baslikKutulari, columns, rowButtons, secimKutulari } from './descriptors';
import { find } from './records';

const { inputs = [], outputs = [] } = reflectComponentType(ListeComponent) ?? {};
const isSwitch = (name: string) => /^(show(?!DownloadIconToolTip)|check|sAll)/.test(name);
// read before the router tidies up the address
const chosen = new URLSearchParams(location.search);

/** The shared list with some thousand records. Its switches stand in the address: ?web&showCheckboxes=true */
@Component({
  selector: 'app-tryout',
  host: { class: 'page' },
  templateUrl: './tryout.component.html',
  styleUrl: './tryout.component.scss',
})
export class TryoutComponent implements AfterViewInit {
  private readonly place = viewChild.required('place', { read: ViewContainerRef });

  protected readonly chosen = chosen;
  /** `web`: as in ordinary browsers; `local`: all rows at once, so that the list pages them itself. */
  protected readonly modes = ['web', 'local', 'filters'];
  protected readonly switches = inputs.map((one) => one.templateName).filter(isSwitch);
  /** The last event of the list. */
  protected readonly said = signal('');

  private readonly paging = new Paging();
  private readonly rows = injectPages(this.paging, () => {
    const { page, pageSize, searchText } = this.paging;
    const found = find(searchText());
    const end = page() * pageSize();
    const rows = chosen.has('local') ? found : found.slice(end - pageSize(), end);
    return of({ rows, totalCount: found.length });
  });

  ngAfterViewInit(): void {
    const filters = chosen.has('filters');
    const given = {
      paging: () => this.paging,
      dataSource: this.rows,
      columns: () => columns,
      rowButtons: () => rowButtons,
      activeColumn: () => 'kapali',
      lehtarTypes: () => secimKutulari[0]?.items,
      selectBoxes: () => (filters ? secimKutulari : undefined),
      headerCheckBoxes: () => (filters ? baslikKutulari : undefined),
    };
    this.place().createComponent(ListeComponent, {
      bindings: [
        ...Object.entries(given).map(([name, value]) => inputBinding(name, value)),
        ...this.switches
          .filter((name) => chosen.get(name))
          .map((name) => inputBinding(name, () => chosen.get(name) === 'true')),
        ...outputs.map(({ templateName }) =>
          outputBinding(templateName, (value) => this.tell(templateName, value)),
        ),
      ],
    });
  }

  private tell(event: string, value: unknown): void {
    // the change events of the kit hold their controls, which hold everything else
    const plain = JSON.stringify(value, (key, part: unknown) =>
      ['event', 'source'].includes(key) ? undefined : part,
    );
    this.said.set(`${event} ${plain.slice(0, 200)}`);
  }
}
