import { randomUUID } from 'node:crypto';
import type { OturumCifti } from '../src/app/core/api/records.ts';
import type { User } from './world/tables.ts';
import type { World } from './world/world.ts';

/** How long an access token is valid before the application has to renew it. */
const accessMinutes = 10;
const refreshHours = 24;

export interface Session {
  id: string;
  user: User;
  /** The company, agent or appraiser has confirmed its registry entry in this session. */
  registered: boolean;
}

interface Token {
  kind: 'access' | 'refresh';
  session: string;
  user: number;
  until: number;
}

/**
 * Tokens are unsigned and name their user, so they survive a restart of the server. That is safe
 * here: this server only listens on the machine itself, and everybody in its world is invented.
 */
export class Sessions {
  private readonly running = new Map<string, Session>();
  private readonly world: World;

  constructor(world: World) {
    this.world = world;
  }

  start(user: User, registered = false): OturumCifti {
    const id = randomUUID();
    this.running.set(id, { id, user, registered });
    return this.pair(id, user);
  }

  renew(refreshToken: string): OturumCifti | undefined {
    const token = readToken(refreshToken, 'refresh');
    const session = token && token.until > Date.now() ? this.sessionOf(token) : undefined;
    return session && this.pair(session.id, session.user);
  }

  /** The session of an access token; 'expired' when it has to be renewed. */
  of(accessToken: string): Session | 'expired' | undefined {
    const token = readToken(accessToken, 'access');
    if (!token) return undefined;
    return token.until > Date.now() ? this.sessionOf(token) : 'expired';
  }

  private pair(session: string, user: User): OturumCifti {
    const write = (kind: Token['kind'], minutes: number) => {
      const token: Token = { kind, session, user: user.id, until: Date.now() + minutes * 60_000 };
      return Buffer.from(JSON.stringify(token)).toString('base64url');
    };
    return {
      token: write('access', accessMinutes),
      refreshToken: write('refresh', refreshHours * 60),
    };
  }

  private sessionOf(token: Token): Session | undefined {
    const known = this.running.get(token.session);
    if (known) return known;
    const user = this.world.find('users', token.user);
    if (!user) return undefined;
    const session: Session = { id: token.session, user, registered: false };
    this.running.set(session.id, session);
    return session;
  }
}

function readToken(text: string, kind: Token['kind']): Token | undefined {
  try {
    const token = JSON.parse(Buffer.from(text, 'base64url').toString()) as Token;
    return token.kind === kind ? token : undefined;
  } catch {
    return undefined; // The text is not a token of this server.
  }
}
