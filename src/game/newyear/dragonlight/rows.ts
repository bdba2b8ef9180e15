/** How well the dragon lantern eats at a level: one row a level, from 1 without gaps. */
export interface Year2024DragonLightLevelRow {
  id: number;
  /** 福结 for this level; the first one lights it. */
  cost: number;
  /** Minutes that it chews on one portion, and how much of it that is. */
  dragonLightMoneyOffline: readonly [minutes: number, amount: number];
  dragonLightFuJieOffline: readonly [minutes: number, amount: number];
  dragonLightCloudOffline: readonly [minutes: number, amount: number];
  /** Minutes for each gift among it. */
  dragonLightGiftOfflineInterval: number;
  /** Hours after which its belly is full. */
  maxAccumulateHour: number;
}

declare module '@/cfg' {
  interface Tables {
    year2024_dragon_light_level_db: Year2024DragonLightLevelRow;
  }
}
