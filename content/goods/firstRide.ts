import { ItemConst } from '@/zvframework/ItemConst';

export type RideWord = readonly [after: number, says: string];
/** Words of 小满 on his first ride behind his sister, by vehicle. `after`: map units since the start. */
export const firstRide: Readonly<Record<number, readonly RideWord[]>> = {
  [ItemConst.ITEM_ID_BICYCLE]: [
    [60, '我坐好了！姐，铺子怎么都往后跑？'],
    [2200, '刚才过了三条街，我才数到两条！'],
  ],
  [ItemConst.ITEM_ID_DPC]: [
    [60, '它自己会走！姐，你的脚放假了。'],
    [2200, '刚才超过一辆自行车。我跟它点了点头。'],
  ],
};
