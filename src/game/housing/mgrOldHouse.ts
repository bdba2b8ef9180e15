import { EARLY, IN_TIME, LATE, NAMED, PARTS, SAVING } from '#content/goods/oldHouse';
import type { VerbsOf } from '@/game/options/verbs';
import { E_TASK_STATE } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';

const { Executing, Finished } = E_TASK_STATE;
const SISTER = 2;
/** 元 that eight hours of ordinary work leave after the meals: so many days she is given, and whoever earns more has a part together days before. */
const A_DAY = 600;
/** Days after a visit until there is something new to see, and how often there is. */
const [BETWEEN, SIGHTS] = [2, 6] as const;

const today = (): number => game.mgrGameTimer.getCurDayIndex();
const inBank = (): number => Math.max(0, game.mgrBank.getBalance());
const held = (): number => game.mgrBag.gold + inBank();
/** Days that a part still takes, counting today. */
const daysFor = (part: number): number => Math.ceil(((PARTS[part]?.sum ?? 0) - held()) / A_DAY);
function isSaving(): boolean {
  if (game.mgrGameRole.gameRoleId !== SISTER) return false;
  const [half, whole] = SAVING.map(game.mgrPlot.getTaskState);
  return half === Executing || half === Finished || whole === Executing;
}

/**
 * The parents' house, while the sister saves for it. Somebody else wants it, too, and waits for one part after the other: each has its day, and who
 * is late loses something out of the yard, never the house.
 */
export class mgrOldHouse extends GameManager {
  static override readonly RECORD_KEY = 'mgrOldHouse';
  private static record: { part: number; day: number; ends: number; early: number; news: number; toldOn: number; visits: number; seenOn: number };

  static override onLoad(): void {
    // `day`: of the present part; 0 before there is one. `ends`: the day on which it seemed to come together, at best. `early`: how often that has moved.
    mgrOldHouse.record = mgrOldHouse.read({ part: 0, day: 0, ends: 0, early: 0, news: 0, toldOn: 0, visits: 0, seenOn: 0 });
    slot.on(mgrOldHouse, { PLOT_TASK_UNLOCK: () => mgrOldHouse.begin() });
  }
  static override onStart(): void {
    mgrOldHouse.begin();
  }
  private static begin(): void {
    if (mgrOldHouse.record.day === 0) mgrOldHouse.look();
  }

  /** Each morning, and when she begins to save: whether the present part is together or late, and the day of the next one. */
  static look(): void {
    const { record } = mgrOldHouse;
    const { part, day } = record;
    if (!isSaving() || part >= PARTS.length) return;
    const bTogether = held() >= PARTS[part]!.sum;
    if (day > 0 && !bTogether && today() <= day) {
      mgrOldHouse.lookAhead();
      return;
    }
    const next = PARTS.findIndex(({ sum }, i) => sum > held() && (day === 0 || i > part));
    // Who has it all before anybody asks is held to no day.
    if (day === 0 && next < 0) return;
    record.part = next < 0 ? PARTS.length : next;
    record.news = day === 0 ? NAMED : (bTogether ? IN_TIME : LATE) + part;
    record.toldOn = today();
    // Today is the first of these days.
    record.day = today() + Math.max(1, daysFor(next) - 1);
    record.ends = record.day;
    mgrOldHouse.save(record);
  }
  /** Whoever has put aside more than a day's part hears of it: the part comes together a day before. */
  private static lookAhead(): void {
    const { record } = mgrOldHouse;
    const ends = today() + daysFor(record.part) - 1;
    if (ends >= (record.ends || record.day)) return;
    Object.assign(record, { ends, early: record.early + 1 });
    if (record.early <= EARLY.length) Object.assign(record, { news: EARLY[record.early - 1], toldOn: today() });
    mgrOldHouse.save(record);
  }
  /** The next part, what the purse has to hold for it on which evening, and what is lost otherwise. */
  static getDue(): { title: string; amount: number; day: number; house: { stake: string; aDay: number } } | undefined {
    const { part, day } = mgrOldHouse.record;
    const next = PARTS[part];
    return next && day > 0 && isSaving()
      ? { title: next.name, amount: next.sum - inBank(), day, house: { stake: next.stake, aDay: A_DAY } }
      : undefined;
  }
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
    return isSaving() && visits < SIGHTS && (visits === 0 || today() - seenOn >= BETWEEN);
  }
  static readonly verbs: VerbsOf<'oldHouse.visited'> = {
    // Who comes to look is waited for.
    'oldHouse.visited': {
      run: () => {
        const { record } = mgrOldHouse;
        Object.assign(record, { visits: record.visits + 1, seenOn: today(), day: record.day && record.day + 1 });
        mgrOldHouse.save(record);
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
