import { game } from '@/zvframework/game';
import { drawByWeight } from '@/zvframework/tools/random';

/** One of a list of pairs by its weight. While the online switch is on, all are equally likely. */
export const drawn = <T>(list: readonly (readonly [what: T, weight: number])[]): T | undefined =>
  drawByWeight(list, game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1);
