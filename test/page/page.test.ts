/*
 * Loads the game in a real browser and checks what depends on one: drawing, touches and keys,
 * caching, late or lost files, blocked storage and two windows at once. The first tests get their
 * page from open, which keeps one page per kind of device in a map, and they move the game's clock
 * through page.hand. The later ones make a browser context of their own, so that blocked storage
 * or a damaged save can't reach a shared page; several drive it through PlayersWindow, where time
 * runs by itself. One browser serves them all, and a failed test empties the map.
 */
import type { Browser, BrowserContext, BrowserContextOptions, Page, Request } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject, it } from 'vitest';
import { threeYuanTalk } from '#content/tables/story/reminders.story';
import type { mgrStory } from '@/game/story/mgrStory';
import type { StoryRow } from '@/game/story/rows';
import { COARSE, GamePage, SCREEN, startBrowser } from '../../tools/page/gamePage';
import { inBrowser, Townsman } from '../Townsman';

interface Town {
  gameController: { role: { x: number } };
}

let browser: Browser;
/** Open pages by kind of device. Tests for the same kind share a page, because a browser that has loaded the game before is twice as fast. */
const devices = new Map<string, GamePage>();

beforeAll(async () => {
  browser = await startBrowser();
});
afterEach(async ({ task }) => {
  // After a failed test the pages are closed, so that they can't disturb the next test.
  if (task.result?.state !== 'fail') return;
  for (const page of devices.values()) await page.close();
  // Without this, open would find the closed pages under their keys and try to visit the game in
  // them.
  devices.clear();
});
afterAll(() => browser.close());

/** Opens the page on a device of this kind, without a saved game. */
async function open({ viewport = SCREEN, ...device }: BrowserContextOptions = { ...COARSE, hasTouch: true }): Promise<GamePage> {
  // The viewport stays out of the key because an open page can change its size, while touch and
  // scale are fixed when its context is made. So 1024 × 576 and 1024 × 768, both with scale 1,
  // share the key {"deviceScaleFactor":1}, and the long phone with scale 2 gets a page of its own.
  const kind = JSON.stringify(device);
  const known = devices.get(kind);
  if (known) {
    await known.forget();
    await known.page.setViewportSize(viewport!);
    await known.visit(inject('address'));
    return known;
  }
  const page = await GamePage.open(browser, inject('address'), { viewport, ...device });
  devices.set(kind, page);
  return page;
}

it.each([
  { window: 'the smallest design', viewport: { width: 1024, height: 576 } },
  { window: 'a long phone', viewport: { width: 932, height: 430 }, deviceScaleFactor: 2 },
  { window: 'a tablet, higher than the design', viewport: { width: 1024, height: 768 } },
])('the title appears in $window, and its buttons take mouse clicks', async ({ viewport, deviceScaleFactor = 1 }) => {
  // An argument replaces the whole default device, so these pages are asked for without COARSE and
  // without touch.
  const page = await open({ viewport, deviceScaleFactor });
  await page.toTitle();
  expect(await page.hand.dialogs()).toEqual(['vGameRoleSelectDialog']);
  await page.tap('vHubScene/buttonAge');
  expect(await page.hand.dialogs()).toContain('vAgeTipDialog');
  expect(page.errors).toEqual([]);
  // The game's clock stands still here. The picture must still be drawn after a change of the window: a black one would be much smaller than 30 KB.
  const width = viewport.width + 100;
  await page.page.setViewportSize({ ...viewport, width });
  // The canvas follows the window a little later, for instance from 1024 to 1124. A picture taken
  // before that would still show the old size and prove nothing.
  await page.page.waitForFunction((wanted) => document.querySelector('canvas')?.clientWidth === wanted, width);
  expect((await page.picture()).length).toBeGreaterThan(30_000);
});

