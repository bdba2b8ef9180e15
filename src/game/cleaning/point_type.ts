/** Kinds of points, and of what happens there. */
export const point_type = { reward: 1, event: 2, supply: 3, task: 4, start: 5 } as const;
export type PointType = (typeof point_type)[keyof typeof point_type];
