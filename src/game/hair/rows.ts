export interface HairStyleRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** 元 for one haircut; 0: not on the price list. */
  price: number;
}
/** A dye. The id is its item. */
export interface HairDyeRow {
  id: number;
  colorName: string;
  colorIcon: string;
  selectDesc: string;
  /** 元 for one dyeing. */
  cost: number;
  /** Ingredients, up to four; one may be needed twice. */
  recipe: number[];
  /** Fragments for learning the recipe. */
  needFragmenteNum: number;
}
/** An ingredient. */
export interface HairDyeMaterialRow {
  /** Its item. */
  id: number;
  /** Fragments left after a mix that fails. */
  failGetFragmentNum: number;
}
/** A style in a colour. */
export interface HairSlotRow {
  id: number;
  hairId: number;
  hairDyeId: number;
  /** Its piece of hair. */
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
