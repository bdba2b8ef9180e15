import './features';
import { cfg, changeRows, type Tables } from './cfg';
import { ASSET, assets } from './engine/assets';
import { engine, FRAME, pixelsOn } from './engine/engine';
import type { Point } from './engine/geometry';
import { Label } from './engine/label';
import { Node } from './engine/node';
import { MemoryStorage, type NodeOptions, NodePlatform } from './engine/platform/nodePlatform';
import { usePlatform } from './engine/platform/platform';
import { keys } from './kit/keys';
import { type Duration, Hand, inSeconds } from './play/Hand';
import { viewOnScreen } from './play/parts';
import { fetchDialogRows } from './register';
import { Condition } from './world/condition/Condition';
import { EXPRESSION } from './world/condition/EXPRESSION';
import { GameController } from './world/control/GameController';
import { E_PLAYER_STATE } from './zvframework/Const';
import { type Game, game } from './zvframework/game';
import { ItemConst } from './zvframework/ItemConst';
import { MsgHandler } from './zvframework/MsgHandler';
import { DialogBase } from './zvframework/view/DialogBase';
import type { ViewBase } from './zvframework/view/ViewBase';
import type { Views } from './zvframework/view/view';

export { MemoryStorage, type NodeOptions };

const FINGER = 1;
/** Seconds after which a keyboard repeats a key that is held. */
const KEY_REPEATS = 0.5;
/** A wait that may last `LONG_WAIT` seconds or more uses exact frames for its first `EXACT_SECONDS` seconds, and frames of `ROUGH_FRAME` seconds afterwards. */
const [LONG_WAIT, EXACT_SECONDS, ROUGH_FRAME] = [90, 2, 0.1] as const;
const GOLD = ItemConst.ITEM_ID_GOLD;

/** Start of a game. Without a slot it stays on the title screen. */
export interface GameOptions extends NodeOptions {
  slot?: 1 | 2;
  day?: number;
  /** Hour of the game's day, also in fractions. */
  hour?: number;
  gold?: number;
  /** Whether dreams and words on a dark screen wait for a tap, as they do for a player. Otherwise they pass by themselves. */
  listens?: boolean;
  /** Frames a second, 60 by default: a whole life is quicker with 20. */
  fps?: number;
}

const { feel: FEEL, full: FULL, healthy: HEALTHY } = E_PLAYER_STATE;
class Body {
  get feel(): number {
    return game.mgrPlayerState.getStateNumByType(FEEL);
  }
  set feel(level: number) {
    game.mgrPlayerState.setStateByType(FEEL, level);
  }
  get full(): number {
    return game.mgrPlayerState.getStateNumByType(FULL);
  }
  set full(level: number) {
    game.mgrPlayerState.setStateByType(FULL, level);
  }
  get healthy(): number {
    return game.mgrPlayerState.getStateNumByType(HEALTHY);
  }
  set healthy(level: number) {
    game.mgrPlayerState.setStateByType(HEALTHY, level);
  }
}

/** The whole game without a screen. `docs/headless.md` tells how it is played. */
export class Play extends Hand {
  readonly clock: NodePlatform;
  /** Every manager by its name, as the console of the page has them. */
  readonly game: Game = game;

  /** Short messages that the game has shown, the newest last. */
  readonly tips: string[] = [];

  constructor(private readonly options: GameOptions) {
    super();
    this.clock = new NodePlatform(options);
    if (options.fps) this.frameTime = 1 / options.fps;
  }
  /** The device on which the game runs: its clock, random numbers and storage, and its answers to network requests. */
  get machine(): NodePlatform {
    return this.clock;
  }
  /** The save as the device keeps it: name → text. */
  get storage(): Map<string, string> {
    return this.clock.storage.texts;
  }

  /** The people and things of the map that is open. */
  get world(): GameController {
    if (!GameController.ins) throw new Error('no map is open');
    return GameController.ins;
  }
  /** 元 in the purse. Can be set. */
  get gold(): number {
    return game.mgrBag.gold;
  }
  set gold(gold: number) {
    game.mgrBag.addItemAmount(GOLD, gold - this.gold, '');
  }
  /** Mood, fullness and health, from 0 to 100: `play.body.full`. Can be set. */
  readonly body = new Body();
  /** The rows of a table by their ids, as this life has them. */
  table<Name extends keyof Tables>(name: Name): Readonly<Record<number, Readonly<Tables[Name]>>> {
    return cfg.getDb(name) as Record<number, Tables[Name]>;
  }
  /** Changes columns of a row for this life, or adds a row. The row itself is never changed, because other games use it too. */
  changeRow<Name extends keyof Tables>(name: Name, id: number | string, columns: Partial<Tables[Name]>): void {
    const table = cfg.getDb(name);
    game.mgrGameRole.allCfg![name] = { ...table, [id]: { ...table[id], ...columns } };
  }
  /** Returns an open view by its name. */
  view<Name extends keyof Views>(name: Name): Views[Name];
  view(name: string): ViewBase;
  view(name: string): ViewBase {
    const view = viewOnScreen(name);
    if (!view) throw new Error(`${name} is not open; on the screen: ${this.dialogs().join(', ')}`);
    return view;
  }

