import type { MemoryStorage, Play } from '@/headless';
import { type Belongings, belongings } from './keptSave';

/** The game as one file, whoever has built it. */
export type Headless = Pick<typeof import('@/headless'), 'newGame' | 'MemoryStorage'>;

/** What the player was at has gone with the page. */
export class PageClosed extends Error {
  constructor() {
    super('the page is closed');
  }
}

/** So many seconds after something has begun the page closes: the first time at once, then in its middle, then near its end. */
const MOMENTS = [0.8, 15, 70];
/** What lies over the town while the player is at something without a screen of its own, and what ends a scene or his fishing. */
const TRIPS: ReadonlySet<string> = new Set([
  'vHudDelivery',
  'vHudDigMuseum',
  'vHudDigOre',
  'vHudDigTreasure',
  'vHudFishChallenge',
  'vHudFlyer',
  'vHudGala',
  'vHudGoSea',
  'vHudGuard',
  'vHudRanch',
  'vHudSecondHand',
  'vGameCleanStreetUi',
  'vGameRaisePigUi',
  'vGameShootBalloonUi',
  'vParkDecoration',
]);
const BUTTONS = ['buttonSkipPerform', 'buttonEndtFish'] as const;
const FULL = 2;
/** Points for a film that was still running: who closes the page has not seen it. */
const FILM = '112000001';

interface Moment extends Belongings {
  hour: number;
  full: number;
}
const look = (play: Play): Moment => ({
  ...belongings(play),
  hour: play.game.mgrGameTimer.getHour(),
  full: play.game.mgrPlayerState.getStateNumByType(FULL),
});

/** What is not the same any more. Half an hour and some hunger pass between two looks. */
function differences(before: Moment, after: Moment): string[] {
  const found: string[] = [];
  const compare = (what: string, was: number, is: number, slack = 0.5): void => {
    if (Math.abs(was - is) > slack) found.push(`${what} ${Math.round(10 * was) / 10} → ${Math.round(10 * is) / 10}`);
  };
  compare('day', before.day, after.day);
  compare('hour', before.hour, after.hour);
  compare('full', before.full, after.full, 4);
  for (const kind of ['items', 'learned'] as const)
    for (const key of new Set([...Object.keys(before[kind]), ...Object.keys(after[kind])]))
      if (key !== FILM) compare(kind === 'items' ? `item ${key}` : key, before[kind][key] ?? 0, after[kind][key] ?? 0);
  for (const task of before.tasks) if (!after.tasks.includes(task)) found.push(`task ${task} is gone`);
  for (const task of after.tasks) if (!before.tasks.includes(task)) found.push(`task ${task} is new`);
  return found;
}

/** What a closed page has done to a life. */
export interface Change {
  kind: string;
  day: number;
  hour: number;
  /** What the player had set out to do. */
  aim: string;
  /** What was open, from the back to the front, and what lay over the town after the start. */
  open: string[];
  greeted: string[];
  /** Between the moment and the next start, such as pay. */
  gained: string[];
  /** What would be otherwise if the game had ended it by itself, as it does in the evening. */
  unlike: string[];
}

/** Closes the page whenever the player is at something at which it was not closed before, and opens it again. */
export class PageCloser {
  readonly changes: Change[] = [];
  /** What he has set out to do. */
  aim = '';
  /** So often it was closed at each kind of thing. */
  private readonly closed = new Map<string, number>();
  private readonly since = new Map<string, number>();
  private checked = 0;
  private before: Moment | null = null;
  private otherwise: Moment | null = null;
  private storage: MemoryStorage;
  private now = 0;

  constructor(
    private readonly life: 1 | 2,
    private readonly headless: Headless,
  ) {
    this.storage = new headless.MemoryStorage();
  }

  /** From now on every moment of it may be the last. */
  watch(play: Play): void {
    const hand = play as unknown as { breathe(): Promise<void> };
    const breathe = hand.breathe.bind(play);
    let [bLeaving, bClosed] = [false, false];
    hand.breathe = async () => {
      if (bClosed) throw new PageClosed();
      await breathe();
      const kind = !bLeaving && this.due(play);
      if (!kind) return;
      bLeaving = true;
      await this.close(play, kind);
      bClosed = true;
      throw new PageClosed();
    };
  }
  private due(play: Play): string | undefined {
    const now = play.machine.now();
    if (now - this.checked < 500) return undefined;
    this.checked = now;
    const kinds = this.kinds(play);
    for (const kind of this.since.keys()) if (!kinds.includes(kind)) this.since.delete(kind);
    for (const kind of kinds) if (!this.since.has(kind)) this.since.set(kind, now);
    return kinds.find((kind) => {
      const moment = MOMENTS[this.closed.get(kind) ?? 0];
      return moment !== undefined && now - this.since.get(kind)! >= 1000 * moment;
    });
  }
  /** What he is at. */
  kinds(play: Play): string[] {
    const top = play.dialogs().at(-1);
    if (top) return [top];
    const hud = play.view('vHud');
    return [...BUTTONS.filter((name) => hud[name]?.node.activeInHierarchy), ...play.viewsOnScreen().filter((name) => TRIPS.has(name))];
  }
  isAtSomething(play: Play): boolean {
    return this.kinds(play).length > 0;
  }

  async close(play: Play, kind: string): Promise<void> {
    const times = this.closed.get(kind) ?? 0;
    this.closed.set(kind, times + 1);
    this.since.clear();
    play.game.mgrRecord.forceRecord();
    this.storage = new this.headless.MemoryStorage();
    for (const [key, text] of play.storage) this.storage.set(key, text);
    this.now = play.machine.now();
    this.before = look(play);
    const { day, hour } = this.before;
    const { aim } = this;
    this.changes.push({ kind: `${kind} after ${MOMENTS[times]} s`, day, hour, aim, open: play.dialogs(), greeted: [], gained: [], unlike: [] });
    for (let i = 0; i < 3; i++) {
      play.closeAll();
      await play.live({ seconds: 2 });
    }
    play.closeAll();
    this.otherwise = look(play);
  }

  /** Half a minute later the player goes on where he was. */
  async reopen(): Promise<Play> {
    const play = await this.headless.newGame({ storage: this.storage, now: this.now + 30_000, seed: this.changes.length });
    await play.tap(`vGameRoleSelectDialog/buttonContinue${this.life}`);
    await play.appears('vHud', 60);
    await play.live({ seconds: 4 });
    this.changes.at(-1)!.greeted = play.dialogs();
    return play;
  }
  /** What is missing, or there twice, once everything that greeted the player is put away. */
  compare(play: Play): void {
    const after = look(play);
    // Where the game would have ended a night, the page has brought back its evening.
    const bNight = this.otherwise!.day !== this.before!.day;
    Object.assign(this.changes.at(-1)!, { gained: differences(this.before!, after), unlike: bNight ? [] : differences(this.otherwise!, after) });
  }
}
