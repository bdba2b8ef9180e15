import type { DropItem, DropRow } from '@/game/bag/rows';

/** Returns a pool from which one item is drawn. Each entry is [item, least amount, most, weight]; `more` holds other columns of the row. */
export const pool = (id: number, dropId: number | string, items: DropItem[], more?: Partial<DropRow>): DropRow => ({
  id,
  dropId,
  dropProbability: 100,
  dropAmount: 1,
  noneRepeatMode: 'N',
  ...Object.fromEntries(items.map((item, i) => [`dropItem${i + 1}`, item])),
  ...more,
});
