/** A fish or a treasure box in the sea at night. */
export interface FishShadowRow {
  id: number;
  /** 1 a fish, 2 a treasure box. */
  type: 1 | 2;
  /** Weight in the draw of a new fish. */
  weight: number;
  /** Chance that it fights on the hook, from 0 to 1. */
  struggleRatio: number;
  /** Id in `drop_db` of what the player gets for it. */
  drop: number;
  /** Experience for the player's fishing level. */
  exp: number;
  /** Name of its picture in `game/boat`; with `Hooked` behind it, that on the hook. */
  picture: string;
  /** Design units a second. The `depth` below is counted from the middle of the screen. */
  speed: number;
  depth: readonly [deepest: number, highest: number];
  /** Distance from its middle at which the hook catches it, in design units. */
  reach: number;
  /** Lines that it may say when a light falls on it. */
  words: string[];
}

declare module '@/cfg' {
  interface Tables {
    fish_shadow_db: FishShadowRow;
  }
}
