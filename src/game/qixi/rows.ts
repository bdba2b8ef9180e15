import type { ItemAmount } from '@/game/bag/rows';

/** The three women, by their NPC ids: 七月, 婷儿, 雨烟. Each has columns of her own, which end with her id. */
export type VegaId = 4 | 11 | 18;
type Hers<Stem extends string, T> = { [K in `${Stem}${VegaId}`]: T };

/** 七月, 雨烟 and 婷儿, in the order in which they are shown. */
export const VEGAS = [4, 18, 11] as const satisfies readonly VegaId[];

export interface QixiConfigRow {
  id: number;
  /** Days of the festival, from the one on which the player chose a partner. */
  timeDurDay: number;
  /** Hearts for the day's three gifts. */
  dailyRewardNum1: number;
  dailyRewardNum2: number;
  dailyRewardNum3: number;
}
/** A plan for a day: a story of one or more steps, with its hearts and the texts beside it before and after. */
export type QixiTaskRow = { id: number; day: number; rewardNum: number } & Hers<'taskId', number> &
  Hers<'iconHead' | 'taskExeingDesc' | 'taskEndDesc', string>;
/** The id is the day. The third gift is a piece of the picture, or two. */
export type QixiDailyRewardRow = { id: number } & Hers<'rewards1_' | 'rewards2_', ItemAmount> & Hers<'rewards3_', readonly number[]>;
/** A piece of the picture. Ids count from its upper left corner. */
export interface QixiJigsawRow {
  id: number;
  icon: string;
}
export interface QixiJigsawRewardRow {
  id: number;
  icon: string;
  needNum: number;
  rewards: readonly ItemAmount[];
}

declare module '@/cfg' {
  interface Tables {
    qixi_config_db: QixiConfigRow;
    qixi_task_db: QixiTaskRow;
    qixi_daily_reward_db: QixiDailyRewardRow;
    qixi_jigsaw_db: QixiJigsawRow;
    qixi_jigsaw_reward_db: QixiJigsawRewardRow;
  }
}
