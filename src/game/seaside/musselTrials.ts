import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { drawByWeight, random } from '@/zvframework/tools/random';
import { drawResult, LUCKY_PEARL, type Result } from './crafting';

/*
 * Trials for developers who write rows: they show how the chances turn out in the long run. They change the real stall and the real counts towards
 * the best pearls.
 */

const count = <K extends string | number>(counts: Partial<Record<K, number>>, key: K, more = 1): void => {
  counts[key] = (counts[key] ?? 0) + more;
};
const worth = (itemId: number): number => (cfg.get_mussel_item_db(itemId) ?? cfg.get_pearl_compose_item_db(itemId))?.sellPrice ?? 0;

/** Counts how often each mussel is on sale on this many stalls. */
export function _analogData(times: number, bBlessing = true): void {
  const counts: Record<number, number> = {};
  for (let i = 0; i < times; i++) {
    if (!bBlessing) game.mgrMussel.resetBestRefreshedCount();
    game.mgrMussel.generateDailyMusselInfo();
    for (const { itemId } of game.mgrMussel.getDailyMusselInfo()) count(counts, itemId);
  }
  console.log(`是否计算祝福值:${bBlessing ? '是' : '否'}\n查看刷新${times}次各蚌出现的次数`, counts);
}
/** Opens a mussel without its animation, for trials. */
export function _debugOpenMussel(musselId: number, bBlessing = true): number[] {
  const row = cfg.get_mussel_db(musselId);
  if (!row) return [];
  const pearls = Array.from({ length: drawByWeight(row.numWeight) ?? 0 }, () => drawByWeight(row.itemWeight)!);
  return bBlessing ? game.mgrMussel.bless(row, pearls) : pearls;
}
/** Compares what mussels cost with the worth of their pearls. */
export function _analogOpen(times: number, bBlessing = true): void {
  const counts: Record<number, Record<number, number>> = {};
  const sums: Record<number, { cost: number; price: number }> = {};
  for (const id of game.mgrMussel.getAllMusselItemIds()) {
    const found = {} as Record<number, number>;
    const sum = { cost: 0, price: 0 };
    for (let i = 0; i < times; i++) {
      sum.cost += random(...cfg.get_mussel_db(id)!.priceRange);
      for (const pearl of _debugOpenMussel(id, bBlessing)) {
        count(found, pearl);
        sum.price += worth(pearl);
      }
    }
    counts[id] = found;
    sums[id] = sum;
  }
  console.log(
    `是否计算祝福值: ${bBlessing ? '是' : '否'}\n查看开启${times}次各蚌的花费和价值出现珍珠的数量统计\n数量统计:\n`,
    counts,
    '\n成本价值统计:\n',
    sums,
  );
}
/** Makes a piece of jewellery. Returns the result, the worth of what went into the piece, and the worth of what came out. */
export function _debugComposeOne(pieceId: number, bUseLuck = false): [result: Result, cost: number, value: number] | null {
  const row = cfg.get_pearl_compose_item_db(pieceId);
  if (!row) return null;
  const cost = row.needItems.reduce((sum, [id, amount]) => sum + worth(id) * amount, row.composePrice + (bUseLuck ? worth(LUCKY_PEARL) : 0));
  const { result, getItemInfo } = drawResult(row, bUseLuck);
  return [result, cost, worth(getItemInfo.itemId) * getItemInfo.amount];
}
export function _debugCompose(times: number, bUseLuck = false): void {
  const counts: Record<number, Partial<Record<Result, number>>> = {};
  const sums: Record<number, { cost: number; price: number }> = {};
  for (const id of game.mgrMussel.getAllCompositeIds()) {
    const results = {} as Partial<Record<Result, number>>;
    const sum = { cost: 0, price: 0 };
    for (let i = 0; i < times; i++) {
      const [result, cost, value] = _debugComposeOne(id, bUseLuck)!;
      count(results, result);
      sum.cost += cost;
      sum.price += value;
    }
    counts[id] = results;
    sums[id] = sum;
  }
  console.log(
    `是否使用幸运珠: ${bUseLuck ? '是' : '否'}\n查看制作${times}次各饰品的花费和价值及制作结果的次数统计\n次数统计:\n`,
    counts,
    '\n成本价值统计:\n',
    sums,
  );
}
