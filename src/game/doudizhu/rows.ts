/** A card: thirteen of each suit, from the three to the two, then both jokers. */
export interface PokeRow {
  id: number;
  /** A `POCKER_NUMBER`. */
  value: number;
  /** The picture of the card. */
  spr: string;
  /** The card as a number for the solver: twos and jokers have no neighbours, so they fit into no sequence. */
  brokeValue: number;
}
/** An ending that the farmer can win, but with one lead only. */
export interface DoudizhuHopelessRow {
  id: number;
  /** 1 to 4: each day has one of each, in this order. */
  hardLevel: number;
  /** Ids of `poke_db`. A repeated id means the same rank in the next suit. */
  farmerCards: number[];
  landlordCards: number[];
  /** What 葛老爷子 says at the beginning: most of it is a hint. */
  says: string;
}
/** A level of the washing line, on which won hands are hung, with its prizes. */
export interface DoudizhuWarOrderLevelRow {
  id: number;
  level: number;
  /** Endings to be won on this level. */
  needExp: number;
  /** Free prizes, and those for a video. Only the first of each is shown. */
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
