import { mkdirSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { GamePage, startBrowser } from '../../tools/page/gamePage';
import { inBrowser, Townsman } from '../Townsman';

let browser: Browser;
beforeAll(async () => {
  browser = await startBrowser();
});
afterAll(() => browser.close());

/** Returns the megabytes of pictures, sounds and tables loaded so far. */
const fetched = ({ page }: GamePage): Promise<number> =>
  page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return files.reduce((sum, { name, encodedBodySize }) => sum + (name.endsWith('.js') ? 0 : encodedBodySize), 0) / 1e6;
  });

it.concurrent.each([1, 2] as const)('in a browser, a newcomer of life %i comes to the third evening by taps alone', async (slot) => {
  const game = await GamePage.open(browser, inject('address'));
  await game.toTitle();
  mkdirSync('shots/days', { recursive: true });
  await game.hand.watch(false);
  await new Townsman(inBrowser(game)).liveThreeDays(slot, async (stage) => {
    await game.hand.watch(true);
    // A single picture that is needed too early makes the page load a whole sheet: two megabytes.
    if (stage === 'town') expect(await fetched(game)).toBeLessThan(4.6);
    await game.picture(`shots/days/${slot} ${stage}.png`);
    await game.hand.watch(false);
  });
  expect(game.errors).toEqual([]);
  await game.close();
});
