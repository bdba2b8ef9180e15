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

/** Where all parts of a view stand, and what can be read on them. */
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

/** Map units from one to the other. */
const BESIDE = 80;

/** Plays the game for a script: time stands until it is told to pass. On the page and without one it is used in the same way. */
export abstract class Hand {
  abstract readonly clock: TurnedClock;
  /** The view that was opened last. */
  protected opened: ViewBase | null = null;
  /** Seconds from one frame to the next. */
  protected frameTime = 1 / 60;

  /** Lets happen what the machine does between two frames: files arrive, promises are kept. */
  protected abstract breathe(): Promise<void>;
  protected draw(): void {}

  protected frame(seconds = this.frameTime): void {
    this.clock.pass(seconds * 1000);
    engine.frame(seconds);
  }

  /** Frames as on the screen; the last one is drawn. */
  async step(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-6; left -= this.frameTime) this.frame();
    await this.breathe();
    this.draw();
  }

  /**
   * Frames, ten a second: for times in which nobody looks closely. Of more than a moment only the last frame is looked at: until then the others in the
   * town have few turns, and what the screen says waits.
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
      // A browser takes some milliseconds for it.
      if (++steps % 10 === 0) await this.breathe();
    }
    // What has changed meanwhile is written now, unless that was done a moment ago.
    game.mgrRecord.onTimerSpan(0);
    await this.breathe();
    this.draw();
  }

  /** Lets time pass until something is so, or says what did not come. */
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
  /** Seconds that the next frame takes for somebody who has waited so long, and would wait for so long in all. */
  protected frameAfter(_waited: number, _most: number): number {
    return this.frameTime;
  }

  /** Where a finger reaches a part. What is still covered or on its way gets five seconds. */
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
  /** Until there is a part of that name, or of that name in a view: `vPromptDialog/button2`. */
  appears(path: string, seconds?: number): Promise<void> {
    return this.until(`"${path}"`, () => isOnScreen(path), seconds);
  }
  shows(path: string): boolean {
    return isOnScreen(path);
  }
  /** All that a finger reaches now, for whoever taps at random. */
  inReach(): ReturnType<typeof inReach> {
    return inReach();
  }

  /** One of the prepared situations of a feature's `samples.ts`. */
  scene(name: string): Promise<void> {
    return prepareScene(name);
  }

  /** Before a picture of it is taken. */
  fill(view: string): Promise<void> {
    return fillView(view);
  }
  scenes(): Promise<string[]> {
    return sceneNames();
  }
  placeOf(feature: string): Promise<string> {
    return placeOfFeature(feature);
  }

  /** Opens a view by its name and lets it come to rest. Without a context it gets that of its feature's samples. */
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

  /** Puts the player beside somebody, or at the door of a house, by the names on the map. People who want something of him meanwhile are put off. */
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

  /** Until all pictures are there and what opens has opened. */
  async settle(): Promise<void> {
    await this.until('an asset', () => !assets.isLoading);
    await this.step(0.5);
    await this.until('an asset', () => !assets.isLoading);
  }

  /** Until the view that was opened last stands still, or has closed by itself. What moves for ever gets its three seconds, and what is said in passing time to go. */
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

  /** Back to the present scene. */
  closeAll(): void {
    game.mgrDirector.closeAllViews();
    // Scenes stay until the next one comes.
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

  /** What a player would stumble over in the view that was opened last, or on the whole screen. */
  async faults(): Promise<string[]> {
    return findFaults(this.opened?.isValid ? this.opened : engine.scene);
  }
}
