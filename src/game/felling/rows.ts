type Pair = [number, number];

export interface FellingBaseConfigRow {
  id: number;
  /** Hours of the day between which a shift may begin. */
  openStartTime: number;
  openEndTime: number;
  treeAmount: Pair;
  /** `time`: real seconds of a shift. `workUseTime`: the game hours that it takes. */
  time: number;
  workUseTime: number;
  /** Changes of the body values by a shift. */
  feel: number;
  health: number;
  full: number;
}
export interface FellingTreeRow {
  id: number;
  weight: number;
  /** Hit points of the tree for each log in it. */
  hp: number;
  dropAmount: [logs: number, weight: number][];
  /** Kinds of logs. */
  woods: [itemId: number, weight: number][];
  /** Wear of the axe by one stroke. */
  expend: number;
  /** Chance of another find for a stroke that brings no log, in percent. */
  dropProbability: number;
  dropItems: [dropId: number, weight: number][];
}
export interface FellingSpilingRow {
  id: number;
  weight: number;
  /** Chance of an axe in percent. */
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
  /** Item id. */
  id: number;
  /** 元 for one log. */
  sellPrice: number;
}
/** An axe for felling. The best one in the bag is used first. */
export interface AxeRow {
  id: number;
  /** Hit points that a stroke takes off a tree: least and most. */
  attacks: Pair;
  /** Picture in the player's hand. */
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
