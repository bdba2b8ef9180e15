import { game } from '@/zvframework/game';

/** A bought piece on its way. */
export interface Parcel {
  itemId: number;
  /** Price of a piece without a discount. */
  price: number;
  /** 元 that the player has paid; 0 if unknown. */
  paid: number;
  /** Time of the purchase; the hour has a fraction. */
  hour: number;
  day: number;
}
/** `again`: the parcel lay at the station yesterday and wasn't fetched, so it is delivered once more. */
export type ParcelState = 'confirmed' | 'transit' | 'again' | 'delivered';

const [MORNING, AFTERNOON] = [11, 16];

/** Delivery of a parcel: at 16:00 when bought by 11:00, or else at 11:00 of the next day. */
export function deliveryOf({ day, hour }: Parcel): { expected: string; at?: number; state: ParcelState } {
  const today = game.mgrGameTimer.getCurDayIndex();
  const now = game.mgrGameTimer.getHour();
  if (day < today) {
    const onItsWay = hour > MORNING ? 'transit' : 'again';
    return { expected: '今天11:00', at: MORNING, state: now >= MORNING || today - day >= 2 ? 'delivered' : onItsWay };
  }
  if (hour > MORNING) return { expected: '明天11:00', state: 'confirmed' };
  if (now < MORNING) return { expected: '今天16:00', at: AFTERNOON, state: 'confirmed' };
  return { expected: '今天16:00', at: AFTERNOON, state: now < AFTERNOON ? 'transit' : 'delivered' };
}
