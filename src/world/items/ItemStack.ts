/** What makes one thing differ from others of its kind. Features keep fields of their own in it; the store knows these. */
export interface ItemParams {
  /** 元 paid for one. */
  price?: number;
  /** The same with what was taken off, where the price is that of the shop. */
  paid?: number;
  /** Game day on which it was made. With the next field it runs out; −1 or nothing in either means that it keeps. */
  dateOfManufacture?: number;
  /** Game days that it keeps, whatever the columns that fill it are called. */
  quatilyGuaranteeDuration?: number;
  durability?: number;
  weight?: number;
  /** Only one thing of the role has this number. */
  uuid?: number;
  [key: string]: unknown;
}

/** Things that are alike in everything. */
export interface ItemStack {
  itemId: number;
  /** Money has fractions. */
  amount: number;
  param?: ItemParams;
}

/** Which things go first when some are taken. */
export enum ITEM_DEDUCTION_TYPE {
  /** The newest. What is asked too much stays as a debt. */
  SEARCH_ALL = 0,
  /** Only stacks with exactly these params. */
  DIFINITE_PARMA = 1,
  /** Stacks that run out first come first. */
  QUALITY_GUARANTEE_FIRST = 2,
  /** The cheapest. */
  PRICE_FIRST = 3,
}

/** The last game day on which it is good; nothing for what keeps. */
export function lastGoodDay(param: ItemParams | undefined): number | undefined {
  const { dateOfManufacture: made, quatilyGuaranteeDuration: keeps } = param ?? {};
  return made === undefined || keeps === undefined || made < 0 || keeps < 0 ? undefined : made + keeps;
}
