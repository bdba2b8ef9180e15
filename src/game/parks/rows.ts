export interface MoneyTreeBaseConfigRow {
  id: number;
  /** Days of the game from one refill to the next. */
  shakeDropCd: number;
  /** How often it can be shaken then. */
  shakeCount: number;
  /** Least and most draws from `dropId` for one shake. */
  dropMoneyNum: readonly [least: number, most: number];
  dropId: number;
  /** What the player says while it falls; at most 16 signs. */
  words: readonly string[];
}

/** Something that can be put up in the park: an item with a `mapIcon`. */
export interface ParkDecorationItemRow {
  id: number;
  /** The motion in which the morning exercises follow it … */
  pose: string;
  /** … and what their leader calls it; at most 16 signs. */
  says: string;
}

/** A piece of litter in the park. */
export interface ParkGarbageRow {
  id: number;
  /** The path point where it lies. */
  posName: string;
  icon: string;
  /** What the player thinks of it; at most 16 signs. */
  says: string;
}

declare module '@/cfg' {
  interface Tables {
    money_tree_base_config_db: MoneyTreeBaseConfigRow;
    park_decoration_item_db: ParkDecorationItemRow;
    park_garbage_db: ParkGarbageRow;
  }
}
