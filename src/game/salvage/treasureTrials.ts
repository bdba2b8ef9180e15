import { cfg } from '@/cfg';
import { random } from '@/zvframework/tools/random';
import { drawn } from './drawn';
import type { OldTreasure } from './Treasures';

/* For developers who write rows: draws treasures, to see what boxes are worth in the long run. Nothing goes into the bag. */

export function _debugAddItem(treasureId: number): (OldTreasure & { itemId: number }) | undefined {
  const row = cfg.get_treasure_identification_item_db(treasureId);
  if (!row) return undefined;
  const level = drawn(row.levelWeight)!;
  return { id: 1, itemId: row.itemId, price: random(...row.priceRange), bIdentify: false, level, adviceId: 1, bAuction: false };
}

interface Sum {
  count: number;
  /** 元 that all of them gain by an identification, and one of them on average. */
  income: number;
  income2: number;
}
const add = (sums: Record<number, Sum>, key: number, income: number): void => {
  sums[key] ??= { count: 0, income: 0, income2: 0 };
  const sum = sums[key];
  sum.count++;
  sum.income += income;
  sum.income2 = Math.ceil(sum.income / sum.count);
};

/** Identifies each kind of treasure this many times, and logs the gains. */
export function _analogData(times: number): void {
  const levels: Record<number, Record<number, Sum>> = {};
  const kinds: Record<number, Sum> = {};
  for (const { id, identifyPrices } of Object.values(cfg.get_treasure_identification_item_db_map())) {
    levels[id] = {};
    for (let i = 0; i < times; i++) {
      const { level, price } = _debugAddItem(id)!;
      const income = random(...identifyPrices[level - 1]!) - price;
      add(levels[id], level, income);
      add(kinds, id, income);
    }
  }
  console.log(`查看所有宝物各自鉴定${times}次的数据`, levels);
  console.log(`查看所有宝物各自鉴定${times}次的总收入数据`, kinds);
}
