import type { Point } from '@/engine/geometry';

interface NotUse {
  /** Its corners, from the lower left corner of the first cell. */
  corners: readonly Point[];
  /** What grows there, and where the picture's lower left corner lies. */
  picture: string;
  at: Point;
}

/** Ground on which nobody may build, by the number of the area in which it lies. */
export const notUse: Readonly<Record<number, NotUse>> = {
  // The bees were here first.
  6: {
    corners: [
      { x: 795, y: 250 },
      { x: 850, y: 195 },
      { x: 975, y: 190 },
      { x: 1045, y: 240 },
      { x: 1035, y: 325 },
      { x: 950, y: 365 },
      { x: 845, y: 355 },
    ],
    picture: 'game/building/beeBed',
    at: { x: 785, y: 180 },
  },
};
