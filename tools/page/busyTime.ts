import type { Page } from 'playwright-core';

/** Answers how to ask for how many milliseconds the page has kept its core busy. Unlike a clock on the wall this does not count what else the machine has to do. */
export async function busyTime(page: Page): Promise<() => Promise<number>> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  return async () => 1000 * (await devtools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ThreadTime')!.value;
}
