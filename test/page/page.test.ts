import type { Browser } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject, it } from 'vitest';
import { GamePage, startBrowser } from '../../tools/page/gamePage';

let browser: Browser;
let game: GamePage | null = null;

beforeAll(async () => {
  browser = await startBrowser();
});
afterEach(async () => {
  await game?.close();
  game = null;
});
afterAll(() => browser.close());

const open = async (options?: Parameters<typeof GamePage.open>[2]): Promise<GamePage> => {
  game = await GamePage.open(browser, inject('address'), options);
  return game;
};

it.each([
  { window: 'the smallest design', viewport: { width: 1024, height: 576 } },
  { window: 'a long phone', viewport: { width: 932, height: 430 }, deviceScaleFactor: 2 },
  { window: 'a tablet, higher than the design', viewport: { width: 1024, height: 768 } },
])('comes up to the title in $window, and buttons answer the mouse', async ({ viewport, deviceScaleFactor = 1 }) => {
  const page = await open({ viewport, deviceScaleFactor });
  await page.toTitle();
  expect(await page.hand.dialogs()).toEqual(['vGameRoleSelectDialog']);
  await page.tap('vHubScene/buttonAge');
  expect(await page.hand.dialogs()).toContain('vAgeTipDialog');
  expect(page.errors).toEqual([]);
});

it('runs by itself for players', async () => {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(inject('address'));
  // Open dialogs are known to the console by their names.
  await page.waitForFunction(() => 'vGameRoleSelectDialog' in window, null, { timeout: 60_000 });
  await context.close();
});

it('says so when the browser can not draw', async () => {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await page.goto(inject('address'));
  await page.locator('.notice:not(.turn)').waitFor();
  expect(await page.locator('.notice:not(.turn)').innerText()).toContain('换一个浏览器');
  await context.close();
});

it('asks to turn a phone that is held upright', async () => {
  const page = await open({ viewport: { width: 430, height: 932 }, hasTouch: true, isMobile: true });
  expect(await page.page.locator('.turn').isVisible()).toBe(true);
});
