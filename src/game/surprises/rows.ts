import type { ItemReason } from '@/cfgIds';

/** What a surprise waits for. */
export const TRIGGER = { garbage: 0, option: 1, time: 2, work: 3, stall: 4, bought: 5 } as const;
/** How it comes. */
export const SHOW = { prompt: 1, story: 2, chat: 3, chatTip: 4, box: 5, task: 6 } as const;

export interface SpecialEventRow {
  id: number;
  /** A `TRIGGER`. */
  triggerType: number;
  /** What was picked up, chosen, worked at or bought (a row of `npc_shop_db`). */
  param?: number | string;
  condition: string;
  weight: number;
  /** A `SHOW`. */
  showType: number;
  /** Story, chat or task. */
  showParam?: number | string;
  desc?: string;
  option1?: string;
  option2?: string;
  /** What is said afterwards. */
  option1desc?: string;
  option2desc?: string;
  effect1?: string;
  effect2?: string;
  itemStatisId?: ItemReason;
  /** An ad event that comes first. */
  insertAdEventId?: string;
}

/** What may lie in a box. First a group is chosen, each as often as the others, then a thing of it by weight. */
export interface InertialClickRewardRow {
  id: number;
  group: number;
  weight: number;
  itemId: number;
  amount: number;
}

declare module '@/cfg' {
  interface Tables {
    special_event_db: SpecialEventRow;
    inertial_click_reward_pool: InertialClickRewardRow;
  }
}
