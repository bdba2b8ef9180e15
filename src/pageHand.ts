import { assets } from './engine/assets';
import { engine } from './engine/engine';
import type { Point } from './engine/geometry';
import { browserPlatform } from './engine/platform/browserPlatform';
import type { Platform } from './engine/platform/platform';
import { TurnedClock } from './engine/platform/turnedClock';
import { textsOnScreen } from './play/faults';
import { Hand } from './play/Hand';
import { missingSigns, signsAreHere } from './render/fonts';
import type { Screen } from './render/screen';
import { onlookers } from './render/upload';

/** Milliseconds for which the play waits for a file. */
const FILE_WAIT_MS = 10_000;

/**
 * The page at `?test`. Time stands still until a script lets it pass through `window.tollmark`, and random numbers are the same in every run. Scripts
 * touch the page with the browser's own mouse, and `place` tells them where.
 */
export class PageHand extends Hand {
  readonly clock: TurnedClock;
  readonly platform: Platform;
  private screen!: Screen;
  /** Whether to wait for files. A file that doesn't come in time holds up the play only once. */
  private bPatient = true;

  constructor(now?: number) {
    super();
    const clock = new TurnedClock(now);
    this.clock = clock;
    this.platform = {
      ...browserPlatform,
      now: () => clock.now(),
      ticks: () => clock.ticks(),
      random: () => clock.random(),
      after: (milliseconds, call) => clock.after(milliseconds, call),
      every: (milliseconds, call) => clock.every(milliseconds, call),
    };
  }

  take(screen: Screen): void {
    this.screen = screen;
    Reflect.set(window, 'tollmark', this);
  }
  /** Waits for files. The time that a busy machine needs for them doesn't pass in the game. */
  protected override async breathe(): Promise<void> {
    const since = performance.now();
    do await new Promise((resolve) => setTimeout(resolve));
    while (assets.isLoading && this.bPatient && performance.now() - since < FILE_WAIT_MS);
    this.bPatient = !assets.isLoading;
  }
  protected override draw(): void {
    if (onlookers.bThere) this.screen.draw();
  }
  /** Returns the picture of the game as a data address, which is much faster than a screenshot of the page. */
  drawing(): string {
    this.screen.draw();
    return this.screen.canvas.toDataURL();
  }
  /** Opens a view with its sample data and waits until it is at rest. A view that closes by itself is left soon after its opening. */
  async present(view: string, bRests: boolean): Promise<void> {
    this.closeAll();
    await this.fill(view);
    await this.open(view);
    // A view that waits for its pictures appears with the first frame that is drawn when they are there.
    for (let tries = 0; tries < 20 && this.opened?.isValid && this.opened.nodeResource?.opacity === 0; tries++) {
      this.screen.draw();
      await new Promise((go) => setTimeout(go, 50));
    }
    if (!bRests || (await this.rest())) return;
    await this.open(view);
    await this.live({ seconds: 0.4 });
  }
  /** Returns all that a script needs to know about the present screen. */
  async report(): Promise<{ drawing: string; views: string[]; faults: string[] }> {
    return { drawing: this.drawing(), views: this.viewsOnScreen(), faults: await this.faults() };
  }
  /** Whether the game is drawn. Without drawing, and with fewer frames, long plays are faster. */
  watch(on: boolean): void {
    onlookers.bThere = on;
    this.frameTime = 1 / (on ? 60 : 20);
    this.draw();
  }

  /** Returns the point where the browser's mouse touches a part, in pixels of the page. */
  async place(path: string): Promise<Point> {
    const { x, y } = await this.find(path);
    return { x: x * this.screen.scale(), y: (engine.height - y) * this.screen.scale() };
  }

  override async settle(): Promise<void> {
    this.bPatient = true;
    await super.settle();
    // Names that players have typed may need characters that are still loading.
    await signsAreHere();
    // The last changes are on the stage one frame later.
    await this.step(0.02);
  }

  override async faults(): Promise<string[]> {
    const root = this.opened?.isValid ? this.opened : engine.scene;
    return [...(await super.faults()), ...(await missingSigns(textsOnScreen(root)))];
  }
}
