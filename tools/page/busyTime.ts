import type { Page } from 'playwright-core';

/**
 * Returns a function that tells for how many milliseconds the page has kept its core busy. Unlike a clock on the wall this doesn't count other work
 * of the machine.
 */
export async function busyTime(page: Page): Promise<() => Promise<number>> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  return async () => 1000 * (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ThreadTime')!.value;
}
