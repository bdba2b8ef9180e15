import { assets } from './engine/assets';
import { engine } from './engine/engine';
import type { Point } from './engine/geometry';
import { browserPlatform } from './engine/platform/browserPlatform';
import type { Platform } from './engine/platform/platform';
import { TurnedClock } from './engine/platform/turnedClock';
import { findFaults, textsOnScreen } from './play/faults';
import { isOnScreen, touchPlace } from './play/parts';
import { prepareScene, sampleContext } from './play/samples';
import { missingSigns } from './render/fonts';
import type { Screen } from './render/screen';
import { game } from './zvframework/game';
import { DialogBase } from './zvframework/view/DialogBase';
import { viewClass, viewNames } from './zvframework/view/registry';
import type { ViewBase } from './zvframework/view/ViewBase';

const FRAME_TIME = 1 / 60;

/** Lets the browser hand over what has been loaded meanwhile. */
const breathe = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

/**
 * The page at `?test`: time stands until `window.tollmark` is told to let it pass, and chance is the same in every run. Scripts
 * touch the page itself, with the browser's own mouse; `place` tells them where.
 */
export class PageHand {
  readonly clock: TurnedClock;
  readonly platform: Platform;
  private screen!: Screen;
  /** The view that was opened last. */
  private view: ViewBase | null = null;

  constructor(now?: number) {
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

  /** Frames as on the screen; the last one is drawn. */
  async step(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-6; left -= FRAME_TIME) this.frame();
    await breathe();
    this.screen.draw();
  }

  /** Lets time pass until something is so, or says what did not come. */
  async until(what: string, isSo: () => boolean, seconds = 30): Promise<void> {
    for (let frames = 0; !isSo(); frames++) {
      if (frames * FRAME_TIME > seconds) throw new Error(`${what} did not come within ${seconds} s`);
      this.frame();
      await breathe();
    }
    this.screen.draw();
  }

  /** As in a game: `until('the dialog', …)` for something with a name. */
  appears(path: string, seconds?: number): Promise<void> {
    return this.until(`"${path}"`, () => isOnScreen(path), seconds);
  }
  shows(path: string): boolean {
    return isOnScreen(path);
  }

  /** Where the browser's mouse touches a part, in pixels of the page. */
  place(path: string): Point {
    const { x, y } = touchPlace(path);
    return { x: x * this.screen.scale(), y: (engine.height - y) * this.screen.scale() };
  }

  scene(name: string): Promise<void> {
    return prepareScene(name);
  }

  /** Opens a view by its name and lets it come to rest. Without a context it gets that of its feature's samples. */
  async open(name: string, context?: object): Promise<void> {
    const View = viewClass(name);
    if (!View) throw new Error(`there is no view "${name}"`);
    const given = context ?? (await sampleContext(name));
    let view: ViewBase;
    if (View.kind === 'scene') view = game.mgrDirector.enterScene(name, { ...given });
    else if (View.kind === 'dialog') view = game.mgrDirector.openDialog(name, { ...given }) as ViewBase;
    else view = game.mgrDirector.getUIRoot().addChild(game.mgrDirector.createView(name, { ...given }));
    this.view = view;
    await this.until(`the prefab of ${name}`, () => view.isResourceLoaded() || !view.isValid);
    await this.settle();
  }

  /** Until all pictures are there and what opens has opened. */
  async settle(): Promise<void> {
    await this.until('an asset', () => !assets.isLoading);
    await this.step(0.5);
    await this.until('an asset', () => !assets.isLoading);
  }

  /** Back to the present scene. */
  closeAll(): void {
    game.mgrDirector.closeAllViews();
    // Scenes stay until the next one comes.
    if (this.view !== game.mgrDirector.getCurScene()) this.view?.destroy();
    this.view = null;
  }

  dialogs(): string[] {
    return DialogBase.opened.map((dialog) => dialog._viewName);
  }
  texts(): string[] {
    return textsOnScreen().map(({ text }) => text);
  }
  views(): string[] {
    return viewNames();
  }

  /** What a player would stumble over in the view that was opened last, or on the whole screen. */
  async faults(): Promise<string[]> {
    const root = this.view?.isValid ? this.view : engine.scene;
    return [...findFaults(root), ...(await missingSigns(textsOnScreen(root)))];
  }

  private frame(): void {
    this.clock.pass(FRAME_TIME * 1000);
    engine.frame(FRAME_TIME);
  }
}
