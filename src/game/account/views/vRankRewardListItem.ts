/*
 * Shows the reward for a range of ranks and opens the details of an item when its slot is clicked.
 * The callbacks are registered once, at loading, and look up the item in `rankRewards` at the
 * moment of the touch, so they still fit after `fillData` has put another reward into the cell.
 */
import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vRankRewardListItem.prefab';

const slots = [1, 2, 3, 4, 5, 6] as const;

/**
 * Shortens without rounding: 999 gives x999, 2500 gives x2.5k, 15000 gives x1.5w and 12345 gives
 * x1.2345w.
 */
const short = (amount: number): string => {
  if (amount >= 10_000) return `x${amount / 10_000}w`;
  return amount >= 1000 ? `x${amount / 1000}k` : `x${amount}`;
};

/** The reward for a range of ranks. */
export class vRankRewardListItem extends view<typeof prefab>() {
  private rankRewards: readonly [itemId: number, amount: number][] = [];

  override onResourceLoaded(): void {
    // Turning the first light is enough, since `fillData` hides the other five.
    CustomTween.rotateForever(this.spriteLight1, 5);
    for (const i of slots) this[`buttonItem${i}`].registerOnTouchCallback((touch) => this.explain(i, touch));
  }

  @requireResourceLoaded
  fillData(rewardId: number): void {
    const { titleIcon, titleTxt, rankRewards } = cfg.get_rank_reward_db(rewardId)!;
    this.rankRewards = rankRewards;
    this.spriteTitle.loadSpriteFrame(titleIcon);
    this.labelRankRange.string = titleTxt;
    for (const i of slots) {
      // Slots count from 1 and rewards from 0. With two rewards, slots 3 to 6 are hidden.
      const reward = rankRewards[i - 1];
      this[`nodeItem${i}`].active = reward !== undefined;
      this[`spriteLight${i}`].active = i === 1;
      if (!reward) continue;
      this[`spriteIcon${i}`].loadSpriteFrame(cfg.get_item_template_db(reward[0])!.icon);
      this[`labelAmount${i}`].string = short(reward[1]);
    }
  }

  private explain(i: (typeof slots)[number], touch: Touch): void {
    const itemId = this.rankRewards[i - 1]?.[0];
    // The callback also receives touches that are no clicks, and these open nothing.
    if (touch.isClick() && itemId !== undefined) game.mgrDirector.openDialog('vBagDetailDialog', { itemId });
  }
}
