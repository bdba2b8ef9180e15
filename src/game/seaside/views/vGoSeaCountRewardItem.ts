/*
 * Fills one reward row from its table entry and the player's outing count, and hands clicks on to
 * the owner of the list.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGoSeaCountRewardItem.prefab';

/** The reward for a number of outings. */
export class vGoSeaCountRewardItem extends view<typeof prefab, { fOnClick?(rewardId: number): void }>() {
  private rewardId = 0;

  @requireResourceLoaded
  fillData(rewardId: number): void {
    this.rewardId = rewardId;
    const { reward, desc, goSeaCount } = cfg.get_go_sea_reward_db(rewardId)!;
    const count = game.mgrGoSea.getGoSeaCount();
    const bReached = count >= goSeaCount;
    const bReceived = game.mgrGoSea.isReceivedGoSeaCountReward(rewardId);
    // `reward` is a pair of item id and amount, so this row shows one kind of item.
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(reward[0])!.icon);
    this.labelAmount.string = `x${reward[1]}`;
    this.richTextDesc.string = desc;
    this.richTextProgress.string = `(<color=${bReached ? '#116015' : '#d54c4c'}>${count} </color>/${goSeaCount})`;
    this.nodeNotFinish.active = !bReached;
    this.nodeReceived.active = bReceived;
    // With a goal of 5, a count of 3 shows the note, and a count of 5 shows the button until the
    // reward is received.
    this.buttonReceive.node.active = bReached && !bReceived;
  }
  onTouchButtonReceive(): void {
    this.context.fOnClick?.(this.rewardId);
  }
}
