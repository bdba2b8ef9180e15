/*
 * Fills the three columns by asking the manager for the pool that lies 0, 1 and 2 turns ahead. A
 * pool that isn't found leaves an empty title and cards filled with item 0.
 */
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { fillCapsule } from './capsuleCard';
import type prefab from './vHappyFightLotteryRatioDialog.prefab';

/** The main prizes of the present turn and of the next two. */
export class vHappyFightLotteryRatioDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrHappyFight } = game;
    const left = mgrHappyFight.getLotteryRestSeconds() / 3600;
    const turn = mgrHappyFight.baseConfig.lotteryTurnHours;
    // Hours are rounded up: with 5400 seconds left and turns of 12 hours, 1.5 becomes 2 and 13.5
    // becomes 14.
    this.labelNext.string = `预计${Math.ceil(left)}小时后`;
    this.labelFinal.string = `预计${Math.ceil(left + turn)}小时后`;
    for (const [ahead, list, title] of [
      [0, this.nodeListCur, this.labelCur],
      [1, this.nodeListNext, this.labelNextTitle],
      [2, this.nodeListFinal, this.labelFinalTitle],
    ] as const) {
      const pool = mgrHappyFight.getLotteryConfig(mgrHappyFight.getCurLotteryTurnIdx(ahead), 1);
      title.string = pool?.title ?? '';
      for (const [i, card] of list.children.entries()) fillCapsule(card, pool?.upItems[i] ?? 0);
    }
  }
}
