/*
 * Shows one picture reward with its progress and passes taps to the owner, which decides whether
 * to claim or describe it. fillData reads the state afresh, so the cell must be filled again after
 * a change.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vQiXiAllRewardItem.prefab';

/** A reward for a number of pieces of the picture. */
export class vQiXiAllRewardItem extends view<typeof prefab, { fOnClick?(item: vQiXiAllRewardItem): void }>() {
  rewardId = 0;

  @requireResourceLoaded
  fillData(rewardId: number): void {
    this.rewardId = rewardId;
    const { icon, needNum } = cfg.get_qixi_jigsaw_reward_db(rewardId)!;
    if (icon) this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    const owned = game.mgrQiXi.getTakedJigsawCount();
    const bTaken = game.mgrQiXi.isTakedJigsawReward(rewardId);
    this.labelNeedAmount.string = `${owned}/${needNum}`;
    this.nodeGet.active = bTaken;
    this.nodeLock.active = owned < needNum;
    // With 2 of 3 pieces the cell is locked and dimmed. With 3 it is bright until taken, then
    // dimmed under a check mark.
    this.nodeUn.active = bTaken || owned < needNum;
    this.spriteIcon.node.opacity = this.nodeUn.active ? 150 : 255;
  }
  onTouchButtonBg(): void {
    this.context.fOnClick?.(this);
  }
}
