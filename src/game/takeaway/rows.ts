/** A shop in the takeaway app. */
export interface MeituanShopRow {
  id: number;
  /** 0: food; 1: first aid, which costs a video. */
  type: 0 | 1;
  name: string;
  icon: string;
  /** What the shop is known for, in at most twelve characters. */
  desc: string;
  /** Listed only while this video can be played. */
  adEventId?: string;
}
export interface MeituanMenuRow {
  id: number;
  /** `meituan_shop_db` */
  shopId: number;
  name: string;
  icon: string;
  /** 元 a portion */
  price: number;
  /** The effects of a portion: "fu+45;fe+2". */
  effects: string;
}
declare module '@/cfg' {
  interface Tables {
    meituan_shop_db: MeituanShopRow;
    meituan_shop_menu_db: MeituanMenuRow;
  }
}