it('a second visit asks once for each cached file whether it is still the newest', async () => {
  const page = await open();
  await page.toTitle();
  const asked: Request[] = [];
  page.page.on('request', (request) => /\.(json|bin|webp)$/.test(request.url()) && asked.push(request));
  await page.visit(inject('address'));
  await page.toTitle();
  const urls = asked.map((request) => request.url());
  // A browser adds this header itself when a page fetches with the cache mode no-cache. A request
  // without it may be answered from the cache without asking the server, and counts as trusted
  // here.
  const trusted = await Promise.all(asked.map(async (request) => (await request.allHeaders())['cache-control'] === undefined));
  // As many different addresses as requests means that no file was asked for twice. The first
  // field keeps an empty list from passing, and the last one names the files at fault instead of
  // only counting them.
  expect({ manyFiles: urls.length > 5, different: new Set(urls).size, trusted: urls.filter((_, i) => trusted[i]) }).toEqual({
    manyFiles: true,
    different: urls.length,
    trusted: [],
  });
});

it('buttons take touches, and keys move the player through the town', async () => {
  const page = await open();
  await page.toTitle();
  const { x, y } = await page.hand.place('vHubScene/buttonAge');
  // Sends a real touch, which Playwright allows only in a context with hasTouch; the default
  // device of open has it.
  await page.page.touchscreen.tap(x, y);
  expect(await page.hand.dialogs()).toContain('vAgeTipDialog');
  await page.hand.scene('town');
  await page.hand.settle();
  const place = () => page.page.evaluate(() => (Reflect.get(window, 'mgrDirector') as { getCurScene(): Town }).getCurScene().gameController.role.x);
  const before = await place();
  // Keys that are part of typing Chinese don't move the player.
  await page.page.evaluate(() => {
    // Browsers mark a key with isComposing while a word is being put together, or report it as
    // Process when the input method has taken it. Each sign comes in an event of its own, so that
    // the game has to heed both. The first event carries a key that otherwise moves the player.
    for (const writes of [{ key: 'd', isComposing: true }, { key: 'Process' }]) window.dispatchEvent(new KeyboardEvent('keydown', writes));
  });
  await page.hand.step(0.5);
  expect(await place()).toBe(before);
  await page.page.keyboard.down('d');
  await page.hand.step(1);
  await page.page.keyboard.up('d');
  expect((await place()) - before).toBeGreaterThan(50);
  expect(page.errors).toEqual([]);
});

it.each([1, 2] as const)(
  'life %i begins before the files of later days have come, and fetches files again that were lost on their way',
  async (slot) => {
    const page = await open();
    const lost = new Set<string>();
    // Loses each script once: the first request for an address is noted and aborted, and the next
    // one passes. This concerns only scripts asked for from here on, since open has loaded the
    // page already.
    await page.page.route('**/assets/*.js', (route) => {
      const url = route.request().url();
      if (lost.has(url)) return route.continue();
      lost.add(url);
      return route.abort();
    });
    // The function given to a Promise runs at once, so come is the real release before the route
    // below can wait for it. Until it is called, requests for later.bin hang.
    let come = () => {};
    const line = new Promise<void>((free) => {
      come = free;
    });
    await page.page.route('**/cfg/later.bin*', async (route) => {
      await line;
      await route.continue();
    });
    await page.toTitle();
    await page.hand.watch(false);
    await new Townsman(inBrowser(page)).arrive(slot);
    for (const key of ['d', 'w', 'a', 's']) {
      await page.page.keyboard.down(key);
      await page.hand.live({ seconds: 5 });
      await page.page.keyboard.up(key);
    }
    await page.hand.watch(true);
    await page.tap('vHud/buttonBag');
    const [{ id, talker, conversation = '' }] = threeYuanTalk as [StoryRow];
    await page.page.evaluate((story) => (Reflect.get(window, 'mgrStory') as typeof mgrStory).playStory(story), id);
    await page.hand.live({ seconds: 2 });
    const seen = async () => [await page.hand.shows('vBagDialog/buttonClose'), (await page.hand.texts()).includes(talker!)];
    // Both dialogs already count as open, but neither shows its content while later.bin is held
    // back. The same two answers have to turn true after come().
    expect([await page.hand.dialogs(), await seen()]).toEqual([
      ['vBagDialog', 'vStoryDialog'],
      [false, false],
    ]);
    come();
    await page.hand.settle();
    await page.hand.live({ seconds: 5 });
    expect([await seen(), (await page.hand.texts()).join()]).toEqual([[true, true], expect.stringContaining(conversation)]);
    // The browser's console would name every file that the game needed too early.
    expect(page.errors).toEqual([]);
    // When a newer version has been published, the files of this version are gone.
    await page.page.route('**/assets/*.js', (route) => route.fulfill({ status: 404 }));
    // Playwright asks the route that was added last first, so the 404 wins over the route above
    // for the same scripts. It is met only if this dialog needs a script that hasn't been loaded
    // yet.
    await page.page.evaluate(() => Reflect.get(window, 'mgrDirector').openDialog('vMoveBrickStartDialog'));
    await page.page.locator('.notice:not(.turn)').getByText('重新进城').waitFor();
  },
);

