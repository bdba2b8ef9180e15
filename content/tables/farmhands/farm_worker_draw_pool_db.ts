import { rows } from '@/cfg';
import type { FarmWorkerDrawPoolRow } from '@/game/farmhands/rows';
import { DRAWS } from './drop_db';

/** Of this many draws, one brings a new worker for certain. */
export const ROUND = 30;

/** Lots of the draw: what a lot brings, how many such lots there are, and how often each can come in one call. All lots have the same chance. */
const lots: readonly [drop: keyof typeof DRAWS, lots: number, each: number][] = [
  ['someone', 3, 1],
  ['favour', 8, 10],
  ['tools', 6, 10],
  ['seeds', 3, 10],
];
/** Percent chance that a draw brings a worker. */
export const SOMEONE = (100 * lots[0]![1]) / lots.reduce((sum, [, count]) => sum + count, 0);

export default rows('farm_worker_draw_pool_db', 'common', [
  { id: 1, poolId: 1, randomCount: 0, condition: `FARMHANDDRAWS(${ROUND})==0&&FARMHANDSTOCOME>0`, dropId: DRAWS.newcomer },
  ...lots
    .flatMap(([drop, count, randomCount]) => Array.from({ length: count }, () => ({ randomCount, dropId: DRAWS[drop] })))
    .map((lot, i): FarmWorkerDrawPoolRow => ({ id: i + 2, poolId: 1, condition: '', ...lot })),
]);
