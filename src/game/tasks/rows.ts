import type { ItemReason } from '@/cfgIds';
import type { E_TASK_MESSEGE } from './E_TASK_MESSEGE';

/**
 * How a number that is reported is compared with `exeValue`: the last one, the sum, the sum since the last 0, or the days in a row. NONE
 * asks for nothing but the event.
 */
export type TaskSymbol = 'NONE' | 'LESS' | 'LESSEQUAL' | 'GREATOR' | 'GREATOREQUAL' | 'EQUAL' | 'ACCUMULATE' | 'CONTINUE_ACCUMULATE' | 'DAY_CONTINUE';

/** A task that counts one kind of event, and the number at which it is done. */
export interface BaseTaskRow {
  id: number;
  exeMsg: E_TASK_MESSEGE;
  /** What the event has to be about: an item, a person, a job. Empty: nothing in particular; `*`: anything. */
  param: string | number;
  symbol: TaskSymbol;
  exeValue: number;
  /**
   * For tasks that ask for different things, such as three trees or five neighbours: each thing counts only once. A list names the things that count.
   */
  each?: 'any' | readonly string[];
  /** For tasks that ask for a certain thing, such as one kind of house: only this thing counts. */
  only?: string;
  /** For tasks that ask for days: counts once a day. */
  bDaily?: 1;
  /** Condition: events count only while it holds. */
  when?: string;
  /** 1: events count from the first day on, even before the task begins. */
  bDefaultUnlcok?: 0 | 1;
  /** Mood, fullness, health and 元 that a task of the earlier main line gives. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  addCoin?: number;
  itemStatisId?: ItemReason;
  /** The text for lists of daily tasks. */
  desc?: string;
}

/** A chat or story that the main line starts by itself, and when. */
export interface MainTaskRow {
  id: number;
  /** The step of the main line to which this row belongs. */
  taskProgress: number;
  /** 0 by the guide, 1 as soon as the condition holds, 2 in the evening, 3 in the evening on which a debt that was put off is due. */
  type: number;
  condition?: string;
  baseTaskId: number;
  /** 1 a chat, 2 a story, else nothing is said. */
  chatType?: number;
  storyId?: number;
  /** Whether a life changes to the later line after this step. */
  needSpikOldTask?: 0 | 1;
}
export interface ForceTaskRow extends MainTaskRow {
  taskLine: number;
  /** Whether the debt counts only from its own step on, because the player chooses it or wasn't asked for it before. */
  bNew?: boolean;
  /**
   * A bill, which comes beside the main line. `title`: its name on the task card. `why`: to whom it goes and what for. `day`: the evening on which it
   * is due. `least`: the bill comes only if the player will probably be able to pay this many 元 by then. `bSaving`: the bill is for players who save
   * for a house, so that only their income counts and not their savings.
   */
  bill?: {
    title: string;
    why: string;
    day: number;
    least: number;
    /** Id of the event that announces the bill. */
    newsId: number;
    bSaving?: boolean;
    /** Whether the bill comes again and again from that day on, in turn with others. */
    bAgain?: boolean;
    /** A trip of 小满, the sister's little brother: the nights for which he is away, and what he leaves behind on the first morning. */
    trip?: { nights: number; leaves: string };
  };
  /** The name of a debt on the task card: "还婶婶", "老屋". */
  called?: string;
  /** Whether it is the first debt of a life, which the card shows from the first day on. */
  bFirst?: boolean;
  /** The statistics event that is reported when the debt is paid. */
  statisId?: number;
}
/** The step of the main line while this task of the stories is the current one. */
export interface PlotMainToTaskProgressRow {
  /** The task of the story. */
  id: number;
  taskLine: number;
  taskProgress: number;
}
/** The stories that the main line can take up next: it takes the first that isn't banned and may begin. */
export interface PlotMainTaskTriggerRow {
  id: number;
  /** An empty condition holds, and so bans the story for good. */
  banCondition: string;
  startCondition: string;
  startTaskId: number;
}
/** Kinds of achievements. */
export const ACHIEVEMENT_TYPE = { NORMAL: 'NORMAL', HIDE: 'HIDE' } as const;
/** The tabs of the achievements, after the one with the latest achievements. */
export const ACHIEVEMENT_CATEGORY = {
  WORKING: 'WORKING',
  SOCIAL_INTERCOURSE: 'SOCIAL_INTERCOURSE',
  RENT_BOARD: 'RENT_BOARD',
  LEISURE_TIME: 'LEISURE_TIME',
  NONE: 'NONE',
} as const;
export interface AchievementRow {
  id: number;
  /** The name and what has to be done, with ";" between. May hold "%c" and "%m". */
  title: string;
  /** The name of a `HIDE` achievement is a secret until it is earned. */
  type: keyof typeof ACHIEVEMENT_TYPE;
  baseTaskId: number;
  rewards: [itemId: number, amount: number][];
  /** Heading in the evaluation of a life. */
  mainTitle: string;
  category: keyof typeof ACHIEVEMENT_CATEGORY;
  /** Row of `achievement_theme_db`. */
  theme: number;
  /** The achievement that replaces this one in the lists when its reward has been taken. */
  nextId?: number;
}
export interface AchievementThemeRow {
  /** 0 stands for all themes. */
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
