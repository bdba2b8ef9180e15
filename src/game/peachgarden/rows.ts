/** An ore, by its number. */
export interface PeachGardenOreRow {
  id: number;
  icon: string;
  /** How it lies on the ground, where that is another picture. */
  mapIcon?: string;
}
/** What is found beside the ores, by its item. */
export interface PeachGardenMiningSpecialItemRow {
  id: number;
  icon: string;
  mapIcon?: string;
}
declare module '@/cfg' {
  interface Tables {
    peach_garden_ore_db: PeachGardenOreRow;
    peach_garden_mining_special_item_db: PeachGardenMiningSpecialItemRow;
  }
}
