type Pair = [number, number];

export interface SalvageBaseConfigRow {
  id: number;
  /** Pieces that a full magnet brings up. */
  numMax: number;
  /** Durability that each piece costs the magnet. */
  perDurability: number;
  /** Part of the magnet that a second fills: `addSpeed` while the player drags it up or down, else `addSlowSpeed`. */
  addSpeed: number;
  addSlowSpeed: number;
}
/** A place at the bank, and what can come up there. */
export interface SalvageRiverRow {
  id: number;
  items: [itemId: number, weight: number][];
}
export interface SalvageItemDropRow {
  /** Item id. */
  id: number;
  /** How deep it lies in the pile; smaller levels are on top. */
  levels: [level: number, weight: number][];
  /** Its picture in the pile, and the size of that. */
  prefab: string;
  size: Pair;
  /** Kilograms. */
  weight: number;
}
/** A thing that comes up only while a story step asks for it. */
export interface SalvageTaskItemRow extends SalvageItemDropRow {
  taskId: number;
}
export interface SalvageWordsRow {
  id: number;
  content: string;
}

/** A kind of treasure. It can turn out to be worth a lot. */
export interface TreasureIdentificationItemRow {
  id: number;
  name: string;
  desc: string;
  /** Item in the bag. */
  itemId: number;
  icon: string;
  /** Weight in the draw for an iron box. */
  weight: number;
  /** Price in 元 before an identification. */
  priceRange: Pair;
  levelWeight: [level: number, weight: number][];
  /** By level from 1 on: the possible remarks of the expert, and the worth in 元. */
  advices: number[][];
  identifyPrices: Pair[];
  /** 元 for an identification. */
  identificationCost: number;
  /** How much each bid adds at an auction, as a part of the first price. */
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
