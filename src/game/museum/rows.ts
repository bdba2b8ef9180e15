/** 1: common, 2: fine, 3: rare, 4: best. */
export type Grade = 1 | 2 | 3 | 4;

/** A lump of mud with a relic inside, one for each grade. */
export interface UnknownRelicRow {
  /** The item. */
  id: number;
  name: string;
  icon: string;
  bigIcon: string;
  desc: string;
  relicQuality: Grade;
  /** Percent of lumps that turn out to be of the next grade. */
  upLvRatio: number;
  /** Relics that the player has never had are drawn first. */
  bExcludeOwn: boolean;
  /** Weight in the draw for a pit. */
  weight: number;
}
export interface RelicRow {
  /** The item, which is also the number of its stand in the hall. */
  id: number;
  name: string;
  icon: string;
  /** The text on its sign. */
  desc: string;
  relicQuality: Grade;
  /** Weight among the relics of its grade. */
  weight: number;
  /** Museum points for donating one. */
  donateProfit: number;
  /** Its collection. */
  type: number;
}
export interface RelicCollectRow {
  id: number;
  name: string;
  desc: string;
  /** For the whole collection, once. */
  rewards: [itemId: number, amount: number][];
}
export interface MuseumShopRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** A short word on the corner. */
  tag: string;
  /** Museum points for one. */
  price: number;
  /** A pool of `drop2_db`. */
  dropId: number;
  /** Most pieces until the shop is restocked, on Mondays or by a video. */
  limit: number;
  /** Never restocked. */
  bCanNotSupply?: boolean;
  /** Number of donated kinds needed, and the text for it. */
  needKinds?: number;
  lockDesc: string;
}
export interface MuseumBaseConfigRow {
  id: number;
  blindBoxShopId: number;
  ratioSpecialItemId: number;
  /** Number of boxes after which the special thing is certain, once. */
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
