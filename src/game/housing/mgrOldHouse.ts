import { EARLY, IN_TIME, LATE, NAMED, PARTS, SAVING, SIGNING, TOO_EARLY } from '#content/goods/oldHouse';
import type { VerbsOf } from '@/game/options/verbs';
import { isSistersLife } from '@/world/role/whoseLife';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { daysFor, type Part, tellDayEnd, tellSaved, tellSpent, tellTomorrow, tellWait } from './savedParts';

const { Executing, Finished } = E_TASK_STATE;
/** If the sister begins to save after this hour, she doesn't have to save anything on that day. */
const NOON = 12;
/** Days that the other buyer waits after the first day on which the sister could have saved a part of the sum. */
const DAYS_OF_GRACE = 2;
/** `DAYS_BETWEEN_SIGHTS`: days after a visit until there is something new to see. `SIGHTS`: how many visits show something new. */
const [DAYS_BETWEEN_SIGHTS, SIGHTS] = [2, 6] as const;

const today = (): number => game.mgrGameTimer.getCurDayIndex();
const LAST = PARTS.length - 1;
/** 元 in funds and shares. */
const invested = (): number => game.mgrBank.getFundTotalCost() + game.mgrInvest.getTotalInvestmentAmount();
/**
 * 元 that the sister has saved for a part, including money from sold funds that arrives at three o'clock. Investments count as well, but not for the
 * last part: then she has to pay for the house.
 */
const heldFor = (part: number): number => game.mgrGameTimer.getTotalAssets() + game.mgrBank.getFundsToCome() + (part < LAST ? invested() : 0);
/** Returns the first day on which the sister could have saved all of a part. */
const soonest = (part: number): number => today() + Math.max(1, daysFor((PARTS[part]?.sum ?? 0) - heldFor(part))) - 1;
function isSaving(): boolean {
  if (!isSistersLife()) return false;
  const [half, whole] = SAVING.map(game.mgrPlot.getTaskState);
  return half === Executing || half === Finished || whole === Executing;
}

/**
 * The parents' house, while the sister saves for it. The sum has several parts, each with a deadline, because another buyer wants the house as well.
 * If she misses a deadline, he takes something out of the yard, but she never loses the house.
 */
export class mgrOldHouse extends GameManager {
  static override readonly RECORD_KEY = 'mgrOldHouse';
  private static record: Record<'part' | 'day' | 'ends' | 'early' | 'woke' | 'wokeOn' | 'from' | 'news' | 'toldOn' | 'visits' | 'seenOn', number>;

  static override onLoad(): void {
    // `day`: last day for the present part; 0 before there is one. `ends`: the earliest day on which she could have saved the part. `early`: how
    // often that day has come nearer. `woke`: 元 saved in the morning of the day `wokeOn`. `from`: the first day on which she has to save.
    mgrOldHouse.record = mgrOldHouse.read({
      part: 0,
      day: 0,
      ends: 0,
      early: 0,
      woke: 0,
      wokeOn: 0,
      from: 0,
      news: 0,
      toldOn: 0,
      visits: 0,
      seenOn: 0,
    });
    slot.on(mgrOldHouse, { PLOT_TASK_UNLOCK: () => mgrOldHouse.begin() });
  }
  static override onStart(): void {
    mgrOldHouse.begin();
  }
  private static begin(): void {
    if (mgrOldHouse.record.day === 0) mgrOldHouse.look();
    else if (mgrOldHouse.record.wokeOn !== today()) mgrOldHouse.wake();
  }
  private static wake(): void {
    Object.assign(mgrOldHouse.record, { woke: heldFor(mgrOldHouse.record.part), wokeOn: today() });
    mgrOldHouse.save(mgrOldHouse.record);
  }

