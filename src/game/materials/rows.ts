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

type Range = [least: number, most: number];

/** A workshop of 祁厂长, in the order in which they open. */
export interface WorkshopOpenRow {
  id: number;
  name: string;
  icon: string;
  /** So many 元 have to be turned over with a material. */
  openNeed: [material: number, flow: number];
}

export interface SteelWorkshopBaseConfigRow {
  id: number;
  /** Tons of one purchase. */
  dailyTotal: Range;
  /** The hour at which everybody goes home. */
  endHour: number;
  /** Tons that a furnace pours in a second. */
  useSpeed: number;
}
/** The mould below an inlet. */
export interface SteelWorkshopTemplateRow {
  id: number;
  /** Tons that fill it. */
  makeNeedSteel: number;
}
/** The id is the number of stars. */
export interface SteelWorkshopTemplateLevelRow {
  id: number;
  /** 元 for a mould that was carried out. */
  price: number;
}
export interface SteelWorkshopRebatesRow {
  id: number;
  /** Percent of the purchase. */
  rebates: number;
}

export interface WoodWorkshopBaseConfigRow {
  id: number;
  /** Logs and price of a lot, and how often its dealer lets one look closely. */
  dailyWoodNum: Range;
  dailyWoodPrice: Range;
  dailyCheckTime: number;
  /** 元 for each cut. */
  cuttingPrice: number;
  endHour: number;
}
/** A kind of log. */
export interface WoodWorkshopWoodRow {
  id: number;
  prefab: string;
  /** How often it lies in a lot, beside the others. */
  weight: number;
  width: Range;
  height: Range;
  flawNum: Range;
  /** Stretches from the left end in which a flaw may sit, one in each. */
  flawRanges: [from: number, to: number][];
  flawIds: number[];
  flawScale: Range;
}
export interface WoodWorkshopWoodFlawRow {
  id: number;
  icon: string;
  /** At its own size. */
  height: number;
}
/** Who sells a lot; the id is the lot's. */
export interface WoodWorkshopForestRow {
  id: number;
  spineId: string;
  /** Said over the whole lot, and while somebody looks closely. */
  words1: string[];
  words2: string[];
}

declare module '@/cfg' {
  interface Tables {
    workshop_open_db: WorkshopOpenRow;
    steel_workshop_base_config_db: SteelWorkshopBaseConfigRow;
    steel_workshop_template_db: SteelWorkshopTemplateRow;
    steel_workshop_template_level_db: SteelWorkshopTemplateLevelRow;
    steel_workshop_rebates_db: SteelWorkshopRebatesRow;
    wood_workshop_base_config_db: WoodWorkshopBaseConfigRow;
    wood_workshop_wood_db: WoodWorkshopWoodRow;
    wood_workshop_wood_flaw_db: WoodWorkshopWoodFlawRow;
    wood_workshop_forest_db: WoodWorkshopForestRow;
    building_materials_shop_db: BuildingMaterialsShopRow;
  }
}
