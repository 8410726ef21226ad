import { readFileSync } from 'node:fs';
import { dayOf, isWeekend, midnight } from './calendar.ts';
import type { Person, Tables, User } from './tables.ts';

const data = new URL('../data/', import.meta.url);

/** Reads a file of data/ on every call, so that an edit shows at the next request. */
export const read = <T>(file: string, revive?: (key: string, value: unknown) => unknown): T =>
  JSON.parse(readFileSync(new URL(file, data), 'utf8'), revive) as T;

/**
 * The people and the land, in memory: every server has a world of its own, and what users do to it
 * lasts until the server ends. Rows are plain objects; change them in place.
 */
export class World {
  private readonly tables: Partial<Tables> = {};
  private readonly closed = read<{ herYil: string | null; tip: string }[]>('land/holidays.json')
    .filter((day) => day.tip === 'TumGun' && day.herYil)
    .map((day) => day.herYil);
  private lastId = 900_000_000;

  table<Name extends keyof Tables>(name: Name): Tables[Name] {
    return (this.tables[name] ??= read<Tables[Name]>(`land/${name}.json`, (_, value) =>
      typeof value === 'string' ? this.dated(value) : value,
    ));
  }

  /** Finds a row by id and throws if there is none. Use `find` for ids that come from a request. */
  row<Name extends TablesWithId>(name: Name, id: number): Tables[Name][number] {
    const found = this.find(name, id);
    if (!found) throw new Error(`No ${name} ${id}`);
    return found;
  }

  find<Name extends TablesWithId>(name: Name, id: unknown): Tables[Name][number] | undefined {
    return (this.table(name) as { id: number }[]).find((row) => row.id === Number(id)) as
      Tables[Name][number] | undefined;
  }

  newId(): number {
    return ++this.lastId;
  }

  personOf(tcKimlikNo: string): Person | undefined {
    return this.table('people').find((row) => row.tcKimlikNo === tcKimlikNo);
  }

  /** Finds a person's account in a portal, or their first account if no portal is given. */
  userOf(tcKimlikNo: string, portal?: string): User | undefined {
    const person = this.personOf(tcKimlikNo);
    return (
      person &&
      this.table('users').find(
        (row) => row.kisiId === person.id && (portal === undefined || row.portal === portal),
      )
    );
  }

  /** "@-12 14:30" is twelve days ago at half past two; a "w" moves on to a day on which offices are open. */
  private dated(text: string): string | Date {
    const match = /^@([+-]\d+)(w?)(?: (\d\d):(\d\d))?$/.exec(text);
    if (!match) return text;
    const [, days, working, hours = 0, minutes = 0] = match;
    const date = midnight(Number(days));
    date.setHours(Number(hours), Number(minutes));
    while (working && !this.isWorkingDay(date)) date.setDate(date.getDate() + 1);
    return date;
  }

  private isWorkingDay(date: Date): boolean {
    return !isWeekend(date) && !this.closed.includes(dayOf(date).slice(5));
  }
}

type TablesWithId = {
  [Name in keyof Tables]: Tables[Name][number] extends { id: number } ? Name : never;
}[keyof Tables];
