type Pair = [from: number, to: number];

/** How good a treasure is: 1 to 3 poor, 4 and 5 good, 6 a copy. */
export interface TreasureIdentificationItemLevelRow {
  id: number;
  name: string;
  /** The stamp that it gets. */
  icon: string;
  /** Chance, 0 to 1, that an auction takes it away when somebody else has won it. */
  caughtRatio: number;
}

/** What kind of things the dealer shows: 1 to everybody, the others from a certain purse on. */
export interface AntiqueItemLevelRow {
  id: number;
  weight: number;
  /** 元 that the player must have more than, to be shown any. */
  limitMoney: number;
  titleIcon: string;
}
export interface AntiqueItemRow {
  /** A row of `treasure_identification_item_db`: its name, its worth, and what it is in the bag. */
  id: number;
  level: number;
  /** 元, the fee that one lays down before one may ask. */
  bossPriceRange: Pair;
  /** Its front in large, and what is to be seen when it is turned over. */
  icon: string;
  backIcon: string;
  /** Where marks can sit, from the middle of the picture: half of the places in front, half on the back. */
  poses: [x: number, y: number][];
  bossSay: string;
  /** Good marks of its eight. */
  goodNum: Pair;
  /** A mark that it always has, on its back. */
  ownFlawId: number;
}
/** Something that is to be seen on an old thing. */
export interface AntiqueFlawRow {
  id: number;
  title: string;
  icon: string;
  /** What it usually is. On one thing or another it may be otherwise. */
  bGood: boolean;
  /** 0 to 1. */
  bGoodRatio: number;
  /** Percent of the fee by which the price moves when it is good here, and when it is bad. */
  priceRatioRange: Pair;
  priceRatioRange2: Pair;
  askSay: string[];
  bossSay: string[];
  bossSay2: string[];
  /** What the player says to that: when it is good here, and when it is bad. */
  roleSay: [good: string, bad: string];
  /** Percent of its price that somebody gains, in the mean, by mending this. */
  incomeRange: Pair;
  /** What mending adds to the price: percent of it, or 元. */
  repairAdd: [type: 1 | 2, value: number];
}
/** What the dealer thinks of a deal. */
export interface AntiqueSealRow {
  id: number;
  /** Of the price that was paid, divided by the worth, less 1. */
  range: Pair;
  icon: string;
}
export interface AntiqueBaseConfigRow {
  id: number;
  /** How often a day other things are brought out. */
  dailyRefreshCount: number;
  /** Percent: nothing is mended with more certainty. */
  repairMaxRatio: number;
}

declare module '@/cfg' {
  interface Tables {
    treasure_identification_item_level_db: TreasureIdentificationItemLevelRow;
    antique_item_level_db: AntiqueItemLevelRow;
    antique_item_db: AntiqueItemRow;
    antique_flaw_db: AntiqueFlawRow;
    antique_seal_db: AntiqueSealRow;
    antique_base_config_db: AntiqueBaseConfigRow;
  }
}
