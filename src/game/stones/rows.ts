import type { AuctionWordRow, BidderRow } from '@/world/auction/AuctionNpc';

type Range = [least: number, most: number];
/** An id, or a number, with its weight in the draw from its list. */
type Pair = [what: number, weight: number];
/** Place on the picture of the stone, from its middle. */
type Spot = [x: number, y: number];

/** Where a kind of stone is sold. The shop has those below `AUCTION`, the auction those above `BOOTH`. */
export enum GAMBLE_STONE_SELL_TYPE {
  BOOTH = 1,
  AUCTION = 2,
}
export enum GAMBLE_STONES_FLAW_TYPE {
  DEFECT = 1,
  CRACK = 2,
  /** A point behind which there is jade. */
  REAL_POINT = 3,
  /** A point that looks the same by lamplight, without jade behind it. */
  FEAK_POINT = 4,
}

export interface GambleStoneConfigRow {
  id: number;
  /** Number of stones in the shop each day. */
  stoneShopAmount: number;
  /** The mark that stands for a crack in the skin. */
  crackDefectId: number;
  cottonEffectId: number;
  auctionStoneAmountRange: Range;
  auctionNpcAmountRange: Range;
  /** Seconds of a countdown, in which others can bid. */
  auctionWaitTime: number;
  /** The vendor's patience at the beginning of a haggle. */
  maxPatience: number;
  /** Percent of `maxPatience` that are used up when each of the three flames begins to burn. */
  patienceEffect: [number, number, number];
}
export interface GambleRawStoneRow {
  id: number;
  name: string;
  /** Its item in the bag. */
  itemId: number;
  icon: string;
  crackIcon: string;
  /** The rim of the cut face, which is drawn above the jade. */
  stoneHoleTex: string;
  /** The cut face itself, from which the jade takes its shape. */
  stoneHoleBlackTex: string;
  /** Only for testers. */
  quality: number;
  /** In kilograms. */
  weights: Range;
  /** 元 a kilogram. */
  unitPrice: number;
  sellType: GAMBLE_STONE_SELL_TYPE;
  /** Weight with which this kind is drawn for the shop, or for the auction. */
  refreshWeight: number;
  /** Percent of the first price by which each bid goes up. */
  auctionIncrease: number;
  defectAmount: Pair[];
  defectIds: Pair[];
  /** Places of its marks, at least as many as it can have. */
  defectPoses: Spot[];
  crackPos: Spot;
  jadeAmount: Pair[];
  jadeIds: Pair[];
  jadePoses: Spot[];
  /** Chance of jade in percent. */
  jadeiteProbability: Range;
  /** Kilograms of jade in a kilogram of stone. */
  jadeWeight: number;
  breedIds: Pair[];
  colourIds: Pair[];
  blemishIds: Pair[];
  jadeCrackPoses: [effectId: number, x: number, y: number, scale: number][];
}
/** A mark on the skin of a stone, which hints at what is inside. */
export interface GambleStoneFlawRow {
  id: number;
  type: GAMBLE_STONES_FLAW_TYPE;
  name: string;
  icon: string;
  /** Scale of its picture on the stone. */
  dimension: number;
  priceRepair: Range;
  breedIds: Pair[];
  colourIds: Pair[];
  blemishIds: Pair[];
  /** Percent by which it makes cotton likelier. */
  cottonRatio: number;
  /** Steps with which a haggle about it can begin. */
  bargainBeginIds: number[];
}
/** A colour, a crack or cotton in a jade. */
export interface GambleJadeEffectRow {
  id: number;
  name: string;
  /** Its line in the bill. */
  desc1: string;
  introduce: string;
  /** Factor for the price. */
  priceRepair: Range;
  icon: string;
}
export interface GambleJadeTypeRow {
  id: number;
  name: string;
  /** 元 a kilogram. */
  price: number;
}
/** A jade of one breed and one colour. */
export interface GambleJadePictureRow {
  id: number;
  typeId: number;
  colourId: number;
  /** Its item in the bag. */
  itemId: number;
  colorTex: string;
  cottonTex: string;
}
export interface GambleJadeGradeRow {
  id: number;
  /** The lowest value of this grade, and the value at which it ends. */
  area: Range;
  icon: string;
}
/** A step of a haggle. One without answers ends it. */
export interface GambleStoneFlawBargainStoryRow {
  id: number;
  /** The vendor's line; "%d" stands for the amount of `optionEffects1` in 元. */
  shopperWord: string;
  optionEffects1: number;
  /** Answers of the player, at most four. */
  textOptions: string[];
  /** The player's words for each answer; "%d" stands for the amount of `optionEffects2` in 元. */
  myselfWords: string[];
  optionEffects2: number[];
  /** Whether the answer changes the price by that amount. */
  takeEffect: boolean[];
  expendPatience: number[];
  optionJumpId: number[];
  /** Steps that can follow when the vendor has no patience left. */
  failBargainIds: number[];
}
export interface GambleStoneFlawBargainOptionRow {
  id: number;
  /** Percent of the first price. */
  range: Range;
}
/** A line of the two old men who comment on the cutting. */
export interface GambleStoneCutWordRow {
  id: number;
  /** 1 before a stone is chosen, 2 before it is cut, 3 while it is, 4 when it lies open. */
  type: 1 | 2 | 3 | 4;
  /** 1 sits to the left, 2 to the right. */
  speaker: 1 | 2;
  content: string;
  /** Marks that a line of type 2 is about; empty for lines that always fit. */
  stoneEffectId: number[];
  /** Effects that a line of type 4 is about; empty for lines about an empty stone. */
  jadeEffectId: number[];
}
/** How a person bids for one kind of stone. */
export interface GambleStoneAuctionNpcRow extends BidderRow {
  id: number;
  /** The kind of stone that is sold. */
  itemId: number;
}

declare module '@/cfg' {
  interface Tables {
    gamble_stone_config_db: GambleStoneConfigRow;
    gamble_raw_stone_db: GambleRawStoneRow;
    gamble_stone_flaw_db: GambleStoneFlawRow;
    gamble_jade_effect_db: GambleJadeEffectRow;
    gamble_jade_type_db: GambleJadeTypeRow;
    gamble_jade_picture_db: GambleJadePictureRow;
    /** Grades of a jade, by its price as a part of the price without colour, crack and cotton. */
    gamble_jade_quality_db: GambleJadeGradeRow;
    /** Grades of a cut, by the profit as a part of what was paid. */
    gamble_jade_rate_db: GambleJadeGradeRow;
    gamble_stone_flaw_bargain_story_db: GambleStoneFlawBargainStoryRow;
    gamble_stone_flaw_bargain_option_db: GambleStoneFlawBargainOptionRow;
    gamble_stone_cut_word_db: GambleStoneCutWordRow;
    gamble_stone_auction_npc_db: GambleStoneAuctionNpcRow;
    stone_auction_not_add_word_db: AuctionWordRow;
  }
}
