/** A firework, by the item that launches it. */
export interface Year2024FireworksRow {
  id: number;
  /** 1: thrown, or launched from the rack. 2: a sparkler in the hand. 3: not for sale, follows a secret order. */
  type: 1 | 2 | 3;
  /** Price in 福结. */
  buyPriceOther: number;
  /** An animation of `anim_node_db`: those of `art/effects/lights.ts` are called `sky_<name>`. */
  animName: string;
  /** `effTime`: seconds from the launch to the burst. `effDurTime`: seconds for which the burst is seen. */
  effTime: number;
  effDurTime: number;
  /** Map units from the ground to the burst. */
  offsetY: number;
  /** A trail for each pair: it rises from the first to the second of these seconds after the launch. */
  emitTime: [start: number, end: number][];
  /** Seconds after the launch until the firework disappears from the ground. */
  destroyTime: number;
}
/** A secret order: after these fireworks, launched in this order, another one rises that the player hasn't lit. */
export interface Year2024FireworksEggRow {
  /** The firework that follows, of type 3. */
  id: number;
  ids: number[];
}
export interface Year2024FireworksConfigRow {
  id: number;
  /** `roleEmitCd`: seconds between two throws. `emitCd`: seconds until the rack has cooled down. */
  roleEmitCd: number;
  emitCd: number;
  /**
   * `cloudMax`: fireworks until the cloud over the square sneezes. `cloudRedBagDurTime`: seconds for which it sneezes. `cloudCdTime`: seconds for
   * which it then rests.
   */
  cloudMax: number;
  cloudRedBagDurTime: number;
  cloudCdTime: number;
  /**
   * `eggSpace`: seconds within which the next firework of a secret order must follow. `eggPlayWait`: seconds of silence before the secret firework.
   */
  eggSpace: number;
  eggPlayWait: number;
  /**
   * `eggBigRewardIds`: rare gifts, each given once. `eggBigRewardRatioAbout`: their chance in percent, and what each secret firework since the last
   * one adds.
   */
  eggBigRewardIds: number[];
  eggBigRewardRatioAbout: [first: number, each: number];
  /** Drop for a box without a rare gift. */
  eggSimpleDropId: number;
}

declare module '@/cfg' {
  interface Tables {
    year2024_fireworks_db: Year2024FireworksRow;
    year2024_fireworks_egg_db: Year2024FireworksEggRow;
    year2024_fireworks_config_db: Year2024FireworksConfigRow;
  }
}
