type Pair = [number, number];

export interface SalvageBaseConfigRow {
  id: number;
  /** Pieces that a full magnet brings up. */
  numMax: number;
  /** Wear for each piece. */
  perDurability: number;
  /** Share of the magnet that a second fills: while it is dragged up or down, and otherwise. */
  addSpeed: number;
  addSlowSpeed: number;
}
/** What lies before one place at the bank. */
export interface SalvageRiverRow {
  id: number;
  items: [itemId: number, weight: number][];
}
export interface SalvageItemDropRow {
  /** What it is in the bag. */
  id: number;
  /** How deep it lies in the pile. */
  levels: [level: number, weight: number][];
  /** Its picture in the pile, and how large that is. */
  prefab: string;
  size: Pair;
  /** Kilograms. */
  weight: number;
}
/** Comes up as long as somebody is looking for it. */
export interface SalvageTaskItemRow extends SalvageItemDropRow {
  taskId: number;
}
export interface SalvageWordsRow {
  id: number;
  content: string;
}

/** Something that was lost long ago, and may be worth a lot. */
export interface TreasureIdentificationItemRow {
  id: number;
  name: string;
  desc: string;
  /** What it is in the bag. */
  itemId: number;
  icon: string;
  /** How often it lies in an iron box. */
  weight: number;
  /** 元, before anybody has looked at it closely. */
  priceRange: Pair;
  levelWeight: [level: number, weight: number][];
  /** By level, from 1 on: the expert's possible remarks, and the worth. */
  advices: number[][];
  identifyPrices: Pair[];
  /** 元 for having it looked at closely. */
  identificationCost: number;
  /** What a bid adds at an auction, as a part of its first price. */
  markupRatio: number;
}
export interface TreasureIdentificationAdviceRow {
  id: number;
  content: string;
}

declare module '@/cfg' {
  interface Tables {
    salvage_base_config_db: SalvageBaseConfigRow;
    salvage_river_db: SalvageRiverRow;
    salvage_item_drop_db: SalvageItemDropRow;
    salvage_task_item_db: SalvageTaskItemRow;
    salvage_words_db: SalvageWordsRow;
    treasure_identification_item_db: TreasureIdentificationItemRow;
    treasure_identification_advice_db: TreasureIdentificationAdviceRow;
  }
}
