/** Kinds of points on the plan, and of the events at these points. */
export const point_type = { reward: 1, event: 2, supply: 3, task: 4, start: 5 } as const;
export type PointType = (typeof point_type)[keyof typeof point_type];

/** Tools of the plan: drawing the route, or wiping it out. `running`: the sweeper drives the route. */
export const jinren_game_state = { planning: 1, cleaning: 2, running: 3 } as const;
export type JinrenGameState = (typeof jinren_game_state)[keyof typeof jinren_game_state];

/** Sides of a cell. */
export const directionType = { left: 1, top: 2, right: 3, bottom: 4 } as const;
/** Shapes of the route in one cell: the side where it comes in, and the side where it goes out. */
export const lineType = {
  left_top: 1,
  left_right: 2,
  left_bottom: 3,
  top_right: 4,
  top_bottom: 5,
  top_left: 6,
  right_bottom: 7,
  right_left: 8,
  right_top: 9,
  bottom_left: 10,
  bottom_top: 11,
  bottom_right: 12,
} as const;
