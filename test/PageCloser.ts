import type { Play } from '@/headless';
import { type Belongings, belongings, type Headless, wakeUp } from './keptSave';

/** Thrown when the page closes, to end whatever the player is doing. */
export class PageClosed extends Error {
  constructor() {
    super('the page is closed');
  }
}

/** Seconds after the beginning of an activity at which the page closes: the first, second and third time. */
const MOMENTS = [0.8, 15, 70];
/** Views that show that the player is busy in the street, without a dialog. */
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
/** Item that counts points for videos. It is not compared, because a closed page can't give them. */
const VIDEO_POINTS = '112000001';

interface Moment extends Belongings {
  hour: number;
  full: number;
}
const look = (play: Play): Moment => ({
  ...belongings(play),
  hour: play.game.mgrGameTimer.getHour(),
  full: play.game.mgrPlayerState.getStateNumByType(FULL),
});

/** Returns the differences between two moments. Up to half an hour and 4 points of fullness don't count. */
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
      if (key !== VIDEO_POINTS) compare(kind === 'items' ? `item ${key}` : key, before[kind][key] ?? 0, after[kind][key] ?? 0);
  for (const task of before.tasks) if (!after.tasks.includes(task)) found.push(`task ${task} is gone`);
  for (const task of after.tasks) if (!before.tasks.includes(task)) found.push(`task ${task} is new`);
  return found;
}

/** What changed in a life because the page was closed. */
export interface Change {
  kind: string;
  day: number;
  hour: number;
  /** What the player was doing, in words. */
  aim: string;
  /** Dialogs that were open after the next start. */
  greeted: string[];
  /** Differences between the moment of closing and the next start, such as pay that was added. */
  gained: string[];
  /** Differences from the same life if the game itself had ended the activity, as it does in the evening. */
  unlike: string[];
}

/** Closes the page during each activity of the player, three times for each kind, and opens it again. */
export class PageCloser {
  /** Called after each closing, when the life has gone on. */
  onChange: (change: Change) => void = () => {};
  times = 0;
  private change!: Change;
  /** What the player is doing, in words, for the report. */
  aim = '';
  /** Times that the page was closed, by kind of activity. */
  private readonly closed = new Map<string, number>();
  private readonly since = new Map<string, number>();
  private checked = 0;
  private before: Moment | null = null;
  private otherwise: Moment | null = null;
  /** `paidAt`: activities in which the page was closed right after a payment. `held`: the items in the bag at the last look. */
  private readonly paidAt = new Set<string>();
  private held = new Map<number, number>();
  /** Storage of the device at the moment of closing. */
  private texts: [key: string, text: string][] = [];
  private now = 0;

  constructor(
    private readonly life: 1 | 2,
    private readonly headless: Headless,
  ) {}

  /** From now on closes the page whenever an activity has reached one of its `MOMENTS`, or something was paid. */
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
  /** Returns a name for this moment if something has just left the bag: the thing that was paid for may not have arrived yet. */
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
  /** Names of the views in which the player is busy. */
  kinds(play: Play): string[] {
    const top = play.dialogs().at(-1);
    if (top) return [top];
    // Without the HUD the player is in another scene, such as the new district.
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

  /** Opens the page half a minute later, with the storage as it was at the moment of closing. */
  async reopen(): Promise<Play> {
    const { life, texts, times } = this;
    const play = await wakeUp({ life, texts, now: this.now + 30_000 }, this.headless, times);
    await play.live({ seconds: 4 });
    this.change.greeted = play.dialogs();
    return play;
  }
  /** Reports things that were lost or doubled. Called after the dialogs of the next start are closed. */
  compare(play: Play): void {
    const after = look(play);
    // If the game ended the activity by going on to the next day, the two lives can't be compared.
    const bNight = this.otherwise!.day !== this.before!.day;
    Object.assign(this.change, { gained: differences(this.before!, after), unlike: bNight ? [] : differences(this.otherwise!, after) });
    this.onChange(this.change);
  }
}
