import type { Point } from '@/engine/geometry';

interface NotUse {
  /** Corners of the area, counted from the lower left corner of the first cell. */
  corners: readonly Point[];
  /** The picture of what covers the area, and the position of its lower left corner. */
  picture: string;
  at: Point;
}

/** Areas where nothing can be built, by number of their ground. */
export const notUse: Readonly<Record<number, NotUse>> = {
  // Beehives.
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
