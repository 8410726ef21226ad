import { Sessions } from './sessions.ts';
import { World } from './world/world.ts';

/** Holds all data of one running server. Each test starts its own server and so has its own state. */
export class State {
  readonly world = new World();
  readonly sessions = new Sessions(this.world);
  /**
   * Where the application opens in a browser, without a slash at the end. Links start with it, and
   * never with a request's headers: their sender could lead other people to any site.
   */
  address = '';
  /** The SMS messages sent so far, newest last. */
  readonly sent: { to: string; text: string }[] = [];
  private readonly memories = new Map<() => unknown, unknown>();
  private readonly log?: (line: string) => void;

  constructor(log?: (line: string) => void) {
    this.log = log;
  }

  /** Logs an SMS instead of sending it. Use `notify` when it should also appear in the inbox. */
  sms(to: string, text: string): void {
    this.sent.push({ to, text });
    this.log?.(`SMS ${to}: ${text}`);
  }

  /** Holds an area's own data. The same `create` function always gets the same object back. */
  memory<T>(create: () => T): T {
    if (!this.memories.has(create)) this.memories.set(create, create());
    return this.memories.get(create) as T;
  }
}
