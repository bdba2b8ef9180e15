/** A level of the dragon lantern: one row a level, from 1 without gaps. */
export interface Year2024DragonLightLevelRow {
  id: number;
  /** 福结 needed for this level; those of the first level light the lantern. */
  cost: number;
  /** Minutes for each portion of money, and the amount of a portion. */
  dragonLightMoneyOffline: readonly [minutes: number, amount: number];
  dragonLightFuJieOffline: readonly [minutes: number, amount: number];
  dragonLightCloudOffline: readonly [minutes: number, amount: number];
  /** Minutes for each extra gift. */
  dragonLightGiftOfflineInterval: number;
  /** Hours after which the lantern is full. */
  maxAccumulateHour: number;
}

declare module '@/cfg' {
  interface Tables {
    year2024_dragon_light_level_db: Year2024DragonLightLevelRow;
  }
}
