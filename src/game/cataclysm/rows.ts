/** A kind of work that rebuilds the town: ids as in `play_method`. */
export interface PlayMethodRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  startDesc: string;
  /** Whole hours between which it can begin, and how many game hours it takes. */
  openStartTime: number;
  openEndTime: number;
  workUseTime: number;
  full: number;
  health: number;
  /** Items that it may bring, to show beforehand. */
  rewards: number[];
  unlockCondition: string;
  lockDesc: string;
  workPlace: string;
  pathPoint: string;
  /** With gloves: the chance of a gift box for each delivery, 0 to 1, and what is in one. */
  dropRatio: number;
  dropId: number;
}

declare module '@/cfg' {
  interface Tables {
    play_method_db: PlayMethodRow;
  }
}
