/** A fish or a treasure box in the sea at night. */
export interface FishShadowRow {
  id: number;
  /** 1 a fish, 2 a treasure box. */
  type: 1 | 2;
  /** Weight in the draw of a new fish. */
  weight: number;
  /** Chance that the fish fights on the hook, from 0 to 1. */
  struggleRatio: number;
  /** Id in `drop_db` of what the player gets for the catch. */
  drop: number;
  /** Experience for the player's fishing level. */
  exp: number;
  /** Name of the picture in `game/boat`. With `Hooked` at the end, it is the name of the picture on the hook. */
  picture: string;
  /** Design units a second. The next field, `depth`, is in design units above the middle of the screen. */
  speed: number;
  depth: readonly [deepest: number, highest: number];
  /** The hook catches the fish at this distance from its middle, in design units. */
  reach: number;
  /** Lines that the fish may say when a light falls on it. */
  words: string[];
}

declare module '@/cfg' {
  interface Tables {
    fish_shadow_db: FishShadowRow;
  }
}
