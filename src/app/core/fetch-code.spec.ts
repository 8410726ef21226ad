import { TimeoutError } from 'rxjs';
import { inTime } from './fetch-code';

it('ends a fetch that stalls, and no slow one', async () => {
  vi.useFakeTimers();
  const slow = inTime(new Promise((done) => setTimeout(() => done('code'), 100_000)));
  const stalled = expect(inTime(new Promise(() => undefined))).rejects.toThrow(TimeoutError);
  await vi.advanceTimersByTimeAsync(120_000);
  expect(await slow).toBe('code');
  await stalled;
  vi.useRealTimers();
});