  /**
   * Called each morning, and when the sister begins to save. If she has saved the present part, or its deadline is over, sets the deadline of the
   * next part.
   */
  static look(): void {
    const { record } = mgrOldHouse;
    const { part, day } = record;
    if (!isSaving() || part >= PARTS.length) return;
    mgrOldHouse.wake();
    const bTogether = heldFor(part) >= PARTS[part]!.sum;
    if (day > 0 && !bTogether && today() <= day) {
      mgrOldHouse.lookAhead();
      return;
    }
    const next = PARTS.findIndex(({ sum }, i) => sum > heldFor(i) && (day === 0 || i > part));
    // If the sister has the whole sum before she begins to save, there is no deadline.
    if (day === 0 && next < 0) return;
    const rests = Number(day === 0 && game.mgrGameTimer.getHour() >= NOON);
    record.from = today() + rests;
    record.part = next < 0 ? PARTS.length : next;
    record.woke = heldFor(record.part);
    record.news = day === 0 ? NAMED : (bTogether ? IN_TIME : LATE) + part;
    record.toldOn = today();
    record.ends = soonest(next) + rests;
    record.day = record.ends + DAYS_OF_GRACE;
    mgrOldHouse.save(record);
  }
  /** Tells the sister if she has saved so much that she will have all of the part a day earlier. */
  private static lookAhead(): void {
    const { record } = mgrOldHouse;
    const ends = soonest(record.part);
    if (ends >= (record.ends || record.day)) return;
    Object.assign(record, { ends, early: record.early + 1 });
    if (record.early <= EARLY.length) Object.assign(record, { news: EARLY[record.early - 1], toldOn: today() });
    mgrOldHouse.save(record);
  }
  /** Last day for the present part; 0 if there is no deadline. */
  static get waitsUntil(): number {
    const { part, day } = mgrOldHouse.record;
    return part < PARTS.length && isSaving() ? day : 0;
  }
  /** Returns what the other buyer wants, how much the sister must have by when, and what he takes otherwise. Empty while she can't lose anything. */
  static tellStake(): string[] {
    const { name, sum, stake } = PARTS[mgrOldHouse.record.part] ?? {};
    const day = mgrOldHouse.waitsUntil;
    if (!day) return [];
    const bWhole = mgrOldHouse.record.part === LAST && invested() > 0;
    const back = bWhole ? (game.mgrBank.getFundTotalCost() > 0 ? '基金里的不算，先卖出来。' : '投资不算，先撤出来。') : '';
    return ['有人也想买老屋，拿去盖猪圈。', `攒到${sum}块，${name}就是你们的。${back}他${tellWait(day - today())}，再晚就搬走院里的${stake}`];
  }
  /**
   * Returns the part that the sister saves for, with what she still lacks. If she already has enough for later parts, returns the last of these, so
   * that she can spend only what she has on top of it.
   */
  private static getPart(): Part | undefined {
    const present = mgrOldHouse.record.part;
    const day = mgrOldHouse.waitsUntil;
    if (!day || !PARTS[present]) return undefined;
    const [bed, wages] = [game.mgrTask.bedTonight(), game.mgrFarmWorker.getTotalWages()];
    const held = (part: number) => Math.floor(heldFor(part)) - bed - wages;
    const last = PARTS.findLastIndex(({ sum }, i) => i > present && sum <= held(i));
    const at = last < 0 ? present : last;
    const { name, sum, stake } = PARTS[at]!;
    return {
      name,
      stake,
      missing: sum - held(at),
      atDawn: sum - Math.floor(mgrOldHouse.record.woke),
      bed,
      wages,
      left: day - today(),
      bRests: today() < mgrOldHouse.record.from,
    };
  }
  private static readonly tell =
    <Rest extends unknown[]>(words: (part: Part, ...rest: Rest) => string) =>
    (...rest: Rest): string | undefined => {
      const part = mgrOldHouse.getPart();
      return part && words(part, ...rest);
    };
  /**
   * Texts about the savings (`savedParts`). All of them use the same day and sum, so that they agree. Undefined while there is no part to save for.
   */
  static readonly tellSaved = mgrOldHouse.tell(tellSaved);
  /** Leaves out what the sister can lose, because `tellStake` always follows. */
  static readonly tellInALine = (): string => mgrOldHouse.tellSaved(false)?.replaceAll('\n', '，') ?? '';
  static readonly tellSpent = mgrOldHouse.tell(tellSpent);
  static readonly tellDayEnd = mgrOldHouse.tell(tellDayEnd);
  static readonly tellTomorrow = mgrOldHouse.tell(tellTomorrow);
  /** Id of today's news from 马村长; 0 for none. */
  static getNews(): number {
    const { news, toldOn } = mgrOldHouse.record;
    return toldOn === today() && isSaving() ? news : 0;
  }

  /** Visits of the sister to the house. */
  static get visits(): number {
    return mgrOldHouse.record.visits;
  }
  static hasNewSight(): boolean {
    const { visits, seenOn } = mgrOldHouse.record;
    const bWaits = isSaving() || game.mgrPlot.isTaskExecuting(SIGNING);
    return bWaits && visits < SIGHTS && (visits === 0 || today() - seenOn >= DAYS_BETWEEN_SIGHTS);
  }
  static readonly verbs: VerbsOf<'oldHouse.visited'> = {
    // After a visit the other buyer waits a day longer.
    'oldHouse.visited': {
      run: () => {
        const { record } = mgrOldHouse;
        Object.assign(record, { visits: record.visits + 1, seenOn: today(), day: record.day && record.day + 1 });
        mgrOldHouse.save(record);
        if (mgrOldHouse.waitsUntil) game.mgrTip.showMsgTip(`盖猪圈的多等一天，${tellWait(record.day - today())}`);
        else if (game.mgrPlot.isTaskExecuting(SIGNING)) game.mgrTip.showMsgTip(TOO_EARLY);
      },
    },
  };
}

declare module '@/game/options/rows' {
  interface Verbs {
    'oldHouse.visited': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrOldHouse: typeof mgrOldHouse;
  }
}
