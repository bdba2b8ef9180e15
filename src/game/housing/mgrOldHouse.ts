import { EARLY, IN_TIME, LATE, NAMED, PARTS, SAVING, SIGNING, TOO_EARLY } from '#content/goods/oldHouse';
import type { VerbsOf } from '@/game/options/verbs';
import { isSistersLife } from '@/world/role/whoseLife';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { daysFor, type Part, tellDayEnd, tellSaved, tellSpent, tellTomorrow, tellWait } from './savedParts';

const { Executing, Finished } = E_TASK_STATE;
/** Whoever begins to save later in the day has his peace until the morning. */
const NOON = 12;
/** Days for which somebody waits beyond that on which a part could be together. */
const PATIENCE = 2;
/** Days after a visit until there is something new to see, and how often there is. */
const [BETWEEN, SIGHTS] = [2, 6] as const;

const today = (): number => game.mgrGameTimer.getCurDayIndex();
const LAST = PARTS.length - 1;
/** What lies in funds and shares. */
const invested = (): number => game.mgrBank.getFundTotalCost() + game.mgrInvest.getTotalInvestmentAmount();
/** What she has put aside for a part. What is invested is not spent; only for the last one, when the house is paid, she has to get it back. What was sold comes in at three. */
const heldFor = (part: number): number => game.mgrGameTimer.getTotalAssets() + game.mgrBank.getFundsToCome() + (part < LAST ? invested() : 0);
/** The first day on which a part could be together. */
const soonest = (part: number): number => today() + Math.max(1, daysFor((PARTS[part]?.sum ?? 0) - heldFor(part))) - 1;
function isSaving(): boolean {
  if (!isSistersLife()) return false;
  const [half, whole] = SAVING.map(game.mgrPlot.getTaskState);
  return half === Executing || half === Finished || whole === Executing;
}

/**
 * The parents' house, while the sister saves for it. Somebody else wants it, too, and waits for one part after the other: each has its day, and who
 * is late loses something out of the yard, never the house.
 */
export class mgrOldHouse extends GameManager {
  static override readonly RECORD_KEY = 'mgrOldHouse';
  private static record: Record<'part' | 'day' | 'ends' | 'early' | 'woke' | 'wokeOn' | 'from' | 'news' | 'toldOn' | 'visits' | 'seenOn', number>;

  static override onLoad(): void {
    // `day`: until which somebody waits for the present part; 0 before there is one. `ends`: the day on which it seemed to come together, at best. `early`: how often that has moved.
    // `woke`: what she had this morning, on the day `wokeOn`. `from`: the first day that has to bring its share.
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

  /** Each morning, and when she begins to save: whether the present part is together or late, and the day of the next one. */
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
    // Who has it all before anybody asks is held to no day.
    if (day === 0 && next < 0) return;
    const rests = Number(day === 0 && game.mgrGameTimer.getHour() >= NOON);
    record.from = today() + rests;
    record.part = next < 0 ? PARTS.length : next;
    record.woke = heldFor(record.part);
    record.news = day === 0 ? NAMED : (bTogether ? IN_TIME : LATE) + part;
    record.toldOn = today();
    record.ends = soonest(next) + rests;
    record.day = record.ends + PATIENCE;
    mgrOldHouse.save(record);
  }
  /** Whoever has put aside more than a day's part hears of it: the part comes together a day before. */
  private static lookAhead(): void {
    const { record } = mgrOldHouse;
    const ends = soonest(record.part);
    if (ends >= (record.ends || record.day)) return;
    Object.assign(record, { ends, early: record.early + 1 });
    if (record.early <= EARLY.length) Object.assign(record, { news: EARLY[record.early - 1], toldOn: today() });
    mgrOldHouse.save(record);
  }
  /** The evening until which somebody else waits for the present part, 0 while nobody does. */
  static get waitsUntil(): number {
    const { part, day } = mgrOldHouse.record;
    return part < PARTS.length && isSaving() ? day : 0;
  }
  /** What somebody else wants of the house; by when she has to have how much, and what he takes otherwise. Nothing while nothing is lost. */
  static tellStake(): string[] {
    const { name, sum, stake } = PARTS[mgrOldHouse.record.part] ?? {};
    const day = mgrOldHouse.waitsUntil;
    if (!day) return [];
    const bWhole = mgrOldHouse.record.part === LAST && invested() > 0;
    const back = bWhole ? (game.mgrBank.getFundTotalCost() > 0 ? '基金里的不算，先卖出来。' : '投资不算，先撤出来。') : '';
    return ['有人也想买老屋，拿去盖猪圈。', `攒到${sum}块，${name}就是你们的。${back}他${tellWait(day - today())}，再晚就搬走院里的${stake}`];
  }
  /** The present part, by what the purse holds; where later ones are together as well, the last of them: what lies above that can be spent. */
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
  /** All that is said of it follows from one day and one sum (`savedParts`). Nothing while she saves for no part. */
  static readonly tellSaved = mgrOldHouse.tell(tellSaved);
  /** Without what is lost otherwise: wherever this stands, `tellStake` follows. */
  static readonly tellInALine = (): string => mgrOldHouse.tellSaved(false)?.replaceAll('\n', '，') ?? '';
  static readonly tellSpent = mgrOldHouse.tell(tellSpent);
  static readonly tellDayEnd = mgrOldHouse.tell(tellDayEnd);
  static readonly tellTomorrow = mgrOldHouse.tell(tellTomorrow);
  /** What 马村长 has to tell today, 0 for nothing. */
  static getNews(): number {
    const { news, toldOn } = mgrOldHouse.record;
    return toldOn === today() && isSaving() ? news : 0;
  }

  /** How often she has been there. */
  static get visits(): number {
    return mgrOldHouse.record.visits;
  }
  static hasNewSight(): boolean {
    const { visits, seenOn } = mgrOldHouse.record;
    const bWaits = isSaving() || game.mgrPlot.isTaskExecuting(SIGNING);
    return bWaits && visits < SIGHTS && (visits === 0 || today() - seenOn >= BETWEEN);
  }
  static readonly verbs: VerbsOf<'oldHouse.visited'> = {
    // Who comes to look is waited for.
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
