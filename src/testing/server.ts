// Plays the server. An operation is named by the end of its address, in whole segments.
import { HttpRequest } from '@angular/common/http';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { watchMessages } from './messages';
import { settle } from './settle';

type Body = Record<string, unknown>;

/** The controller forgets what it has matched, so the requests that still wait are kept here. */
const matched = new WeakMap<HttpTestingController, TestRequest[]>();

function waiting(): TestRequest[] {
  const http = TestBed.inject(HttpTestingController);
  const all = [...(matched.get(http) ?? []), ...http.match(() => true)];
  const open = all.filter((one) => !one.cancelled);
  matched.set(http, open);
  return open;
}

const asks = ({ url }: HttpRequest<unknown>, operation: string) => url.endsWith(`/${operation}`);

/** The operations that wait for an answer. `expect(unanswered()).toEqual([])`: nothing was sent. */
export const unanswered = (): string[] =>
  waiting().map(({ request }) => request.url.slice(request.url.lastIndexOf('/') + 1));

/** Takes the one waiting request of an operation, to answer it later. Throws on none and on two. */
export function takeRequest(operation: string): TestRequest {
  watchMessages();
  const open = waiting();
  const found = open.filter(({ request }) => asks(request, operation));
  const [request] = found;
  if (!request || found.length > 1) {
    throw new Error(
      `Expected one request of ${operation}, found ${found.length}. Waiting: [${unanswered().join(', ')}]`,
    );
  }
  open.splice(open.indexOf(request), 1);
  return request;
}

async function end<Sent>(operation: string, how: (request: TestRequest) => void): Promise<Sent> {
  const taken = takeRequest(operation);
  // The body is copied as it travels, so that later changes to a sent record don't show in it.
  const sent = JSON.parse(JSON.stringify(taken.request.body)) as Sent;
  how(taken);
  await settle();
  return sent;
}

/** Answers the one waiting request of an operation, and returns the body that was sent. */
export const answer = <Sent = Body>(operation: string, reply: object | null = { success: true }) =>
  end<Sent>(operation, (request) => request.flush(reply));

/** The server says no, with or without a reason. */
export const refuse = <Sent = Body>(operation: string, message?: string) =>
  answer<Sent>(operation, { success: false, message });

/** The request fails with an error status; without one, the connection is lost. */
export const fail = <Sent = Body>(operation: string, status = 0) =>
  end<Sent>(operation, (request) =>
    status
      ? request.flush('', { status, statusText: 'Failed' })
      : request.error(new ProgressEvent('error')),
  );
