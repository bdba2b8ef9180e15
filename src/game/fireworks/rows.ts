/** What goes up, by the item that one lights. */
export interface Year2024FireworksRow {
  id: number;
  /** 1 thrown, or set in the rack. 2 burns in the hand. 3 nobody sells: it follows a secret order. */
  type: 1 | 2 | 3;
  /** 福结 */
  buyPriceOther: number;
  /** An animation of `anim_node_db`: those of `art/effects/lights.ts` are called `sky_<name>`. */
  animName: string;
  /** Seconds from the launch to the burst, and how long it is to be seen. */
  effTime: number;
  effDurTime: number;
  /** Map units from the ground to the burst. */
  offsetY: number;
  /** Seconds after the launch: a trail rises from the first to the second. */
  emitTime: [start: number, end: number][];
  /** Seconds after which nothing of it stands on the ground any more. */
  destroyTime: number;
}
/** Launched in this order, they are followed by something that nobody has lit. */
export interface Year2024FireworksEggRow {
  /** What follows: a firework of type 3. */
  id: number;
  ids: number[];
}
export interface Year2024FireworksConfigRow {
  id: number;
  /** Seconds between two throws, and until the rack has cooled down. */
  roleEmitCd: number;
  emitCd: number;
  /** So many fireworks tickle the cloud over the square until it sneezes. Then it does so for some seconds, and has to rest for others. */
  cloudMax: number;
  cloudRedBagDurTime: number;
  cloudCdTime: number;
  /** Seconds within which the next one of a secret order has to follow, and of silence before the answer. */
  eggSpace: number;
  eggPlayWait: number;
  /** Each of them once. The chance in per cent, and what each secret firework since the last one adds to it. */
  eggBigRewardIds: number[];
  eggBigRewardRatioAbout: [first: number, each: number];
  /** What is in the box otherwise. */
  eggSimpleDropId: number;
}

declare module '@/cfg' {
  interface Tables {
    year2024_fireworks_db: Year2024FireworksRow;
    year2024_fireworks_egg_db: Year2024FireworksEggRow;
    year2024_fireworks_config_db: Year2024FireworksConfigRow;
  }
}
