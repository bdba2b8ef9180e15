type Pair = [from: number, to: number];

/** A grade of treasures. Ids 1 to 3 are poor, 4 and 5 good, 6 is a copy. */
export interface TreasureIdentificationItemLevelRow {
  id: number;
  name: string;
  /** Stamp on things of this grade. */
  icon: string;
  /** Chance, 0 to 1, that the thing is confiscated after another bidder has won it. */
  caughtRatio: number;
}

/** A price level of the dealer's things. Level 1 is shown to everybody, the others need money in hand. */
export interface AntiqueItemLevelRow {
  id: number;
  weight: number;
  /** The level is shown only to a player with more than this many 元. */
  limitMoney: number;
  titleIcon: string;
}
export interface AntiqueItemRow {
  /** Also the id of its row in `treasure_identification_item_db`, which has its name and worth. */
  id: number;
  level: number;
  /** Fee in 元 that the player pays before asking questions. */
  bossPriceRange: Pair;
  /** Large pictures of the front and the back. */
  icon: string;
  backIcon: string;
  /** Places for marks, measured from the middle of the picture: the first half in front, the others on the back. */
  poses: [x: number, y: number][];
  bossSay: string;
  /** How many of its eight marks are good, at least and at most. */
  goodNum: Pair;
  /** Id of the mark that belongs to this thing, always on its back. */
  ownFlawId: number;
}
/** A kind of mark that antiques can have. */
export interface AntiqueFlawRow {
  id: number;
  title: string;
  icon: string;
  /** Whether it is usually a good sign. On a single thing it can be the opposite. */
  bGood: boolean;
  /** Chance, 0 to 1, that it is a good sign. */
  bGoodRatio: number;
  /** Percent of the fee by which the price moves: `priceRatioRange` if the mark is good on this thing, `priceRatioRange2` if it is bad. */
  priceRatioRange: Pair;
  priceRatioRange2: Pair;
  askSay: string[];
  bossSay: string[];
  bossSay2: string[];
  /** The player's reply to the dealer's answer. */
  roleSay: [good: string, bad: string];
  /** Percent of its price that a thing gains on average when this is repaired. */
  incomeRange: Pair;
  /** What a repair adds to the price: percent of it for type 1, 元 for type 2. */
  repairAdd: [type: 1 | 2, value: number];
}
/** The dealer's seal under a deal, which says how good it was. */
export interface AntiqueSealRow {
  id: number;
  /** Price divided by worth, less 1: below 0 the player has paid less than the thing is worth. */
  range: Pair;
  icon: string;
}
export interface AntiqueBaseConfigRow {
  id: number;
  /** Times a day that the player can ask for other things. */
  dailyRefreshCount: number;
  /** Highest chance of a repair, in percent. */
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
