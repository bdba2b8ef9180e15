import { game } from '@/zvframework/game';

/** One piece on its way. */
export interface Parcel {
  itemId: number;
  /** What a piece costs without a discount. */
  price: number;
  /** When it was bought; the hour with its fraction. */
  hour: number;
  day: number;
}
export type ParcelState = 'confirmed' | 'transit' | 'delivered';

const [MORNING, AFTERNOON] = [11, 16];

/** Bought by eleven it comes at four, bought later at eleven of the next day. */
export function deliveryOf({ day, hour }: Parcel): { expected: string; state: ParcelState } {
  const today = game.mgrGameTimer.getCurDayIndex();
  const now = game.mgrGameTimer.getHour();
  if (day < today) return { expected: '今天11:00', state: now >= MORNING || today - day >= 2 ? 'delivered' : 'transit' };
  if (hour > MORNING) return { expected: '明天11:00', state: 'confirmed' };
  if (now < MORNING) return { expected: '今天16:00', state: 'confirmed' };
  return { expected: '今天16:00', state: now < AFTERNOON ? 'transit' : 'delivered' };
}
