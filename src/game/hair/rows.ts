export interface HairStyleRow {
  id: number;
  name: string;
  icon: string;
  /** 元 for one haircut; 0 is not on the price list. */
  price: number;
}
declare module '@/cfg' {
  interface Tables {
    hair_style_db: HairStyleRow;
  }
}
