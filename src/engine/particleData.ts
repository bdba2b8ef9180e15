/** A number drawn between two bounds, or one that is fixed. */
export type Spread = number | [low: number, high: number];

/**
 * What carries flying particles along when it moves. `free`: nothing. `relative`: the parent of the node from which they come. `grouped`: that node
 * itself.
 */
export const POSITION = { free: 0, relative: 1, grouped: 2 } as const;
export type PositionType = (typeof POSITION)[keyof typeof POSITION];

export interface ParticleData {
  /** Pictures, one of them drawn at random for each particle. */
  pictures: string[];
  /** Seconds for which new particles come; 0 for no end. */
  duration: number;
  /** New particles per second. */
  rate: number;
  /** Particles that come at once at the start. */
  burst?: number;
  /** Seconds that a particle lives. */
  life: Spread;
  /** Size of the rectangle around the node from which particles come. */
  area?: [width: number, height: number];
  /** Direction in degrees, counter-clockwise from the right. */
  angle: Spread;
  /** Units per second. */
  speed: Spread;
  /** Change of the speed in units per second, each second. */
  gravity?: [x: number, y: number];
  /** Part of the speed that is left after a second, 0–1. */
  drag?: number;
  /** Factor on the picture's own size, at the beginning and at the end. */
  size: [from: Spread, to: number];
  /** `turn`: degrees at the beginning. `spin`: degrees per second. */
  turn?: Spread;
  spin?: Spread;
  /** Opacity, 0–1, at evenly spaced times of a particle's life. */
  alpha: number[];
  /** Colours, 0xrrggbb, one of them drawn at random for each particle. */
  colors?: number[];
  position?: PositionType;
  blend?: 'normal' | 'add';
}
