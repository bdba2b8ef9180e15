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

/** Milliseconds that a file may take. */
const PATIENCE = 10_000;

/**
 * The page at `?test`: time stands until `window.tollmark` is told to let it pass, and chance is the same in every run. Scripts
 * touch the page itself, with the browser's own mouse; `place` tells them where.
 */
export class PageHand extends Hand {
  readonly clock: TurnedClock;
  readonly platform: Platform;
  private screen!: Screen;
  /** Whether files are still waited for. What has not come in all that time holds up the play only once. */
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
  /** What a busy machine needs to bring a file is none of the game's time. */
  protected override async breathe(): Promise<void> {
    const since = performance.now();
    do await new Promise((resolve) => setTimeout(resolve));
    while (assets.isLoading && this.bPatient && performance.now() - since < PATIENCE);
    this.bPatient = !assets.isLoading;
  }
  protected override draw(): void {
    if (onlookers.bThere) this.screen.draw();
  }
  /** What the game draws, as the address of a picture: much sooner there than the browser's own of the whole page. */
  drawing(): string {
    this.screen.draw();
    return this.screen.canvas.toDataURL();
  }
  /** A view as it stands when it has come to rest, its sample filled in. What closes by itself is seen soon after it has opened. */
  async present(view: string, bRests: boolean): Promise<void> {
    this.closeAll();
    await this.fill(view);
    await this.open(view);
    // A sheet that waits for its pictures comes with the first frame that is drawn when they are there.
    for (let tries = 0; tries < 20 && this.opened?.isValid && this.opened.nodeResource?.opacity === 0; tries++) {
      this.screen.draw();
      await new Promise((go) => setTimeout(go, 50));
    }
    if (!bRests || (await this.rest())) return;
    await this.open(view);
    await this.live({ seconds: 0.4 });
  }
  /** All that a script wants to know of the present screen, in one answer. */
  async report(): Promise<{ drawing: string; views: string[]; faults: string[] }> {
    return { drawing: this.drawing(), views: this.viewsOnScreen(), faults: await this.faults() };
  }
  /** Long plays are quicker when nobody looks: nothing is drawn, and fewer frames are enough. */
  watch(on: boolean): void {
    onlookers.bThere = on;
    this.frameTime = 1 / (on ? 60 : 20);
    this.draw();
  }

  /** Where the browser's mouse touches a part, in pixels of the page. */
  async place(path: string): Promise<Point> {
    const { x, y } = await this.find(path);
    return { x: x * this.screen.scale(), y: (engine.height - y) * this.screen.scale() };
  }

  override async settle(): Promise<void> {
    this.bPatient = true;
    await super.settle();
    // Names that players gave may need signs that are on their way.
    await signsAreHere();
    // What came last stands on the stage one frame later.
    await this.step(0.02);
  }

  override async faults(): Promise<string[]> {
    const root = this.opened?.isValid ? this.opened : engine.scene;
    return [...(await super.faults()), ...(await missingSigns(textsOnScreen(root)))];
  }
}
