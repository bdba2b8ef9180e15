/** 1: common, 2: fine, 3: rare, 4: best. */
export type Grade = 1 | 2 | 3 | 4;

/** A lump of mud with a relic inside. There is one row for each grade. */
export interface UnknownRelicRow {
  /** Item id of the lump. */
  id: number;
  name: string;
  icon: string;
  bigIcon: string;
  desc: string;
  relicQuality: Grade;
  /** Percent of lumps that turn out to be of the next grade. */
  upLvRatio: number;
  /** Whether relics that the player has never had are drawn first. */
  bExcludeOwn: boolean;
  /** Weight in the draw for a pit. */
  weight: number;
}
export interface RelicRow {
  /** Item id, which is also the number of the relic's stand in the hall. */
  id: number;
  name: string;
  icon: string;
  /** The text on the sign in the hall. */
  desc: string;
  relicQuality: Grade;
  /** Weight among the relics of its grade. */
  weight: number;
  /** Museum points for donating one piece of the relic. */
  donateProfit: number;
  /** Id of the collection that the relic belongs to. */
  type: number;
}
export interface RelicCollectRow {
  id: number;
  name: string;
  desc: string;
  /** Items for the complete collection, once. */
  rewards: [itemId: number, amount: number][];
}
export interface MuseumShopRow {
  id: number;
  name: string;
  icon: string;
  desc: string;
  /** A short word about the item, which the shop shows in 「」. */
  tag: string;
  /** Price of one piece, in museum points. */
  price: number;
  /** A pool of `drop2_db`. */
  dropId: number;
  /** Pieces that can be bought until the shop is restocked, on Mondays or by a video. */
  limit: number;
  /** Whether the item is never restocked. */
  bCanNotSupply?: boolean;
  /** Kinds of relics that the player must have donated, and the text that says so. */
  needKinds?: number;
  lockDesc: string;
}
export interface MuseumBaseConfigRow {
  id: number;
  blindBoxShopId: number;
  ratioSpecialItemId: number;
  /** Boxes after which the special item is certain, once. */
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
