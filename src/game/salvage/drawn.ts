import { game } from '@/zvframework/game';
import { drawByWeight } from '@/zvframework/tools/random';

/** Draws from a list of pairs by their weights. While the testers' switch is on, all are equally likely. */
export const drawn = <T>(list: readonly (readonly [what: T, weight: number])[]): T | undefined =>
  drawByWeight(list, game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1);
