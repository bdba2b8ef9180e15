import type { ItemReason } from '@/cfgIds';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';

/**
 * How a number that is reported is compared with `exeValue`: the last one, the sum, the sum since the last 0, or the days in a row. NONE
 * asks for nothing but the event.
 */
export type TaskSymbol = 'NONE' | 'LESS' | 'LESSEQUAL' | 'GREATOR' | 'GREATOREQUAL' | 'EQUAL' | 'ACCUMULATE' | 'CONTINUE_ACCUMULATE' | 'DAY_CONTINUE';

/** Something to do, and when it is done. */
export interface BaseTaskRow {
  id: number;
  exeMsg: E_TASK_MESSEGE;
  /** What it is about, as the event tells it: an item, a person, a job. Empty: nothing in particular; `*`: whatever it was. */
  param: string | number;
  symbol: TaskSymbol;
  exeValue: number;
  /** Where the words name different things, such as three trees or five neighbours: whatever it was, or one of these, counts once. */
  each?: 'any' | readonly string[];
  /** Where they name one of many, such as one kind of house, and not whichever it is. */
  only?: string;
  /** Where they name days: counts once on each. */
  bDaily?: 1;
  /** Counts only while this holds. */
  when?: string;
  /** Counts from the first day on. */
  bDefaultUnlcok?: 0 | 1;
  /** What a task of the earlier main line gives. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  addCoin?: number;
  itemStatisId?: ItemReason;
  /** For lists of daily tasks. */
  desc?: string;
}

/** What the story brings up by itself: when, and with which chat or story. */
export interface MainTaskRow {
  id: number;
  /** Step of its line. */
  taskProgress: number;
  /** 0 by the guide, 1 as soon as the condition holds, 2 in the evening, 3 in the evening on which a debt that was put off is due. */
  type: number;
  condition?: string;
  baseTaskId: number;
  /** 1 a chat, 2 a story, else nothing is said. */
  chatType?: number;
  storyId?: number;
  /** The step after which a life changes to the later line. */
  needSpikOldTask?: 0 | 1;
}
export interface ForceTaskRow extends MainTaskRow {
  taskLine: number;
  /** Nobody owes it before its step begins: what he has chosen himself, or what only now is asked for. */
  bNew?: boolean;
  /**
   * For a bill, which stands beside the lines: what it is called on the card, to whom it goes and what for, the evening on which it is wanted, and the 元 that have to be
   * there then, if he goes on as in the last days: with his purse, or without it while he saves for a house.
   */
  bill?: {
    title: string;
    why: string;
    day: number;
    least: number;
    /** The event with which he hears of it. */
    newsId: number;
    bSaving?: boolean;
    /** Wanted again and again from that day on, in turn with others. */
    bAgain?: boolean;
    /** The little brother is away with it for so many nights, and what he leaves behind on the first morning. */
    trip?: { nights: number; leaves: string };
  };
  /** What a debt is called on the card: "还婶婶", "老屋". */
  called?: string;
  /** The first sum of a life: the card speaks of it from the first day on. */
  bFirst?: boolean;
  /** Counted when its base task is done. */
  statisId?: number;
}
/** At which step the main line is while a task of the stories is the current one. */
export interface PlotMainToTaskProgressRow {
  /** The story's task. */
  id: number;
  taskLine: number;
  taskProgress: number;
}
/** Which story the main line takes up next: the first that is not banned and may begin. */
export interface PlotMainTaskTriggerRow {
  id: number;
  /** An empty one holds, and bans the story for good. */
  banCondition: string;
  startCondition: string;
  startTaskId: number;
}
/** A stamp on the player's card. */
export const ACHIEVEMENT_TYPE = { NORMAL: 'NORMAL', HIDE: 'HIDE' } as const;
/** The pages of the player's card, after the one with what was earned last. */
export const ACHIEVEMENT_CATEGORY = {
  WORKING: 'WORKING',
  SOCIAL_INTERCOURSE: 'SOCIAL_INTERCOURSE',
  RENT_BOARD: 'RENT_BOARD',
  LEISURE_TIME: 'LEISURE_TIME',
  NONE: 'NONE',
} as const;
export interface AchievementRow {
  id: number;
  /** Its name and what has to be done for it, with ";" between. May hold "%c" and "%m". */
  title: string;
  /** Of a hidden one the name is a secret until it is earned. */
  type: keyof typeof ACHIEVEMENT_TYPE;
  baseTaskId: number;
  rewards: [itemId: number, amount: number][];
  /** Heading in the evaluation of a life. */
  mainTitle: string;
  category: keyof typeof ACHIEVEMENT_CATEGORY;
  /** Row of `achievement_theme_db`. */
  theme: number;
  /** Takes its place in the lists when its reward has been taken. */
  nextId?: number;
}
export interface AchievementThemeRow {
  /** 0 stands for all. */
  id: number;
  name: string;
  icon: string;
}

declare module '@/cfg' {
  interface Tables {
    achievement_db: AchievementRow;
    achievement_theme_db: AchievementThemeRow;
    base_task_db: BaseTaskRow;
    plot_main_task_trigger_db: PlotMainTaskTriggerRow;
    main_task_db: MainTaskRow;
    force_task_db: ForceTaskRow;
    plot_main_to_task_progress_db: PlotMainToTaskProgressRow;
  }
}
