import { Pipe, PipeTransform } from '@angular/core';
import { textOf } from './cells';

const format = new Intl.DateTimeFormat('tr-TR', {
  day: '2-digit',
  month: '2-digit',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

/** A date with its time, as 05.03.2021 09:07. What can't be read as a date is shown as it stands. */
@Pipe({ name: 'listeTarih' })
export class ListeTarihPipe implements PipeTransform {
  transform(value: unknown): string {
    if (value === undefined || value === null) return '';
    const date = new Date(value as string | number | Date);
    return Number.isNaN(date.getTime()) ? textOf(value) : format.format(date);
  }
}
