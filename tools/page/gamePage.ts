import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import type { PageHand } from '@/pageHand';
import { findChromium } from '../prepare.mjs';

export const SCREEN = { width: 1024, height: 576 };
/** The usual window with a sixteenth of its pixels, which is drawn sooner: for scripts that don't look at the picture. */
export const COARSE = { viewport: SCREEN, deviceScaleFactor: 0.25 };
/** Milliseconds after which a page counts as stuck. */
const PAGE_TIMEOUT = 120_000;
/** The window of a modern phone. */
export const WIDE = { width: 1248, height: 576 };

/**
 * Features that Chromium starts without. For each window it would also build the suggestions of its address bar, which takes half as long as the
 * title. Only the last such list counts, so it repeats those by which Playwright keeps the browser off the network and its pictures whole.
 */
const UNWANTED = [
  ...['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup'],
  ...['AimEnabled', 'HttpsUpgrades', 'MediaRouter', 'NetworkTimeServiceQuerying', 'OptimizationHints', 'PaintHolding', 'PreconnectToSearch'],
];

export function startBrowser(): Promise<Browser> {
  const executablePath = findChromium();
  if (!executablePath) throw new Error('There is no Chromium on PATH. Install it, or name it: CHROMIUM=/path/to/chromium');
  return chromium.launch({
    executablePath,
    args: [
      '--no-first-run',
      '--disable-quic',
      '--disable-background-networking',
      '--disable-component-update',
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--force-color-profile=srgb',
      `--disable-features=${UNWANTED}`,
    ],
  });
}

type Hand = { [K in keyof PageHand]: PageHand[K] extends (...args: infer A) => infer R ? (...args: A) => Promise<Awaited<R>> : never };

/** The game in a real browser, played from a script: time stands until the script lets it pass, and touches are the browser's own. */
export class GamePage {
  /** Errors of the page so far. */
  readonly errors: string[] = [];
  /** Everything that `window.tollmark` can do, from here. */
  readonly hand: Hand;

  constructor(readonly page: Page) {
    page.on('console', (message) => {
      // Failed transfers are reported below, with their addresses.
      if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) this.errors.push(message.text());
    });
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
    page.on('response', (response) => {
      if (response.status() >= 400) this.errors.push(`${response.status()} ${response.url()}`);
    });
    const call =
      (name: string) =>
      (...given: unknown[]) =>
        page.evaluate(([method, args]) => (Reflect.get(window, 'tollmark') as Record<string, (...args: unknown[]) => unknown>)[method]!(...args), [
          name,
          given,
        ] as const);
    this.hand = new Proxy({}, { get: (_, name: string) => call(name) }) as Hand;
  }

  /** Opens the game for a new player: nothing is saved in this browser. */
  static async open(browser: Browser, address: string, options: BrowserContextOptions = {}): Promise<GamePage> {
    const context = await browser.newContext({ viewport: SCREEN, ...options });
    // On a busy machine a page may take its time.
    context.setDefaultTimeout(PAGE_TIMEOUT);
    // Answers the map editor in place of its file server, and keeps nothing of what it sends.
    await context.routeWebSocket(/:8083\//, () => {});
    const game = new GamePage(await context.newPage());
    await game.visit(address);
    return game;
  }

  async visit(address: string): Promise<void> {
    const url = new URL(address);
    url.searchParams.set('test', '');
    await this.page.goto(url.href);
    await this.page.waitForFunction(() => 'tollmark' in window || document.querySelector('.notice:not(.turn)'));
    const notice = await this.page.locator('.notice:not(.turn)').count();
    if (notice) throw new Error(`the page did not open:\n${this.errors.join('\n')}`);
  }

  /** Plays through the loading screen, and draws the title when nothing moves any more. */
  async toTitle(): Promise<void> {
    await this.hand.watch(false);
    await this.hand.appears('vHubScene', 60);
    await this.hand.step(2);
    await this.hand.settle();
    await this.hand.watch(true);
  }

  async tap(path: string): Promise<void> {
    const { x, y } = await this.hand.place(path);
    await this.page.mouse.click(x, y);
    await this.hand.step(0.3);
  }

  async picture(file?: string): Promise<Buffer> {
    return this.page.screenshot({ ...(file && { path: file }) });
  }

  /** Leaves the game, and deletes what it has saved in this browser. */
  async forget(): Promise<void> {
    const { origin } = new URL(this.page.url());
    await this.page.goto('about:blank');
    await this.page.unrouteAll();
    const devtools = await this.page.context().newCDPSession(this.page);
    await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'cookies,local_storage,indexeddb' });
    await devtools.detach();
    this.errors.length = 0;
  }

  async close(): Promise<void> {
    await this.page.context().close();
  }
}
