/** What the builders' yard sells. The id is the shop's own. */
export interface BuildingMaterialsShopRow {
  id: number;
  /** One unit brings so many of it. */
  itemId: [itemId: number, count: number];
  /** For one unit, and for one of a cartload. */
  retailPrice: [currency: number, price: number];
  tradePrice: [currency: number, price: number];
  /** Percent by which the prices move from day to day. */
  rollingPrices: [low: number, high: number];
  /** Units a day, both ways together. */
  limitAmount: number;
  /** At most so many at once by the piece, and at least so many in trade. */
  retailMaxAmount: number;
  canTradeAmount: number;
  /** Holds for whoever may buy it; `tips` tells all others why not. */
  condion: string;
  tips: string;
}

declare module '@/cfg' {
  interface Tables {
    building_materials_shop_db: BuildingMaterialsShopRow;
  }
}
