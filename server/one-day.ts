import { setTimeout } from 'node:timers/promises';
import { midnight } from './world/calendar.ts';

/**
 * Sample data, server, page and test each read today's date at a moment of their own. So a test
 * that would start within `margin` milliseconds before the registry's midnight waits for the new day.
 */
export async function stayInOneDay(margin: number): Promise<void> {
  const left = midnight(1).getTime() - Date.now();
  if (left < margin) await setTimeout(left + 1000);
}
