import type { Play } from '@/headless';
import { Dweller, tempers } from './Dweller';
import { comeToAnEnd } from './HouseMover';
import { type Belongings, belongings, type Headless, wakeUp } from './keptSave';

const GOLD = '2';
/** 元 from which a loss counts as a fault if the player didn't choose it. */
const DEAR_LOSS = 100;
/** 元 that a button may give within an hour without taking anything from the bag. */
const MAX_GIFT = 300;
/** Faults in texts: missing values, raw ids, and placeholders that weren't filled. */
const BROKEN = /undefined|NaN|\[object|Infinity|\bnull\b|\b[1-9]\d{8}\b|%[a-z]\w+/;
/** Acts between two nights. Each night also checks that the player can leave all screens, and walk in the morning. */
const ACTS_A_DAY = 40;
/** Buttons of the title screen that are never tapped: they lead to the other life or a new one, with other belongings. */
const OTHER_LIFE_BUTTONS = { 1: /buttonNewGame|buttonRole|buttonContinue2/, 2: /buttonNewGame|buttonRole|buttonContinue1/ } as const;
/** Least mood, fullness and health, of 100, when the page closes. */
const SOUND_BODY = 50;
/** `MAX_TRIES`: tries to leave a screen. `STROKES`: strokes of the finger when a ticket is scratched. */
const [MAX_TRIES, STROKES] = [150, 5] as const;
/** Item that counts points for videos. Changes in it are no faults, because the host can change it too. */
const VIDEO_POINTS = '112000001';

/** Kinds of acts, each with its weight. */
const acts = [
  [50, 'tap'],
  [25, 'twice'],
  [8, 'visit'],
  [6, 'walk'],
  [5, 'wait'],
  [2, 'pass'],
  [3, 'reload'],
] as const;
type Act = (typeof acts)[number][1];

/** Thrown when a check fails: what broke, and the acts before it. */
export class Broken extends Error {
  constructor(
    readonly what: string,
    readonly acts: readonly string[],
  ) {
    super(`${what}\n  after ${acts.slice(-8).join(' · ')}`);
  }
}

/**
 * A player who does what no sensible player would: taps everything in reach, often twice, closes the page, waits, sleeps. After each act it looks for
 * errors in the log and broken texts.
 */
export class Monkey extends Dweller {
  readonly done: string[] = [];
  private chance: number;
  private readonly tapped = new Map<string, number>();
  /** By button: 元 that it has given for nothing, and the hour from which they are counted. */
  private readonly gifts = new Map<string, { since: number; gold: number }>();

  constructor(
    play: Play,
    life: 1 | 2,
    private readonly headless: Headless,
    /** Errors in the game's log since the last call. */
    private readonly complaints: () => string[],
    seed: number,
  ) {
    super(play, life, tempers.diligent);
    this.chance = (seed * 48_271 + 11) % 2_147_483_647;
  }
  private random(): number {
    this.chance = (this.chance * 16_807) % 2_147_483_647;
    return this.chance / 2_147_483_647;
  }
  private oneOf<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.random() * list.length)];
  }
  /** Returns one of the things that were tapped least. */
  private curious<T extends { name: string }>(parts: readonly T[]): T | undefined {
    const often = ({ name }: T) => this.tapped.get(name) ?? 0;
    const least = Math.min(...parts.map(often));
    const part = this.oneOf(parts.filter((one) => often(one) <= least + 1));
    if (part) this.tapped.set(part.name, often(part) + 1);
    return part;
  }
  private fail(what: string): never {
    throw new Broken(what, this.done);
  }
  private get hours(): number {
    return 24 * this.day + this.game.mgrGameTimer.getHour();
  }

  async romp(count: number): Promise<void> {
    await this.play.live({ seconds: 3 });
    for (let i = 1; i <= count; i++) {
      if (i % ACTS_A_DAY === 0) await this.endDay();
      else await this.act();
      this.look();
    }
  }

  private async act(): Promise<void> {
    let rest = this.random() * acts.reduce((sum, [often]) => sum + often, 0);
    const [, act] = acts.find(([often]) => (rest -= often) < 0) ?? acts[0];
    const deeds: Record<Act, () => Promise<void>> = {
      tap: () => this.tap(1),
      twice: () => this.tap(2),
      visit: () => this.visitSomebody(),
      walk: () => this.stroll(),
      wait: () => this.note('wait', this.play.live({ seconds: 2 + 20 * this.random() })),
      pass: () => this.note('an hour passes', this.play.pass({ hours: 1 })),
      reload: () => this.reload(),
    };
    await deeds[act]();
  }
  private async note(what: string, act: Promise<unknown>): Promise<void> {
    this.done.push(what);
    await act;
  }

  private async tap(times: 1 | 2): Promise<void> {
    const { play } = this;
    const part = this.curious(play.inReach().filter(({ name }) => !OTHER_LIFE_BUTTONS[this.life].test(name)));
    if (!part) return;
    const before = { ...belongings(play), hours: this.hours, top: play.dialogs().at(-1) };
    this.done.push(`${times === 2 ? 'twice ' : ''}${part.name}`);
    await play.tap(part.at);
    if (times === 2) {
      await play.live({ seconds: 0.4 * this.random() });
      const between = { ...belongings(play), top: play.dialogs().at(-1) };
      await play.tap(part.at);
      await play.live({ seconds: 0.6 });
      // The player had no time to read the dialog that the first tap opened, so the second tap must not cost much.
      const lost = this.dearLost(between, belongings(play));
      if (between.top !== before.top && lost.length > 0) this.fail(`a second tap, in ${between.top ?? 'the street'}: ${lost.join(', ')} gone`);
    }
    await play.live({ seconds: 0.5 });
    const lost = this.dearLost(before, belongings(play)).filter((what) => !what.endsWith('元'));
    if (lost.length > 1) this.fail(`${lost.join(' and ')} gone at once`);
    this.countGift(part.name, before);
  }
  /** Returns the names of lost things, and the sum of lost money, that are worth at least `DEAR_LOSS`. */
  private dearLost(before: Belongings, after: Belongings): string[] {
    const rows = this.play.table('item_template_db');
    return Object.entries(before.items).flatMap(([id, amount]) => {
      const fewer = amount - (after.items[id] ?? 0);
      if (fewer <= 0) return [];
      if (id === GOLD) return fewer >= DEAR_LOSS ? [`${Math.round(fewer)}元`] : [];
      const { name = id, sellItemAmount = 0 } = rows[Number(id)] ?? {};
      return fewer * sellItemAmount >= DEAR_LOSS ? [name] : [];
    });
  }
  /** Fails if a button gives money again and again for nothing. */
  private countGift(name: string, before: Belongings & { hours: number }): void {
    const { items } = belongings(this.play);
    const bPaid = Object.entries(before.items).some(([id, amount]) => id !== VIDEO_POINTS && (items[id] ?? 0) < amount);
    const gold = (items[GOLD] ?? 0) - (before.items[GOLD] ?? 0);
    if (bPaid || gold <= 0 || this.hours - before.hours > 0.2) return;
    const gift = this.gifts.get(name);
    if (!gift || this.hours - gift.since > 1) this.gifts.set(name, { since: this.hours, gold: 0 });
    else if ((gift.gold += gold) > MAX_GIFT) this.fail(`${name} has given ${Math.round(gift.gold)}元 within an hour, for nothing`);
  }

  private async visitSomebody(): Promise<void> {
    const { play } = this;
    if (play.dialogs().length > 0 || !play.shows('vHud')) return this.tap(1);
    const who = this.oneOf(Object.keys(play.world.allNpcs));
    if (!who) return;
    await this.note(`beside ${who}`, play.standBeside(who));
    if (play.dialogs().length === 0 && play.shows('vHud/buttonAction')) await play.tap('vHud/buttonAction').catch(() => {});
  }
  private async stroll(): Promise<void> {
    await this.note('walk', this.play.key(this.oneOf(['w', 'a', 's', 'd'])!, 0.5 + this.random()));
  }

  /** Closes the page and opens it again. The player must have the same things afterwards, even if the page closed during a job or a game. */
  private async reload(): Promise<void> {
    const { play, life } = this;
    // A player who faints right after the return pays the doctor, which would look like a loss.
    for (const state of ['full', 'feel', 'healthy'] as const) play.body[state] = Math.max(play.body[state], SOUND_BODY);
    play.game.mgrRecord.forceRecord();
    const before = belongings(play);
    const open = play.dialogs();
    const now = play.machine.now() + 30_000;
    this.done.push('reload');
    const next = await wakeUp({ life, texts: [...play.storage], now }, this.headless, Math.ceil(1000 * this.random()));
    this.goOnIn(next);
    await next.live({ seconds: 3 });
    const after = belongings(next);
    const lost = Object.entries(before.items).flatMap(([id, amount]) => {
      const fewer = amount - (after.items[id] ?? 0);
      return id !== VIDEO_POINTS && fewer > 0.01 ? [`${fewer} of ${next.table('item_template_db')[Number(id)]?.name ?? id}`] : [];
    });
    if (before.day === after.day && lost.length > 0)
      this.fail(`lost when the page closed over ${open.join(', ') || 'the street'}: ${lost.join(', ')}`);
  }

  /** Checks that every screen can be left, that the day ends, and that the player can walk in the morning. */
  private async endDay(): Promise<void> {
    const { play, day } = this;
    this.done.push('to bed');
    const isFree = () => play.dialogs().length === 0 && play.shows('vHud') && !play.shows('vHud/buttonSkipPerform');
    await this.leaveUntil('no way out of', isFree);
    await play.pass({ hours: 24 });
    await this.leaveUntil('the day does not end:', () => this.day > day && isFree());
    if (!(await this.canWalk())) this.fail(`he can't walk in the morning; on the screen: ${play.viewsOnScreen().slice(0, 12).join(', ')}`);
  }
  /** Leaves all open screens: by their exit, or if a screen asks for an answer first, by any button. */
  private async leaveUntil(trouble: string, isLeft: () => boolean): Promise<void> {
    const { play } = this;
    for (let turns = 0; !isLeft(); turns++) {
      if (turns > MAX_TRIES) this.fail(`${trouble} ${play.dialogs().join(', ')}; ${play.texts().slice(-6).join(' | ')}`);
      // In a house move the player first has to finish the job.
      if (play.dialogs().at(-1) === 'vHouseMovingDialog') await comeToAnEnd(play);
      if (play.dialogs().at(-1) === 'vAntiqueAskDialog') await this.askDealer();
      const open = play.dialogs().join();
      await play.key('escape');
      await play.live({ seconds: 1 });
      // In building scenes time stands still until the player leaves.
      if (!open && !play.shows('vHud')) await play.tap('buttonExit').catch(() => this.tap(1));
      if (open && open === play.dialogs().join()) await this.answer();
      if (open && open === play.dialogs().join()) await this.tap(1);
      if (play.shows('vGuideView')) await this.followGuide();
      // A scratch ticket can be left only when it is scratched.
      if (open && open === play.dialogs().join()) await this.rub();
      // Some rooms can only be left by walking out.
      if (open && open === play.dialogs().join()) await play.key(this.oneOf(['w', 'a', 's', 'd'])!, 1.5);
    }
  }
  /** A player who has paid the antique dealer has to ask about flaws: touches one and asks, again and again. */
  private async askDealer(): Promise<void> {
    const { play } = this;
    for (const { at } of play.inReach().filter(({ name }) => name === 'vAntiqueAskDialog/')) {
      await play.tap(at);
      await play.tap('buttonAsk').catch(() => {});
      await play.live({ seconds: 4 });
    }
  }
  /**
   * Taps a thing that the tutorial points at, because it blocks all other taps. The thing may be part of something larger, such as a good on its
   * shelf.
   */
  private async followGuide(): Promise<void> {
    const { mgrGuide } = this.game;
    const { guideId, step } = this.play.view('vGuideView').context;
    const part = this.oneOf(mgrGuide.getGuideNodes(mgrGuide.getStep(guideId, step)?.nodeNames ?? []));
    if (!part) return;
    const { x, y, width, height } = part.worldBounds;
    await this.play.tap({ x: x + width / 2, y: y + height / 2 });
  }
  /** Scratches across something on the screen, often enough for a ticket with two fields. */
  private async rub(): Promise<void> {
    const part = this.oneOf(this.play.inReach());
    const away = (most: number) => 2 * most * (this.random() - 0.5);
    for (let stroke = 0; part && stroke < STROKES; stroke++)
      await this.play.drag({ x: part.at.x + away(300), y: part.at.y + away(200) }, { x: away(600), y: away(100) });
  }
  private async canWalk(): Promise<boolean> {
    const { play } = this;
    const at = () => [play.world.role?.x, play.world.role?.y].join();
    const from = at();
    for (const key of ['a', 'd', 'w', 's']) {
      await play.key(key, 0.5);
      if (at() !== from) return true;
    }
    return false;
  }

  private look(): void {
    const [complaint] = this.complaints();
    if (complaint) this.fail(`the log says: ${complaint}`);
    const text = this.play.texts().find((words) => BROKEN.test(words));
    if (text) this.fail(`a text says: ${text}`);
  }
}
