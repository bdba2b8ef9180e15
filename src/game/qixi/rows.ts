import type { ItemAmount } from '@/game/bag/rows';

/** The three women, by their numbers: 七月, 婷儿, 雨烟. Columns of each end with hers. */
export type VegaId = 4 | 11 | 18;
type Hers<Stem extends string, T> = { [K in `${Stem}${VegaId}`]: T };

/** 七月, 雨烟 and 婷儿, as they stand beside each other. */
export const VEGAS = [4, 18, 11] as const satisfies readonly VegaId[];

export interface QixiConfigRow {
  id: number;
  /** Days of the two, from the evening on which they chose each other. */
  timeDurDay: number;
  /** Hearts for the day's three gifts. */
  dailyRewardNum1: number;
  dailyRewardNum2: number;
  dailyRewardNum3: number;
}
/** Something that the two mean to do on a day: a story of one step or more, and what stands beside it before and after. */
export type QixiTaskRow = { id: number; day: number; rewardNum: number } & Hers<'taskId', number> &
  Hers<'iconHead' | 'taskExeingDesc' | 'taskEndDesc', string>;
/** The id is the day. The third gift is a piece of the picture, or two. */
export type QixiDailyRewardRow = { id: number } & Hers<'rewards1_' | 'rewards2_', ItemAmount> & Hers<'rewards3_', readonly number[]>;
/** A piece, from the upper left corner on. */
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
