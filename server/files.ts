import type { Check } from './body.ts';
import { WrongBody } from './body.ts';
import type { User } from './world/tables.ts';

/** What users have sent, byte for byte. Each reaches his own files only, whatever their names. */
export class Files {
  private readonly kept = new Map<string, Buffer>();

  of(user: User, name: string): Buffer | undefined {
    return this.kept.get(keyOf(user, name));
  }

  keep(user: User, name: string, bytes: Buffer): void {
    this.kept.set(keyOf(user, name), bytes);
  }

  /**
   * Puts in a piece that begins at `offset`, and tells how many bytes there are now. One that leaves
   * a gap is passed over; one that comes twice changes nothing.
   */
  add(user: User, name: string, offset: number, bytes: Buffer): number {
    const before = this.of(user, name) ?? Buffer.alloc(0);
    if (offset > before.length) return before.length;
    this.keep(user, name, Buffer.concat([before.subarray(0, offset), bytes]));
    return offset + bytes.length;
  }

  remove(user: User, name: string): void {
    this.kept.delete(keyOf(user, name));
  }
}

/** For `state.memory(files)`. */
export const files = () => new Files();

const keyOf = (user: User, name: string): string => `${user.id}/${name}`;

/** Bytes travel as a list of numbers: of millions, so each is only looked at. */
export const bytes: Check<Buffer> = (value, where) => {
  if (
    !Array.isArray(value) ||
    !value.every((one) => Number.isInteger(one) && one >= 0 && one < 256)
  ) {
    throw new WrongBody(`${where}: list of bytes expected`);
  }
  return Buffer.from(value as number[]);
};
