export interface HairStyleRow {
  id: number;
  name: string;
  desc: string;
  icon: string;
  /** 元 for one haircut; 0 is not on the price list. */
  price: number;
}
/** Its id is the item that is used up. */
export interface HairDyeRow {
  id: number;
  colorName: string;
  colorIcon: string;
  selectDesc: string;
  /** 元 for one dyeing. */
  cost: number;
  /** Up to four things to mix it from; one may be wanted twice. */
  recipe: number[];
  /** Fragments that tell how it is mixed. */
  needFragmenteNum: number;
}
/** What can be mixed. */
export interface HairDyeMaterialRow {
  /** The item. */
  id: number;
  /** Fragments that are left of it when nothing came of the mix. */
  failGetFragmentNum: number;
}
/** A style in a colour. */
export interface HairSlotRow {
  id: number;
  hairId: number;
  hairDyeId: number;
  /** Piece of hair of the players' figures. */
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