it('rare characters from players load the font that has them', async () => {
  const page = await open();
  await page.toTitle();
  const isThere = () =>
    page.page.evaluate(() => [...document.fonts].some(({ family, status }) => family.includes('Noto Sans SC Variable') && status === 'loaded'));
  expect(await isThere()).toBe(false);
  await page.hand.open('vMsgTip', { text: '龘先生来信了' });
  expect([await isThere(), await page.hand.faults()]).toEqual([true, []]);
});

it.each([
  {
    keeps: 'nothing more',
    // Both versions of refuse run in the page before the game's own scripts. They are sent there
    // as text, so they can't use variables of this module.
    refuse: () => {
      Storage.prototype.setItem = () => {
        throw new DOMException('full', 'QuotaExceededError');
      };
    },
  },
  {
    keeps: 'nothing for anybody',
    refuse: () => {
      for (const place of ['localStorage', 'indexedDB'])
        Object.defineProperty(window, place, {
          // Here merely reading window.localStorage or window.indexedDB throws, before a method
          // can be called on it.
          get: () => {
            throw new DOMException('denied', 'SecurityError');
          },
        });
    },
  },
])('the game starts for players whose browser keeps $keeps', async ({ refuse }) => {
  const context = await browser.newContext(COARSE);
  const page = await context.newPage();
  await page.addInitScript(refuse);
  await page.goto(inject('address'));
  // An open dialog is a global variable of the page.
  await page.waitForFunction(() => 'vGameRoleSelectDialog' in window, null, { timeout: 60_000 });
  await context.close();
});

/** A window as players have it: time passes by itself, and features load while the title screen is shown. In other tests a script moves the clock. */
class PlayersWindow {
  readonly errors: string[] = [];
  /**
   * The listeners are attached before open visits the address, so errors during loading are caught
   * as well. Create windows through open, because a constructor can't wait for the visit.
   */
  private constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    // The game reports its own errors in the console.
    page.on('console', (message) => message.type() === 'error' && this.errors.push(message.text()));
  }
  static async open(context: BrowserContext): Promise<PlayersWindow> {
    const window = new PlayersWindow(await context.newPage());
    await window.page.goto(inject('address'));
    return window;
  }

  /** Waits until a dialog is open. An open dialog is a global variable of the page. */
  async shows(dialog: string): Promise<void> {
    // Taps have no effect while the opening animation runs.
    const isOpen = (name: string) => Reflect.get(window, name)?.bOpenCompleted && Reflect.get(window, 'mgrDirector').getRoot().children.length === 0;
    await this.page.waitForFunction(isOpen, dialog, { timeout: 60_000 });
  }
  /** Taps a button until its dialog closes. The first taps may come too early, during the opening animation. */
  async answer(dialog: string, button: string): Promise<void> {
    await this.shows(dialog);
    // The handle holds on to this very dialog. Its name may vanish from window after closing, or
    // stand for a newer dialog.
    const open = await this.page.evaluateHandle((name) => Reflect.get(window, name), dialog);
    while (await open.evaluate(({ isValid, bClosing }) => isValid && !bClosing)) {
      const { x, y, width, height } = await open.evaluate((view, field) => view[field].node.worldBounds, button);
      // The game counts y from the bottom and the mouse from the top: in a window 600 high, a
      // button with y 100 and height 40 is clicked at 600 - 100 - 20 = 480. Nothing is scaled, so
      // a unit of the game has to be a pixel.
      await this.page.mouse.click(x + width / 2, SCREEN.height - y - height / 2);
      await this.page.waitForTimeout(300);
    }
  }
}

