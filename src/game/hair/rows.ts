export interface HairStyleRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** 元 for a haircut; 0 for a style that isn't on the price list. */
  price: number;
}
/** A dye. `id`: its item. */
export interface HairDyeRow {
  id: number;
  colorName: string;
  colorIcon: string;
  selectDesc: string;
  /** 元 for one dyeing. */
  cost: number;
  /** Items of the recipe, at most four. One may be needed twice. */
  recipe: number[];
  /** Fragments that it costs to learn the recipe. */
  needFragmenteNum: number;
}
/** An ingredient of dyes. */
export interface HairDyeMaterialRow {
  /** The item. */
  id: number;
  /** Fragments that the player gets for it when a mix fails. */
  failGetFragmentNum: number;
}
/** A style in one colour. */
export interface HairSlotRow {
  id: number;
  hairId: number;
  hairDyeId: number;
  /** Name of its piece of hair. */
  attName: string;
  icon: string;
}
declare module '@/cfg' {
  interface Tables {
    hair_style_db: HairStyleRow;
    hair_dye_db: HairDyeRow;
    hair_dye_material_db: HairDyeMaterialRow;
    hair_slot_db: HairSlotRow;
  }
}
