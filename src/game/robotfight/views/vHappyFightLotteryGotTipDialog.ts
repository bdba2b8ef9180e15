/*
 * Shows the prizes that were just drawn: a single one in the fixed card, several as new cards
 * built into the grid. With an empty or absent list bOne is false, so the grid appears without
 * cards.
 */
import { dialog } from '@/zvframework/view/view';
import type { Prize } from '../prizes';
import { capsuleCard, fillCapsule } from './capsuleCard';
import type prefab from './vHappyFightLotteryGotTipDialog.prefab';

export class vHappyFightLotteryGotTipDialog extends dialog<typeof prefab, { allRewrads: readonly Prize[] }>() {
  override onResourceLoaded(): void {
    const { allRewrads = [] } = this.context;
    const [only] = allRewrads;
    const bOne = allRewrads.length === 1;
    this.nodeItem.active = bOne;
    this.nodeLayout.active = !bOne;
    if (bOne) fillCapsule(this.nodeItem, only!.itemId, only!.amount);
    else for (const { itemId, amount } of allRewrads) fillCapsule(this.nodeLayout.addChild(capsuleCard().build()), itemId, amount);
  }
}
