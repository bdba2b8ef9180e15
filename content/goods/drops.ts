import type { DropItem, DropRow } from '@/game/bag/rows';

/** One draw from a list of [item, least, most, weight]. What else a roll needs stands in `more`. */
export const pool = (id: number, dropId: number | string, items: DropItem[], more?: Partial<DropRow>): DropRow => ({
  id,
  dropId,
  dropProbability: 100,
  dropAmount: 1,
  noneRepeatMode: 'N',
  ...Object.fromEntries(items.map((item, i) => [`dropItem${i + 1}`, item])),
  ...more,
});
