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
/** The seller of a lot; the id is the lot's. */
export interface WoodWorkshopForestRow {
  id: number;
  spineId: string;
  /** Said over the whole lot, and while somebody looks closely. */
  words1: string[];
  words2: string[];
}

export interface TileWorkshopBaseConfigRow {
  id: number;
  /** Units of the belt in a second. */
  transportSpeed: number;
  /** 0–100, and how much it gains and loses in a second. */
  initConcentration: number;
  concentrationIncreaseSpeed: number;
  concentrationReduceSpeed: number;
  /** Seconds between two tiles. */
  generateInterval: number;
  /** Of an order: tiles, and how thick their glaze shall be. */
  needNumRange: Range;
  orderConcentrationRange: Range;
  /** 元 for each blank tile. */
  cost: number;
  endHour: number;
}
export interface TileWorkshopTileRow {
  id: number;
  name: string;
  icon: string;
  /** 元; a fine is 0 or less. */
  excellentPrice: number;
  goodPrice: number;
  fine: number;
}
/** How far the glaze is from what was asked: from the first number up to the second. */
export interface TileWorkshopConcentrationRow {
  id: number;
  concentrationDeltaRange: Range;
  /** 1 excellent, 2 good, 3 spoilt. */
  level: 1 | 2 | 3;
  progress: string;
  wordIcon: string;
}

type Amounts = [itemId: number, amount: number][];
/** A list of what is needed for the next thing that is built. */
export interface BuildingMaterialsTaskRow {
  id: number;
  taskId: number;
  /** What it is for, in 祁厂长's words. */
  purpose: string;
  taskDemands: Amounts;
  rewardItems: Amounts;
  nextTaskId: number;
  /** The step of a story that its end completes; 0: none. */
  poltTask: number;
}
/** What the machine of the processing plant can make. The id is that of the thing. */
export interface ProcessingPlantMergeRow {
  id: number;
  /** At most four pieces in all. */
  recipe: Amounts;
  /** Pages that open it. */
  needFragmenteNum: number;
}

declare module '@/cfg' {
  interface Tables {
    workshop_open_db: WorkshopOpenRow;
    steel_workshop_base_config_db: SteelWorkshopBaseConfigRow;
    steel_workshop_template_db: SteelWorkshopTemplateRow;
    steel_workshop_template_level_db: SteelWorkshopTemplateLevelRow;
    steel_workshop_rebates_db: SteelWorkshopRebatesRow;
    tile_workshop_base_config_db: TileWorkshopBaseConfigRow;
    tile_workshop_tile_db: TileWorkshopTileRow;
    tile_workshop_concentration_db: TileWorkshopConcentrationRow;
    building_materials_task_db: BuildingMaterialsTaskRow;
    processing_plant_merge_db: ProcessingPlantMergeRow;
    wood_workshop_base_config_db: WoodWorkshopBaseConfigRow;
    wood_workshop_wood_db: WoodWorkshopWoodRow;
    wood_workshop_wood_flaw_db: WoodWorkshopWoodFlawRow;
    wood_workshop_forest_db: WoodWorkshopForestRow;
    building_materials_shop_db: BuildingMaterialsShopRow;
  }
}
