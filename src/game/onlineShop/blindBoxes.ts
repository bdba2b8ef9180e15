import { cfg } from '@/cfg';
import { extractOne, RoundTableProbability } from '@/zvframework/tools/random';
import { poolOf } from './catalogue';
import { boxPrice } from './prices';

export const BOXES = 10;

/** Things of one quality that are still in the boxes of a set. */
export interface BoxPool {
  quality: number;
  itemIds: number[];
  /** Weight of each thing in the draw. */
  weight: number;
}

/** Draws `count` goods of these qualities. With too few goods some come twice. */
function fill(count: number, qualities: readonly number[]): number[] {
  let ids: number[] = [];
  const drawn: number[] = [];
  while (drawn.length < count) {
    if (ids.length === 0) ids = poolOf(...qualities);
    const id = extractOne(ids);
    if (id === undefined) break;
    drawn.push(id);
  }
  return drawn;
}

/** Ten things for ten boxes, one of them a luxury. */
export const newSet = (): BoxPool[] => [
  { quality: 1, itemIds: fill(5, [1, 2]), weight: 3 },
  { quality: 2, itemIds: fill(4, [3]), weight: 2 },
  { quality: 3, itemIds: fill(1, [4]), weight: 1 },
];

/** Draws a thing and takes it out of the set. */
export function takeOut(pools: readonly BoxPool[]): number | undefined {
  const drawn = RoundTableProbability(
    pools.map(({ itemIds, weight }) => ({ itemIds, weight: itemIds.length * weight })),
    'weight',
  );
  if (!drawn) console.warn('盲盒已经抽空了');
  return drawn && extractOne(drawn.itemIds);
}

/** Price of a box in 元. */
export function costOfBox(): number {
  const goods = (...qualities: number[]) => poolOf(...qualities).map((id) => cfg.get_stall_item_db(id)!);
  return boxPrice(goods(1, 2), goods(3), goods(4));
}
