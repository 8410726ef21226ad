import { Sessions } from './sessions.ts';
import { World } from './world/world.ts';

/** Everything one running server knows. Tests start a server, and so a state, of their own. */
export class State {
  readonly world = new World();
  readonly sessions = new Sessions(this.world);
  /** What phones would have got, newest last. */
  readonly sent: { to: string; text: string }[] = [];
  private readonly memories = new Map<() => unknown, unknown>();
  private readonly log?: (line: string) => void;

  constructor(log?: (line: string) => void) {
    this.log = log;
  }

  /** No phone will ring, so the message is printed. */
  sms(to: string, text: string): void {
    this.sent.push({ to, text });
    this.log?.(`SMS ${to}: ${text}`);
  }

  /** What one area remembers beside the tables: `state.memory(uploads)` is the same object at every call. */
  memory<T>(create: () => T): T {
    if (!this.memories.has(create)) this.memories.set(create, create());
    return this.memories.get(create) as T;
  }
}