it('the game runs in one window at a time, and moves to a second one and back', async () => {
  const context = await browser.newContext(COARSE);
  const first = await PlayersWindow.open(context);
  await first.shows('vGameRoleSelectDialog');
  const second = await PlayersWindow.open(context);
  await second.answer('vRecordHelpDialog', 'buttonWay');
  await second.shows('vGameRoleSelectDialog');
  // Browsers may give a window in the background no frames to draw, so a window comes to the front
  // before its dialogs are awaited.
  await first.page.bringToFront();
  await first.answer('vRecordHelpDialog', 'buttonWay');
  await first.shows('vGameRoleSelectDialog');
  await second.page.bringToFront();
  await second.shows('vRecordHelpDialog');
  expect([...first.errors, ...second.errors]).toEqual([]);
  await context.close();
});

it('the title tells of a damaged life before the features have loaded', async () => {
  const context = await browser.newContext(COARSE);
  await context.addInitScript(() => localStorage.setItem('ROLE1', 'x'));
  // Neither continues nor aborts the request, so it hangs and the features don't arrive during
  // this test.
  await context.route('**/features-*.js', () => {});
  const title = await PlayersWindow.open(context);
  await title.answer('vRecordHelpDialog', 'buttonWay');
  // Other dialogs of the title screen open without the features, too.
  for (const dialog of ['vSettingDialog', 'vUpdateNoticeDialog', 'vAgeTipDialog', 'vRecordMoveDialog', 'vRecordShowDialog']) {
    await title.page.evaluate((name) => Reflect.get(window, 'mgrDirector').openDialog(name), dialog);
    await title.shows(dialog);
    await title.page.evaluate((name) => Reflect.get(window, name).closeDialog(true), dialog);
  }
  await title.page.evaluate(() => Reflect.get(window, 'mgrTip').showMsgTip('登录成功'));
  // The list must hold exactly this one error. A dialog or tip above that failed without the
  // features would add another.
  expect(title.errors).toEqual([expect.stringContaining('读档出错 ROLE1')]);
  await context.close();
});

it("the page says so when the browser can't draw", async () => {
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

it('the page asks to turn a phone that is held upright, and stands still until then', async () => {
  const [across, upright] = [
    { width: 932, height: 430 },
    { width: 430, height: 932 },
  ];
  const context = await browser.newContext({ ...COARSE, viewport: across, hasTouch: true, isMobile: true });
  const phone = await PlayersWindow.open(context);
  await phone.shows('vGameRoleSelectDialog');
  await phone.page.setViewportSize(upright);
  await phone.page.locator('.turn').waitFor({ state: 'visible' });
  await phone.page.evaluate(() => Reflect.get(window, 'mgrDirector').openDialog('vSettingDialog'));
  // Time passes by itself in this window, so a running game would finish the opening animation
  // during this wait. The dialog that was opened upright completes only after the phone is turned
  // back.
  await phone.page.waitForTimeout(2000);
  expect(await phone.page.evaluate(() => Reflect.get(window, 'vSettingDialog').bOpenCompleted)).toBe(false);
  await phone.page.setViewportSize(across);
  await phone.shows('vSettingDialog');
  await context.close();
});
