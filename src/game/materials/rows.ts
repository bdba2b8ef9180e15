/** A thing in the shop for building materials. The id is the shop's own. */
export interface BuildingMaterialsShopRow {
  id: number;
  /** The item, and how many pieces make a unit. */
  itemId: [itemId: number, count: number];
  /** Price of a unit by the piece, and in trade. */
  retailPrice: [currency: number, price: number];
  tradePrice: [currency: number, price: number];
  /** Range of the daily change of the price, in percent. */
  rollingPrices: [low: number, high: number];
  /** Most units a day, by the piece and in trade together. */
  limitAmount: number;
  /** Most units at once by the piece, and least units in trade. */
  retailMaxAmount: number;
  canTradeAmount: number;
  /** The condition for buying, and the reason for a refusal. */
  condion: string;
  tips: string;
  /** Stands on the board only when this holds. */
  since?: string;
  /** Purpose of the item, as the shop names it. Only items that are `bForTown` go into the houses that the flood has damaged. */
  use: string;
  bForTown?: boolean;
}

type Range = [least: number, most: number];

/** A workshop of 祁厂长's factory. They open in the order of their ids. */
export interface WorkshopOpenRow {
  id: number;
  name: string;
  icon: string;
  /** The turnover that opens it, in 元, and its material. */
  openNeed: [material: number, flow: number];
}

export interface SteelWorkshopBaseConfigRow {
  id: number;
  /** Tons of an order. */
  dailyTotal: Range;
  /** The hour at which the shift ends. */
  endHour: number;
  /** Tons that a furnace gives in a second. */
  useSpeed: number;
}
/** The mould below an opening of the pipes. */
export interface SteelWorkshopTemplateRow {
  id: number;
  /** Tons that fill it. */
  makeNeedSteel: number;
}
/** A quality of moulds. The id is the number of stars. */
export interface SteelWorkshopTemplateLevelRow {
  id: number;
  /** 元 for each mould carried out, and what the town pays for it during the rebuilding. */
  price: number;
  forTown: number;
}
export interface SteelWorkshopRebatesRow {
  id: number;
  /** The bribe in percent of the order. */
  rebates: number;
}

export interface WoodWorkshopBaseConfigRow {
  id: number;
  /** Logs in a lot, its price, and how often the player may look at single logs. */
  dailyWoodNum: Range;
  dailyWoodPrice: Range;
  dailyCheckTime: number;
  /** 元 for a cut. */
  cuttingPrice: number;
  /** 元 that the town pays for a pound of clean wood during the rebuilding. */
  forTown: number;
  endHour: number;
}
/** A kind of log. */
export interface WoodWorkshopWoodRow {
  id: number;
  prefab: string;
  /** Weight in the draw for a lot. */
  weight: number;
  width: Range;
  height: Range;
  flawNum: Range;
  /** Stretches of the log, from its left end, with room for one flaw each. */
  flawRanges: [from: number, to: number][];
  flawIds: number[];
  flawScale: Range;
}
export interface WoodWorkshopWoodFlawRow {
  id: number;
  icon: string;
  /** Height at scale 1. */
  height: number;
}
/** The seller of a lot. The id is that of the lot. */
export interface WoodWorkshopForestRow {
  id: number;
  spineId: string;
  /** Words about the whole lot, and while the player looks at single logs. */
  words1: string[];
  words2: string[];
}

export interface TileWorkshopBaseConfigRow {
  id: number;
  /** Units of the belt per second. */
  transportSpeed: number;
  /** The glaze at the start, 0–100, and its rise and fall per second. */
  initConcentration: number;
  concentrationIncreaseSpeed: number;
  concentrationReduceSpeed: number;
  /** Seconds between two tiles. */
  generateInterval: number;
  /** An order: its number of tiles, and the strength of their glaze. */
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
  /** 元. A fine is 0 or negative. */
  excellentPrice: number;
  goodPrice: number;
  fine: number;
}
/** A grade for the difference between the glaze and the order: from the first number up to the second. */
export interface TileWorkshopConcentrationRow {
  id: number;
  concentrationDeltaRange: Range;
  /** 1: excellent, 2: good, 3: spoilt. */
  level: 1 | 2 | 3;
  progress: string;
  wordIcon: string;
}

type Amounts = [itemId: number, amount: number][];
/** A list of materials for a building. */
export interface BuildingMaterialsTaskRow {
  id: number;
  taskId: number;
  /** 祁厂长's words about the purpose. */
  purpose: string;
  taskDemands: Amounts;
  rewardItems: Amounts;
  nextTaskId: number;
  /** The story task that the list completes; 0: none. */
  poltTask: number;
}
/** A recipe of the processing plant. The id is that of the product. */
export interface ProcessingPlantMergeRow {
  id: number;
  /** Materials, at most four pieces in all. */
  recipe: Amounts;
  /** Pages for learning it. */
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
