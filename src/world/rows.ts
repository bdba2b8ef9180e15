/** How quickly a figure's legs go. */
export interface RoleMoveAnimRow {
  /** The animation. */
  id: string;
  /** Play rate at 100 map units a second. */
  playRatioEverHundred: number;
}
declare module '@/cfg' {
  interface Tables {
    role_move_anim_db: RoleMoveAnimRow;
  }
}
