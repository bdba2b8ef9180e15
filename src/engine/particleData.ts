/** A number drawn between two bounds, or one that is fixed. */
export type Spread = number | [low: number, high: number];

/** Where particles belong that have left: to the place where they came off, to the node's parent, or to the node. */
export const POSITION = { free: 0, relative: 1, grouped: 2 } as const;
export type PositionType = (typeof POSITION)[keyof typeof POSITION];

export interface ParticleData {
  /** One of them for each particle. */
  pictures: string[];
  /** Seconds in which new ones come; 0 for no end. */
  duration: number;
  /** New ones a second. */
  rate: number;
  /** New ones at the start, at once. */
  burst?: number;
  /** Seconds. */
  life: Spread;
  /** Particles come from a rectangle of this size round the node. */
  area?: [width: number, height: number];
  /** Degrees, counter-clockwise from the right. */
  angle: Spread;
  /** Units a second. */
  speed: Spread;
  /** Units a second, each second. */
  gravity?: [x: number, y: number];
  /** What is left of the speed after a second, 0–1. */
  drag?: number;
  /** Against the picture's own size, at the beginning and at the end. */
  size: [from: Spread, to: number];
  /** Degrees at the beginning, and degrees a second. */
  turn?: Spread;
  spin?: Spread;
  /** 0–1 over its life, evenly spaced. */
  alpha: number[];
  /** 0xrrggbb, one of them for each. */
  colors?: number[];
  position?: PositionType;
  blend?: 'normal' | 'add';
}
