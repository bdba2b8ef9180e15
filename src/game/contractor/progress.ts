import { COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import type { MovedBricks } from './Crew';
import type { Targets } from './rows';

/** Returns how much of the targets has been built; 1 is all of it. Surplus bricks count only once there are enough of all kinds. */
export function builtPart(bricks: MovedBricks, targets: Targets): number {
  const total = targets.reduce((sum, [, amount]) => sum + amount, 0);
  const wanted = new Map(targets);
  let counted = 0;
  let surplus = 0;
  for (const [type, kinds] of Object.entries(bricks)) {
    const target = wanted.get(Number(type)) ?? 0;
    if (!target) continue;
    for (const count of Object.values(kinds)) {
      counted += Math.min(count, target);
      surplus += Math.max(0, count - target);
    }
  }
  return counted >= total ? (counted + surplus) / total : counted / total;
}

/** Returns the progress of a phase of the long project in percent, with two decimals. For testers it grows 20 times as fast. */
export function phaseProgress(bricks: MovedBricks, targets: Targets): number {
  const quick = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;
  return Math.floor(exact(10_000 * builtPart(bricks, targets))) / (quick ? 5 : 100);
}
