/** A card: thirteen of each suit, from the three to the two, then both jokers. */
export interface PokeRow {
  id: number;
  /** A `POCKER_NUMBER`. */
  value: number;
  /** Its face. */
  spr: string;
  /** The same for who computes endings: there, nothing but a true neighbour is one more. */
  brokeValue: number;
}
/** An ending in which the farmer leads and wins, by one lead only. */
export interface DoudizhuHopelessRow {
  id: number;
  /** 1 to 4: each day has one of each, in this order. */
  hardLevel: number;
  /** Ids of `poke_db`. One that stands there again is the same card of the next suit. */
  farmerCards: number[];
  landlordCards: number[];
  /** 葛老爷子, when he has laid it out. He can't keep anything to himself. */
  says: string;
}
/** A stretch of the washing line on which won hands are hung. */
export interface DoudizhuWarOrderLevelRow {
  id: number;
  level: number;
  /** Hands to be won on this stretch. */
  needExp: number;
  /** [item, amount]; of each, the first is shown. */
  normalRewards: [itemId: number, amount: number][];
  adRewards: [itemId: number, amount: number][];
}

declare module '@/cfg' {
  interface Tables {
    poke_db: PokeRow;
    doudizhu_hopeless_db: DoudizhuHopelessRow;
    doudizhu_war_order_level_db: DoudizhuWarOrderLevelRow;
  }
}
