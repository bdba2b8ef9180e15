/** The speed of a figure's walking animation. */
export interface RoleMoveAnimRow {
  /** The animation. */
  id: string;
  /** Speed of the animation when the figure moves 100 map units a second. */
  playRatioEverHundred: number;
}
declare module '@/cfg' {
  interface Tables {
    role_move_anim_db: RoleMoveAnimRow;
  }
}
