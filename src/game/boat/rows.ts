/** What swims or lies in the sea by night. */
export interface FishShadowRow {
  id: number;
  /** 1 a fish, 2 a treasure box. */
  type: 1 | 2;
  /** How often it is one of these. */
  weight: number;
  /** 0 to 1: how likely it is that it fights. */
  struggleRatio: number;
  /** Rows of `drop_db`: what it brings. */
  drop: number;
  /** Towards the next level of fishing. */
  exp: number;
  /** `game/boat/<picture>`, and the same on the hook. */
  picture: string;
  /** Points a second, and between which depths, from the middle of the screen. */
  speed: number;
  depth: readonly [deepest: number, highest: number];
  /** How far beside its middle the hook still holds it. */
  reach: number;
  /** When somebody switches the light on. */
  words: string[];
}

declare module '@/cfg' {
  interface Tables {
    fish_shadow_db: FishShadowRow;
  }
}