  async start(): Promise<this> {
    usePlatform(this.clock);
    await assets.start();
    // Loads the rows of all dialogs, so that no test has to wait for them.
    await fetchDialogRows();
    engine.start();
    game.mgrDirector.openRoots();
    keys.listen();
    this.listen();
    game.mgrDirector.enterScene('vLoadingScene');
    await this.appears('vGameRoleSelectDialog', 60);
    await this.settle();
    if (this.options.slot) await this.enterTown(this.options.slot);
    // The number of random draws up to here changes with every bush in the town. The sequence begins anew, so that the life itself stays the same.
    this.clock.beginAnew();
    return this;
  }
  /** Gives the screen this many pixels. 740 × 360 is a phone, whose address bar leaves 304. */
  resize(width: number, height: number): void {
    const pixels = pixelsOn(width, height);
    engine.resize(width / pixels, height / pixels, pixels);
  }
  private listen(): void {
    const { showMsgTip, tellInPassing, refuse } = game.mgrTip;
    game.mgrTip.showMsgTip = (text, ...how) => {
      this.tips.push(text);
      showMsgTip(text, ...how);
    };
    game.mgrTip.tellInPassing = (text, isNews) => {
      this.tips.push(text);
      tellInPassing(text, isNews);
    };
    game.mgrTip.refuse = (why, bTip = true) => {
      if (bTip) this.tips.push(why);
      return refuse(why, bTip);
    };
  }
  private async enterTown(slot: 1 | 2): Promise<void> {
    const { day = 1, hour = 7, gold } = this.options;
    await this.scene(slot === 1 ? 'town' : 'town2');
    game.mgrGameTimer.setDayAndTime(day, hour * 3600);
    if (gold !== undefined) this.gold = gold;
    if (day > 1) this.knowsTheDaysBefore();
    if (!this.options.listens) this.letWordsPass();
    await this.settle();
  }

  /** Marks what the days before would have shown as seen, for a life that begins on a later day. */
  private knowsTheDaysBefore(): void {
    for (const { id, Condition: due } of Object.values(cfg.get_main_function_unloack_db_map()))
      if (Condition.holds(due, `main_function_unloack_db ${id}`)) game.mgrGame.setLockButtonssTate(id);
    game.mgrSign.doMarkTiped();
    game.mgrAd.doMarkExplained();
  }

  private letWordsPass(): void {
    const rows = game.mgrGameRole.allCfg!;
    changeRows(rows, 'black_screen_content_db', (row) => ({ ...row, bAutoClose: true }));
    changeRows(rows, 'dream_word_db', (row) => ({ ...row, duration: 5 }));
  }

  protected override breathe(): Promise<void> {
    return new Promise((resolve) => setImmediate(resolve));
  }

  /**
   * Returns the seconds of the next frame in a wait. A long wait needs only a rough look after its first seconds: callers that steer by what they
   * wait for never wait for minutes. The page can't do this, because its files need their time however few frames there are.
   */
  protected override frameAfter(waited: number, most: number): number {
    return most < LONG_WAIT || waited < EXACT_SECONDS ? this.frameTime : Math.max(this.frameTime, ROUGH_FRAME);
  }

  /** Lets only the game's clock pass, up to nine in the evening. */
  async pass(duration: Duration): Promise<void> {
    game.mgrGameTimer.trySkipTime(inSeconds(duration));
    await this.step(0.1);
  }

  /** Taps a part, or a point of the screen. Fails if a finger can't reach the part. */
  async tap(where: string | Point): Promise<void> {
    const at = await this.find(where);
    engine.touches.began(FINGER, at, undefined, engine.thumb);
    await this.step(0.05);
    engine.touches.ended(FINGER, at);
    await this.step(0.3);
  }
  async drag(from: string | Point, way: Point, seconds = 0.3, frameTime = this.frameTime): Promise<void> {
    const start = await this.find(from);
    engine.touches.began(FINGER, start, undefined, engine.thumb);
    const steps = Math.max(1, Math.round(seconds / frameTime));
    for (let i = 1; i <= steps; i++) {
      engine.touches.moved(FINGER, { x: start.x + (way.x * i) / steps, y: start.y + (way.y * i) / steps });
      this.frame(frameTime);
      await this.breathe();
    }
    engine.touches.ended(FINGER, { x: start.x + way.x, y: start.y + way.y });
    await this.step(0.1);
  }
  /** Holds a key, or several together, for this many seconds. A keyboard repeats the last one if it is held for long. */
  async key(keys: string | readonly string[], seconds = 0.1): Promise<void> {
    const held = [keys].flat();
    for (const key of held) engine.emit(FRAME.keyDown, key);
    await this.step(seconds);
    if (seconds >= KEY_REPEATS) engine.emit(FRAME.keyHeld, held.at(-1));
    for (const key of held) engine.emit(FRAME.keyUp, key);
  }
}

/** Begins a game on a machine of its own. Several can be played side by side in one process: `vite.headless.config.ts` gives each a world. */
export const newGame = (options: GameOptions = {}): Promise<Play> => new Play(options).start();

/** Returns the pieces of a game that hasn't begun, on a machine without files, for tests that bring the few rows they need. */
export function gameInPieces() {
  const machine = new NodePlatform({ files: {} });
  usePlatform(machine);
  return { machine, game, cfg, engine, assets, ASSET, Node, Label, MsgHandler, DialogBase, EXPRESSION };
}
