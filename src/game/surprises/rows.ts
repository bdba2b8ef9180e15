import type { ItemReason } from '@/cfgIds';

/** What can bring a surprise. */
export const TRIGGER = { garbage: 0, option: 1, time: 2, work: 3, stall: 4, bought: 5 } as const;
/** How a surprise is shown. */
export const SHOW = { prompt: 1, story: 2, chat: 3, chatTip: 4, box: 5, task: 6 } as const;

export interface SpecialEventRow {
  id: number;
  /** A `TRIGGER`. */
  triggerType: number;
  /** What was picked up, chosen, worked at or bought: an item, an option, a job, or a row of `npc_shop_db`. */
  param?: number | string;
  condition: string;
  weight: number;
  /** A `SHOW`. */
  showType: number;
  /** Id of the story, chat or task. */
  showParam?: number | string;
  desc?: string;
  option1?: string;
  option2?: string;
  /** Text that follows the player's choice. */
  option1desc?: string;
  option2desc?: string;
  effect1?: string;
  effect2?: string;
  itemStatisId?: ItemReason;
  /** An ad event that comes first. */
  insertAdEventId?: string;
}

/** A prize of the box. A group is drawn first, each with the same chance, and then a prize of it by weight. */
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
