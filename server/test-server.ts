import assert from 'node:assert/strict';
import { after } from 'node:test';
import type { ApiCevabi } from '../src/app/core/api/records.ts';
import { stayInOneDay } from './one-day.ts';
import { start } from './server.ts';
import type { Portal } from './world/tables.ts';

/** Starts a server for a test file, or for a single test when it is called inside that test. */
export async function testServer() {
  await stayInOneDay(30_000);
  const server = await start();
  after(server.close);

  /**
   * Sends a request as the person with this identity number, or without a session for null. The
   * portal defaults to the person's first, and a bare operation name means /genel/api.
   */
  async function ask<T = ApiCevabi>(
    who: string | null,
    operation: string,
    body: object = {},
    portal?: Portal,
  ): Promise<T> {
    const user = who === null ? undefined : server.state.world.userOf(who, portal);
    assert.ok(user ?? who === null, `No ${portal ?? 'account'} ${who}`);
    const address = operation.startsWith('/') ? operation : `/genel/api/${operation}`;
    const response = await fetch(server.url + address, {
      method: 'POST',
      headers: user ? { 'x-access-token': server.state.sessions.start(user).token } : {},
      body: JSON.stringify(body),
    });
    const answer = await response.text();
    // A body that the operation doesn't know is refused with the reason.
    assert.equal(response.status, 200, `${operation}: status ${response.status}, ${answer}`);
    return JSON.parse(answer) as T;
  }
  return { ...server, ask };
}
