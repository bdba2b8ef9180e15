/** A level of the dragon lantern: one row a level, from 1 without gaps. */
export interface Year2024DragonLightLevelRow {
  id: number;
  /** 福结 needed for this level. Those of the first level light the lantern. */
  cost: number;
  /** Real minutes until the next portion, and its size: money, 福结 and dragon wood. */
  dragonLightMoneyOffline: readonly [minutes: number, amount: number];
  dragonLightFuJieOffline: readonly [minutes: number, amount: number];
  dragonLightCloudOffline: readonly [minutes: number, amount: number];
  /** Real minutes between two extra gifts. */
  dragonLightGiftOfflineInterval: number;
  /** Real hours after which the lantern is full. */
  maxAccumulateHour: number;
}

declare module '@/cfg' {
  interface Tables {
    year2024_dragon_light_level_db: Year2024DragonLightLevelRow;
  }
}
