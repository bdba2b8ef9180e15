/** A thing of the game. */
export interface ItemTemplateRow {
  id: number;
  name: string;
  /** Which kind of thing it is: an `ITEM_FLAG_…`. */
  flag: number;
  /** Picture path. */
  icon: string;
  desc: string;
  quality?: number;
  mapIcon?: string;
  wearingType?: number;
  /** What a new player has of it. */
  defaultAmount?: number;
  autoSellMinAmount?: number;
  /** What somebody gets who sells it: an item, and how many of it. */
  sellItemId?: number;
  sellItemAmount?: number;
  buySource?: string;
  scaleForGarbage?: number;
  useTypes?: number[];
  useParam?: string;
  /** Category and sub-category in the bag. */
  itemType?: number;
  attributionType?: number;
  /** Where it comes from, for players who look for it. */
  access?: string;
  travelerType?: number;
}
declare module '@/cfg' {
  interface Tables {
    item_template_db: ItemTemplateRow;
  }
}
