import { assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { TurnedClock } from '@/engine/platform/turnedClock';
import { PhoneApp } from '@/kit/phoneApp';
import { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { fetchAllDialogs, viewClass, viewNames } from '@/zvframework/view/registry';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { findFaults, textsOnScreen } from './faults';
import { inReach, isOnScreen, touchPlace, viewsOnScreen } from './parts';
import { fillView, placeOfFeature, prepareScene, sampleCell, sampleContext, sceneNames } from './samples';

export interface Duration {
  seconds?: number;
  minutes?: number;
  hours?: number;
}
export const inSeconds = ({ seconds = 0, minutes = 0, hours = 0 }: Duration): number => seconds + 60 * minutes + 3600 * hours;

/** Returns places and texts of all parts of a view, to find out whether it still moves. */
function postureOf(view: Node): string {
  const parts: unknown[] = [];
  const look = (node: Node) => {
    if (!node.activeInHierarchy) return;
    const { x, y, scaleX, scaleY, opacity } = node;
    parts.push([x, y, scaleX, scaleY, opacity].map(Math.round), node.getComponent(Label)?.string);
    node.children.forEach(look);
  };
  look(view);
  return JSON.stringify(parts);
}

/** Map units between the player and a person beside them. */
const BESIDE = 80;

/** Plays the game for a script. Time stands still until a method lets it pass. It works in the same way on the page and without a screen. */
export abstract class Hand {
  abstract readonly clock: TurnedClock;
  /** The view that was opened last. */
  protected opened: ViewBase | null = null;
  /** Seconds from one frame to the next. */
  protected frameTime = 1 / 60;

  /** Waits for what the machine does between two frames: files arrive, promises are resolved. */
  protected abstract breathe(): Promise<void>;
  protected draw(): void {}

  protected frame(seconds = this.frameTime): void {
    this.clock.pass(seconds * 1000);
    engine.frame(seconds);
  }

  /** Lets time pass in frames as on the screen, and draws the last one. */
  async step(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-6; left -= this.frameTime) this.frame();
    await this.breathe();
    this.draw();
  }

  /**
   * Lets time pass in ten frames a second, for scripts that needn't see each moment. Of more than six seconds only the last frame is watched: until
   * then other people in the town act less often, and texts on the screen aren't refreshed.
   */
  async live(duration: Duration): Promise<void> {
    const [STEP, MOMENT] = [0.1, 6];
    const whole = inSeconds(duration);
    let steps = 0;
    for (let left = whole; left > 1e-6; left -= STEP) {
      engine.bWatched = whole <= MOMENT || left < 1.5 * STEP;
      try {
        this.frame(Math.min(left, STEP));
      } finally {
        engine.bWatched = true;
      }
      // Takes some milliseconds in a browser.
      if (++steps % 10 === 0) await this.breathe();
    }
    // Saves what has changed meanwhile, unless that was done a moment ago.
    game.mgrRecord.onTimerSpan(0);
    await this.breathe();
    this.draw();
  }

  /** Lets time pass until a condition holds. Otherwise throws an error that names `what`. */
  async until(what: string, isSo: () => boolean, seconds = 30): Promise<void> {
    for (let waited = 0; !isSo(); ) {
      if (waited > seconds) throw new Error(`${what} did not come within ${seconds} s; on the screen: ${this.dialogs().join(', ')}`);
      const step = this.frameAfter(waited, seconds);
      this.frame(step);
      waited += step;
      await this.breathe();
    }
    this.draw();
  }
  /** Returns the seconds of the next frame, for a script that has waited `_waited` seconds and would wait `_most`. */
  protected frameAfter(_waited: number, _most: number): number {
    return this.frameTime;
  }

  /** Returns where a finger reaches a part. One that is still covered or moving gets five seconds. */
  protected async find(where: string | Point): Promise<Point> {
    if (typeof where !== 'string') return where;
    for (let tries = 0; tries < 50; tries++) {
      try {
        return touchPlace(where);
      } catch {
        await this.step(0.1);
      }
    }
    return touchPlace(where);
  }
  /** Waits for a part of this name. The name of its view may stand before it: `vPromptDialog/button2`. */
  appears(path: string, seconds?: number): Promise<void> {
    return this.until(`"${path}"`, () => isOnScreen(path), seconds);
  }
  shows(path: string): boolean {
    return isOnScreen(path);
  }
  /** Returns all parts that a finger reaches now, for scripts that tap at random. */
  inReach(): ReturnType<typeof inReach> {
    return inReach();
  }

  /** Opens a prepared situation from the `samples.ts` of a feature. */
  scene(name: string): Promise<void> {
    return prepareScene(name);
  }

  /** Fills a view with sample data before a picture of it is taken. */
  fill(view: string): Promise<void> {
    return fillView(view);
  }
  scenes(): Promise<string[]> {
    return sceneNames();
  }
  placeOf(feature: string): Promise<string> {
    return placeOfFeature(feature);
  }

  /** Opens a view by its name and waits until it stands still. Without `context` it gets the one from its feature's samples. */
  async open(name: string, context?: object): Promise<void> {
    await fetchAllDialogs();
    const View = viewClass(name);
    if (!View) throw new Error(`there is no view "${name}"`);
    const given = context ?? (await sampleContext(name));
    const cell = context ? undefined : await sampleCell(name);
    let view: ViewBase;
    if (View.kind === 'scene') view = game.mgrDirector.enterScene(name, { ...given });
    else if (View.kind === 'dialog') view = game.mgrDirector.openNamed(name, { ...given }) as ViewBase;
    else if (View.prototype instanceof PhoneApp) view = game.mgrDirector.openDialog('vPhoneDialog', { appViewName: name, ...given }) as ViewBase;
    else view = game.mgrDirector.getUIRoot().addChild(game.mgrDirector.createView(name, { ...given }));
    this.opened = view;
    await this.until(`the prefab of ${name}`, () => view.isResourceLoaded() || !view.isValid);
    if (cell) (view as ViewBase & { fillData(...data: readonly unknown[]): void }).fillData(...cell);
    await this.settle();
  }

  /** Places the player beside a person, or at the door of a house, by the names on the map. Closes all dialogs that open meanwhile. */
  async standBeside(name: string): Promise<void> {
    const world = GameController.ins;
    if (!world) throw new Error('no life has begun, so there is no town: `newGame({ slot: 1 })`');
    const [person] = Object.values(world.allNpcs[name] ?? {});
    const at = person ? { x: person.x - BESIDE, y: person.y } : MapData.getPathPointData(name);
    if (!at) throw new Error(`nobody on the map is called "${name}", and no house`);
    world.transmitToPos(at.x, at.y);
    await this.live({ seconds: 2 });
    await this.settle();
    this.closeAll();
  }

  /** Waits until all pictures have loaded and whatever opens has opened. */
  async settle(): Promise<void> {
    await this.until('an asset', () => !assets.isLoading);
    await this.step(0.5);
    await this.until('an asset', () => !assets.isLoading);
  }

  /**
   * Waits until the view that was opened last stands still. One that always moves gets three seconds, and messages get time to disappear. Returns
   * false if the view has closed.
   */
  async rest(): Promise<boolean> {
    const [PATIENCE, LOOK] = [3, 0.3];
    let seen = '';
    for (let waited = 0; waited < 2 * PATIENCE && this.opened?.isValid; waited += LOOK) {
      const bTold = this.viewsOnScreen().includes('vMsgTip');
      const now = postureOf(this.opened);
      if (!bTold && (now === seen || waited > PATIENCE)) break;
      seen = now;
      await this.live({ seconds: LOOK });
    }
    await this.settle();
    return this.opened?.isValid ?? false;
  }

  /** Closes everything but the present scene. */
  closeAll(): void {
    game.mgrDirector.closeAllViews();
    // A scene stays until the next one comes.
    if (this.opened !== game.mgrDirector.getCurScene()) this.opened?.destroy();
    this.opened = null;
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
  viewsOnScreen(): string[] {
    return viewsOnScreen();
  }

  /** Returns the faults that a player would notice in the view that was opened last, or else on the whole screen. */
  async faults(): Promise<string[]> {
    return findFaults(this.opened?.isValid ? this.opened : engine.scene);
  }
}
