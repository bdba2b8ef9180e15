import { COP_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import type { MovedBricks } from './Crew';
import type { Targets } from './rows';

/** How much of the targets has been built: 1 is all of it. Too many of one kind help only when there is enough of all. */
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

/** How far a phase of the long project is, in percent with two decimals. Testers get there twenty times as fast. */
export function phaseProgress(bricks: MovedBricks, targets: Targets): number {
  const quick = game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1;
  return Math.floor(exact(10_000 * builtPart(bricks, targets))) / (quick ? 5 : 100);
}
