/** What distinguishes one piece of an item from others. Features add fields of their own; the store knows these. */
export interface ItemParams {
  /** 元 paid for one piece. */
  price?: number;
  /** 元 paid for one piece after a discount, if `price` is the full price. */
  paid?: number;
  /** Game day on which the item was made. It runs out after `quatilyGuaranteeDuration`; if one of the two is missing or −1, it keeps for ever. */
  dateOfManufacture?: number;
  /** Game days for which the item keeps. */
  quatilyGuaranteeDuration?: number;
  durability?: number;
  weight?: number;
  /** A number that no other item of this life has. */
  uuid?: number;
  [key: string]: unknown;
}

/** Pieces of an item that are alike in everything. */
export interface ItemStack {
  itemId: number;
  /** Money has fractions. */
  amount: number;
  param?: ItemParams;
}

/** Order in which stacks are used up. */
export enum ITEM_DEDUCTION_TYPE {
  /** The newest first. Whatever is taken beyond the amount stays as a debt. */
  SEARCH_ALL = 0,
  /** Only stacks with exactly these params. */
  DIFINITE_PARMA = 1,
  /** Stacks that run out first. */
  QUALITY_GUARANTEE_FIRST = 2,
  /** The cheapest first. */
  PRICE_FIRST = 3,
}

/** Returns the last game day on which the item is good; undefined if it keeps for ever. */
export function lastGoodDay(param: ItemParams | undefined): number | undefined {
  const { dateOfManufacture: made, quatilyGuaranteeDuration: keeps } = param ?? {};
  return made === undefined || keeps === undefined || made < 0 || keeps < 0 ? undefined : made + keeps;
}
