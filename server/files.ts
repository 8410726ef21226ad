import type { User } from './world/tables.ts';

/** Holds uploaded files by user, so that nobody can read or replace another user's file. */
export class Files {
  private readonly kept = new Map<string, Buffer>();
  private readonly totals = new Map<string, number>();

  /** An empty file is no document, so it counts as never sent. */
  of(user: User, name: string): Buffer | undefined {
    const bytes = this.kept.get(keyOf(user, name));
    return bytes?.length ? bytes : undefined;
  }

  keep(user: User, name: string, bytes: Buffer): void {
    this.kept.set(keyOf(user, name), bytes);
  }

  /**
   * Writes a chunk at `offset` and returns the file's new length. A chunk that would leave a gap
   * is ignored, and a chunk that is sent twice is stored once.
   */
  add(user: User, name: string, offset: number, bytes: Buffer): number {
    const before = this.of(user, name) ?? Buffer.alloc(0);
    if (offset > before.length) return before.length;
    this.keep(user, name, Buffer.concat([before.subarray(0, offset), bytes]));
    return offset + bytes.length;
  }

  /** Notes the size of the file that is coming. Bytes kept for another size belong to another file. */
  expect(user: User, name: string, total: number): void {
    const earlier = this.totals.get(keyOf(user, name)) ?? total;
    if (earlier !== total || (this.of(user, name)?.length ?? 0) > total) this.remove(user, name);
    this.totals.set(keyOf(user, name), total);
  }

  remove(user: User, name: string): void {
    this.totals.delete(keyOf(user, name));
    this.kept.delete(keyOf(user, name));
  }
}

/** For `state.memory(files)`. */
export const files = () => new Files();

const keyOf = (user: User, name: string): string => `${user.id}/${name}`;
