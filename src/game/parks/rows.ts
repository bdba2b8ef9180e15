export interface MoneyTreeBaseConfigRow {
  id: number;
  /** Game days between two refills. */
  shakeDropCd: number;
  /** Shakes after a refill. */
  shakeCount: number;
  /** Least and most draws from `dropId` for one shake. */
  dropMoneyNum: readonly [least: number, most: number];
  dropId: number;
  /** Lines of the player while things fall; at most 16 characters. */
  words: readonly string[];
}

/** A decoration for the park: an item with a `mapIcon`. */
export interface ParkDecorationItemRow {
  id: number;
  /** Animation of the people at the morning exercises while this is the latest decoration. */
  pose: string;
  /** Line of their leader for that exercise; at most 16 characters. */
  says: string;
}

/** A piece of litter in the park. */
export interface ParkGarbageRow {
  id: number;
  /** Path point of the piece. */
  posName: string;
  icon: string;
  /** Line of the player; at most 16 characters. */
  says: string;
}

declare module '@/cfg' {
  interface Tables {
    money_tree_base_config_db: MoneyTreeBaseConfigRow;
    park_decoration_item_db: ParkDecorationItemRow;
    park_garbage_db: ParkGarbageRow;
  }
}
