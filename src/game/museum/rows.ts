/** 1 everyday, 2 fine, 3 rare, 4 the best there is. */
export type Grade = 1 | 2 | 3 | 4;

/** A lump of mud with something in it, one for each grade. */
export interface UnknownRelicRow {
  /** What it is in the bag. */
  id: number;
  name: string;
  icon: string;
  bigIcon: string;
  desc: string;
  relicQuality: Grade;
  /** Percent: who looks closely finds that it is of the next grade. */
  upLvRatio: number;
  /** What nobody has seen yet comes first. */
  bExcludeOwn: boolean;
  /** How often it lies below the museum. */
  weight: number;
}
export interface RelicRow {
  /** What it is in the bag; its stand in the hall has the same number. */
  id: number;
  name: string;
  icon: string;
  /** What the sign beside it tells. */
  desc: string;
  relicQuality: Grade;
  /** How likely it is found among those of its grade. */
  weight: number;
  /** Points for each that is given away. */
  donateProfit: number;
  /** The collection to which it belongs. */
  type: number;
}
export interface RelicCollectRow {
  id: number;
  name: string;
  desc: string;
  /** Once, when all of it stands in the hall. */
  rewards: [itemId: number, amount: number][];
}
export interface MuseumShopRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** A word on the corner. */
  tag: string;
  /** Museum points apiece. */
  price: number;
  /** A pool of `drop2_db`. */
  dropId: number;
  /** So many until the shelf is filled again, on Mondays or after a video. */
  limit: number;
  /** Is there once. */
  bCanNotSupply?: boolean;
  /** Kinds of relics that must stand in the hall first, and how it is said. */
  needKinds?: number;
  lockDesc: string;
}
export interface MuseumBaseConfigRow {
  id: number;
  blindBoxShopId: number;
  ratioSpecialItemId: number;
  /** After so many boxes the special thing comes for certain, once. */
  blindBoxGuaranteedCount: number;
}

declare module '@/cfg' {
  interface Tables {
    museum_unknown_relic_db: UnknownRelicRow;
    museum_relic_db: RelicRow;
    museum_relic_collect_db: RelicCollectRow;
    museum_shop_db: MuseumShopRow;
    museum_base_config_db: MuseumBaseConfigRow;
  }
}
