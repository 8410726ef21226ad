import type { Locator } from '@playwright/test';
import type { Visit } from './visit.ts';

/**
 * How long a quick tap stays on the glass, in milliseconds. Playwright's own tap lifts at once, which
 * would count the drawing of the pressed button as if it came after the finger was lifted.
 */
const fingerRests = 80;

interface Timing {
  /** The time ends once the text of this element has changed, or else with the next frame. */
  changes?: string;
  /** The time begins with this operation's answer, or else when the finger is lifted. */
  answerOf?: string;
}

/** Taps on a slowed processor, and returns the milliseconds until the result is drawn. */
export function timeTap(phone: Visit, target: Locator, timing: Timing = {}): Promise<number> {
  return slowed(phone, target, async (lift) => {
    const watch = await phone.page.evaluateHandle(watchNextTap, timing);
    await lift();
    return watch.evaluate(({ time }) => time);
  });
}

/** Taps on a slowed processor, and returns the milliseconds until the browser gets a file. */
export function timeDownload(phone: Visit, target: Locator): Promise<number> {
  return slowed(phone, target, async (lift) => {
    const start = performance.now();
    await Promise.all([phone.page.waitForEvent('download'), lift()]);
    return performance.now() - start;
  });
}

async function slowed(
  { page, devTools, settle }: Visit,
  target: Locator,
  time: (lift: () => Promise<unknown>) => Promise<number>,
): Promise<number> {
  await settle();
  await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // Earlier animations must end, and the application drops a tap that follows another too soon.
  await page.waitForTimeout(400);
  // The tap goes to a point, because a locator's own checks would run inside the measured time.
  const box = await target.boundingBox();
  if (!box) throw new Error(`${target.toString()} isn't shown.`);

  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const finger = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  await devTools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] });
  await page.waitForTimeout(fingerRests);
  const took = await time(() =>
    devTools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  );
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  return took;
}

/** Runs in the page, so it can't use anything else of this file. */
function watchNextTap({ changes, answerOf }: Timing): { time: Promise<number> } {
  const text = () => changes && document.querySelector(changes)?.textContent;
  const next = (type: string) =>
    new Promise<Event>((resolve) => addEventListener(type, resolve, { once: true, capture: true }));

  // A resize observer is called after the frame's scripts and layout, and a task after its paint.
  const laidOut = () =>
    new Promise<void>((resolve) => {
      const observer = new ResizeObserver(() => {
        observer.disconnect();
        resolve();
      });
      observer.observe(document.documentElement);
    });
  const painted = () =>
    scheduler.postTask(() => performance.now(), { priority: 'user-blocking' }) as Promise<number>;

  const measure = async () => {
    const before = text();
    performance.clearResourceTimings();
    const [lifted] = await Promise.all([next('pointerup'), next('click')]);
    let end: number;
    let changed: boolean;
    do {
      await laidOut();
      changed = !changes || text() !== before;
      end = await painted();
      if (end - lifted.timeStamp > 20_000) throw new Error(`The tap didn't change ${changes}.`);
    } while (!changed);
    if (!answerOf) return end - lifted.timeStamp;

    const answer = performance
      .getEntriesByType('resource')
      .find(({ name }) => name.endsWith(answerOf));
    if (!answer) throw new Error(`The tap didn't ask for ${answerOf}.`);
    return end - (answer.startTime + answer.duration);
  };
  return { time: measure() };
}
