import type { Play } from '@/headless';
import { type Belongings, belongings, type Headless, wakeUp } from './keptSave';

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
  /** What lay over the town after the start. */
  greeted: string[];
  /** Between the moment and the next start, such as pay. */
  gained: string[];
  /** What would be otherwise if the game had ended it by itself, as it does in the evening. */
  unlike: string[];
}

/** Closes the page whenever the player is at something at which it was not closed before, and opens it again. */
export class PageCloser {
  /** Hears what has become of a life once it goes on. */
  onChange: (change: Change) => void = () => {};
  times = 0;
  private change!: Change;
  /** What he has set out to do. */
  aim = '';
  /** So often it was closed at each kind of thing. */
  private readonly closed = new Map<string, number>();
  private readonly since = new Map<string, number>();
  private checked = 0;
  private before: Moment | null = null;
  private otherwise: Moment | null = null;
  /** At which things it was closed right after something was spent, and what he had before. */
  private readonly paidAt = new Set<string>();
  private held = new Map<number, number>();
  /** What the device still had. */
  private texts: [key: string, text: string][] = [];
  private now = 0;

  constructor(
    private readonly life: 1 | 2,
    private readonly headless: Headless,
  ) {}

  /** From now on every moment of it may be the last. */
  watch(play: Play): void {
    const hand = play as unknown as { breathe(): Promise<void> };
    const breathe = hand.breathe.bind(play);
    let [bLeaving, bClosed] = [false, false];
    this.held.clear();
    hand.breathe = async () => {
      if (bClosed) throw new PageClosed();
      await breathe();
      const moment = !bLeaving && (this.justPaid(play) ?? this.due(play));
      if (!moment) return;
      bLeaving = true;
      await this.close(play, moment);
      bClosed = true;
      throw new PageClosed();
    };
  }
  /** What he has paid for may still be on its way. */
  private justPaid(play: Play): string | undefined {
    const { held } = this;
    this.held = new Map(play.game.mgrBag.getAllItems().map(({ itemId, amount }) => [itemId, amount]));
    if ([...held].every(([itemId, amount]) => amount <= (this.held.get(itemId) ?? 0))) return undefined;
    const place = [this.kinds(play)[0] ?? 'the street', this.aim].join(' ');
    if (place === 'the street ' || this.paidAt.has(place)) return undefined;
    this.paidAt.add(place);
    return `${place}, just paid`;
  }
  private due(play: Play): string | undefined {
    const now = play.machine.now();
    if (now - this.checked < 500) return undefined;
    this.checked = now;
    const kinds = this.kinds(play);
    for (const kind of this.since.keys()) if (!kinds.includes(kind)) this.since.delete(kind);
    for (const kind of kinds) if (!this.since.has(kind)) this.since.set(kind, now);
    for (const kind of kinds) {
      const times = this.closed.get(kind) ?? 0;
      const moment = MOMENTS[times];
      if (moment === undefined || now - this.since.get(kind)! < 1000 * moment) continue;
      this.closed.set(kind, times + 1);
      return `${kind} after ${moment} s`;
    }
    return undefined;
  }
  /** What he is at. */
  kinds(play: Play): string[] {
    const top = play.dialogs().at(-1);
    if (top) return [top];
    // He is elsewhere: in the new district, for one.
    if (!play.shows('vHud')) return play.viewsOnScreen().filter((name) => name.endsWith('Scene'));
    const hud = play.view('vHud');
    return [...BUTTONS.filter((name) => hud[name]?.node.activeInHierarchy), ...play.viewsOnScreen().filter((name) => TRIPS.has(name))];
  }
  isAtSomething(play: Play): boolean {
    return this.kinds(play).length > 0;
  }

  async close(play: Play, kind: string): Promise<void> {
    this.since.clear();
    play.game.mgrRecord.forceRecord();
    this.texts = [...play.storage];
    this.now = play.machine.now();
    this.before = look(play);
    const { day, hour } = this.before;
    const { aim } = this;
    this.times++;
    this.change = { kind, day, hour, aim, greeted: [], gained: [], unlike: [] };
    for (let i = 0; i < 3; i++) {
      play.closeAll();
      await play.live({ seconds: 2 });
    }
    play.closeAll();
    this.otherwise = look(play);
  }

  /** Half a minute later the player goes on where he was. */
  async reopen(): Promise<Play> {
    const { life, texts, times } = this;
    const play = await wakeUp({ life, texts, now: this.now + 30_000 }, this.headless, times);
    await play.live({ seconds: 4 });
    this.change.greeted = play.dialogs();
    return play;
  }
  /** What is missing, or there twice, once everything that greeted the player is put away. */
  compare(play: Play): void {
    const after = look(play);
    // Where the game would have ended a night, the page has brought back its evening.
    const bNight = this.otherwise!.day !== this.before!.day;
    Object.assign(this.change, { gained: differences(this.before!, after), unlike: bNight ? [] : differences(this.otherwise!, after) });
    this.onChange(this.change);
  }
}
