import type { Label } from '@/engine/label';
import type { ProgressBar } from '@/engine/progressBar';
import { game } from '@/zvframework/game';

/** Percent of a thing's possible repairs that are done. */
export function percentOf(uuid: number): number {
  const [done, allowed] = game.mgrAntique.getCanRepairCount(uuid);
  return Math.round((100 * done) / allowed);
}

interface Parts {
  labelLeft: Label;
  progressBar: ProgressBar;
  labelPercent: Label;
}
/** Fills in the progress of the repairs, the same in the list, on the table and in the result. */
export function showProgress({ labelLeft, progressBar, labelPercent }: Parts, uuid: number): void {
  const [done, allowed] = game.mgrAntique.getCanRepairCount(uuid);
  const percent = percentOf(uuid);
  labelLeft.string = String(allowed - done);
  progressBar.progress = Math.max(0.01, percent / 100);
  labelPercent.string = `${percent}%`;
}
