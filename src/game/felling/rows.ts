type Pair = [number, number];

export interface FellingBaseConfigRow {
  id: number;
  /** Hours of the day between which a shift may begin. */
  openStartTime: number;
  openEndTime: number;
  treeAmount: Pair;
  /** Seconds of a shift, and the game hours that it takes. */
  time: number;
  workUseTime: number;
  /** What it does to the body. */
  feel: number;
  health: number;
  full: number;
}
export interface FellingTreeRow {
  id: number;
  weight: number;
  /** Points for each log. */
  hp: number;
  dropAmount: [logs: number, weight: number][];
  /** What its logs are. */
  woods: [itemId: number, weight: number][];
  /** Wear of the axe by one stroke. */
  expend: number;
  /** Percent, for a stroke that brings no log. */
  dropProbability: number;
  dropItems: [dropId: number, weight: number][];
}
export interface FellingSpilingRow {
  id: number;
  weight: number;
  /** Percent. */
  axeProbability: number;
  axes: [itemId: number, weight: number][];
}
export interface FellingGressRow {
  id: number;
  weight: number;
  dropItems: [dropId: number, weight: number][];
}
export interface FellingDropRow {
  id: number;
  item: [itemId: number, amount: number];
}
export interface FellingWoodRow {
  /** What it is in the bag. */
  id: number;
  /** 元 for one. */
  sellPrice: number;
}
/** The best one first: the first that is held is taken. */
export interface AxeRow {
  id: number;
  /** Points that a stroke takes. */
  attacks: Pair;
  /** Its picture in the hand. */
  attName: string;
}

declare module '@/cfg' {
  interface Tables {
    felling_base_config_db: FellingBaseConfigRow;
    felling_tree_db: FellingTreeRow;
    felling_spiling_db: FellingSpilingRow;
    felling_gress_db: FellingGressRow;
    felling_drop_db: FellingDropRow;
    felling_wood_db: FellingWoodRow;
    axe_db: AxeRow;
  }
}
