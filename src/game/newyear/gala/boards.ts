/** Scale of the stage on the screen: design units for one stage unit. */
export const SCALE = 0.66;

/** Places on the stage. Performers without a task wait at the first. */
export const points = {
  后台: [-960, 70],
  左侧: [-720, 64],
  左: [-400, 64],
  左中: [-200, 58],
  中: [0, 62],
  右中: [190, 58],
  右: [385, 66],
  右侧: [720, 64],
  鼓后: [430, 100],
  前: [-70, 34],
} as const;
export type Spot = keyof typeof points;

/** Distance from the middle at which the curtain hides a performer. */
export const WINGS = 700;

/** Pieces of scenery for some evenings. */
export const props = {
  drum: { x: 430, y: 80, width: 160, height: 150 },
  hat: { x: 90, y: 78, width: 120, height: 110 },
  steamer: { x: 0, y: 78, width: 130, height: 110 },
} as const;
