import { randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';
import { passwordFaults, shortestPassword } from '../src/app/core/password-rule.ts';
import type { State } from './state.ts';

interface Stored {
  salt: string;
  hash: Buffer;
}

/** "Morvela1", the password of everybody who hasn't chosen another one. */
const prepared: Stored = {
  salt: 'morvela',
  hash: Buffer.from('bc2b64b696c826cc5a4d11005d46dfa78bd44ffc8adbeac3b0f1a2508eb812ea', 'hex'),
};

/** Each account has one password, and only its hash is stored. */
class Passwords {
  private readonly chosen = new Map<number, Stored>();

  fits(userId: number, password: string): boolean {
    const { salt, hash } = this.chosen.get(userId) ?? prepared;
    return timingSafeEqual(hashOf(password, salt), hash);
  }

  change(userId: number, password: string): void {
    const salt = randomBytes(16).toString('hex');
    this.chosen.set(userId, { salt, hash: hashOf(password, salt) });
  }

  /** Lets somebody sign in to a new account with the password of an old one. */
  copy(fromUserId: number, toUserId: number): void {
    this.chosen.set(toUserId, this.chosen.get(fromUserId) ?? prepared);
  }
}

const create = () => new Passwords();
export const passwords = (state: State): Passwords => state.memory(create);

export const isGoodPassword = (text: string): boolean =>
  text.length >= shortestPassword && passwordFaults(text) === null;

/** Makes a password without look-alike characters, because the user types it from an SMS. */
export function newPassword(): string {
  const signs = 'abcdefghkmnprstuvyz23456789';
  const text = Array.from({ length: 8 }, () => signs[randomInt(signs.length)]).join('');
  return isGoodPassword(text) ? text : newPassword();
}

const hashOf = (password: string, salt: string): Buffer => scryptSync(password, salt, 32);
