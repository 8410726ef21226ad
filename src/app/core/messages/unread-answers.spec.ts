import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { config, of, throwError } from 'rxjs';
import { messages } from '../../../testing/messages';
import { settle } from '../../../testing/settle';
import { tellUnreadAnswers } from './unread-answers';

const answer = { success: true, data: {} as { ID: number }[] };
const { onUnhandledError } = config;
afterEach(() => {
  config.onUnhandledError = onUnhandledError;
});

it('tells of an answer that a screen can’t read, but not of a quiet request that failed', async () => {
  const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
  TestBed.runInInjectionContext(tellUnreadAnswers);
  throwError(() => new HttpErrorResponse({ status: 500 })).subscribe();
  await settle();
  expect(messages()).toEqual([]);

  of(answer).subscribe(({ data }) => data.map(({ ID }) => ID));
  await settle();
  expect(messages()).toEqual(['error: app_api_interceptor_ts_7']);
  expect(reported).toHaveBeenCalledTimes(2);
});
