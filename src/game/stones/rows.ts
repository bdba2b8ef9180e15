import type { AuctionWordRow, BidderRow } from '@/world/auction/AuctionNpc';

type Range = [least: number, most: number];
/** Something and how likely it is, beside the others of its list. */
type Pair = [what: number, weight: number];
/** From the middle of the picture of the stone. */
type Spot = [x: number, y: number];

/** Where a kind of stone is sold. The shelf has those below `AUCTION`, the auction those above `BOOTH`. */
export enum GAMBLE_STONE_SELL_TYPE {
  BOOTH = 1,
  AUCTION = 2,
}
export enum GAMBLE_STONES_FLAW_TYPE {
  DEFECT = 1,
  CRACK = 2,
  /** Jade shines through. */
  REAL_POINT = 3,
  /** Looks the same by lamplight. */
  FEAK_POINT = 4,
}

export interface GambleStoneConfigRow {
  id: number;
  /** Stones that lie on the shelf each day. */
  stoneShopAmount: number;
  /** The mark that stands for a crack in the skin. */
  crackDefectId: number;
  cottonEffectId: number;
  auctionStoneAmountRange: Range;
  auctionNpcAmountRange: Range;
  /** Seconds. */
  auctionWaitTime: number;
  /** What the vendor bears in one haggle. */
  maxPatience: number;
  /** Percent of it that are spent when each of the three flames burns. */
  patienceEffect: [number, number, number];
}
export interface GambleRawStoneRow {
  id: number;
  name: string;
  /** What it is in the bag. */
  itemId: number;
  icon: string;
  crackIcon: string;
  /** The rim of the cut face, which lies over the jade. */
  stoneHoleTex: string;
  /** The cut face itself, which is the shape of the jade. */
  stoneHoleBlackTex: string;
  /** Only for testers. */
  quality: number;
  /** Kilograms. */
  weights: Range;
  /** 元 a kilogram. */
  unitPrice: number;
  sellType: GAMBLE_STONE_SELL_TYPE;
  /** How often it lies on the shelf, or comes under the hammer. */
  refreshWeight: number;
  /** By how many percent of the first price each bid goes up. */
  auctionIncrease: number;
  defectAmount: Pair[];
  defectIds: Pair[];
  /** At least as many as it can have marks. */
  defectPoses: Spot[];
  crackPos: Spot;
  jadeAmount: Pair[];
  jadeIds: Pair[];
  jadePoses: Spot[];
  /** Percent. */
  jadeiteProbability: Range;
  /** Kilograms of jade in a kilogram of stone. */
  jadeWeight: number;
  breedIds: Pair[];
  colourIds: Pair[];
  blemishIds: Pair[];
  jadeCrackPoses: [effectId: number, x: number, y: number, scale: number][];
}
/** Something that can be seen on the skin of a stone, and what it tells about the inside. */
export interface GambleStoneFlawRow {
  id: number;
  type: GAMBLE_STONES_FLAW_TYPE;
  name: string;
  icon: string;
  /** How large its marker is. */
  dimension: number;
  priceRepair: Range;
  breedIds: Pair[];
  colourIds: Pair[];
  blemishIds: Pair[];
  /** Percent by which cotton gets more likely. */
  cottonRatio: number;
  /** How a haggle about it can begin. */
  bargainBeginIds: number[];
}
/** A colour, a crack or cotton in a jade. */
export interface GambleJadeEffectRow {
  id: number;
  name: string;
  /** Its line in the bill. */
  desc1: string;
  introduce: string;
  /** Times the price. */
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
  /** What it is in the bag. */
  itemId: number;
  colorTex: string;
  cottonTex: string;
}
export interface GambleJadeGradeRow {
  id: number;
  /** From the first on, below the second. */
  area: Range;
  icon: string;
}
/** A step of a haggle. One without answers ends it. */
export interface GambleStoneFlawBargainStoryRow {
  id: number;
  /** The vendor's line; "%d" is the sum of `optionEffects1`. */
  shopperWord: string;
  optionEffects1: number;
  /** At most four. */
  textOptions: string[];
  /** What the player says then; "%d" is the sum of `optionEffects2`. */
  myselfWords: string[];
  optionEffects2: number[];
  /** Whether the answer changes the price by that sum. */
  takeEffect: boolean[];
  expendPatience: number[];
  optionJumpId: number[];
  /** Where it leads when the vendor has no patience left. */
  failBargainIds: number[];
}
export interface GambleStoneFlawBargainOptionRow {
  id: number;
  /** Percent of the first price. */
  range: Range;
}
/** What the two old men say while a stone is cut. */
export interface GambleStoneCutWordRow {
  id: number;
  /** 1 before a stone is chosen, 2 before it is cut, 3 while it is, 4 when it lies open. */
  type: 1 | 2 | 3 | 4;
  /** 1 sits to the left, 2 to the right. */
  speaker: 1 | 2;
  content: string;
  /** Marks that a line of type 2 is about; none for those that always fit. */
  stoneEffectId: number[];
  /** What a line of type 4 is about; none for those about an empty stone. */
  jadeEffectId: number[];
}
/** How somebody bids for one kind of stone. */
export interface GambleStoneAuctionNpcRow extends BidderRow {
  id: number;
  /** The kind of stone under the hammer. */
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
    /** By parts of its price without colour, crack and cotton. */
    gamble_jade_quality_db: GambleJadeGradeRow;
    /** By what was won, as a part of what was paid. */
    gamble_jade_rate_db: GambleJadeGradeRow;
    gamble_stone_flaw_bargain_story_db: GambleStoneFlawBargainStoryRow;
    gamble_stone_flaw_bargain_option_db: GambleStoneFlawBargainOptionRow;
    gamble_stone_cut_word_db: GambleStoneCutWordRow;
    gamble_stone_auction_npc_db: GambleStoneAuctionNpcRow;
    stone_auction_not_add_word_db: AuctionWordRow;
  }
}
