import { game } from '@/zvframework/game';
import { RoundTableProbability } from '@/zvframework/tools/random';

/** One of a list of pairs by its weight. While the online switch is on, all are equally likely. */
export function drawn<T extends readonly [unknown, number]>(list: readonly T[]): T | undefined {
  const bEven = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
  return RoundTableProbability(
    list.map((pair) => ({ pair, weight: bEven ? 100 : pair[1] })),
    'weight',
  )?.pair;
}
