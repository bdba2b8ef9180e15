/*
 * Fills one cell of the prize list and passes its two buttons on to the managers. The handlers
 * change nothing on the cell, which shows a new state when `fillData` runs again.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vDoudizhuWarOrderItem.prefab';

const FILM = AD_EVENT_DB_ID.kvideo_douzizhu_warorder;

/** A level of the washing line, with a free prize and one for a video. */
export class vDoudizhuWarOrderItem extends view<typeof prefab>() {
  /**
   * Remembered by `fillData` for the button handlers, which aren't told the level.
   */
  private level = 0;

  @requireResourceLoaded
  fillData(level: number): void {
    this.level = level;
    const { mgrDouDiZhu } = game;
    const { normalRewards, adRewards } = cfg.get_doudizhu_war_order_level_db(level)!;
    const bOpen = mgrDouDiZhu.isLevelUnlocked(level);
    this.nodeHand.active = bOpen;
    // Only the first entry of each reward list is shown, so neither list may be empty. Item 0
    // stands for no prize and hides that side.
    for (const [side, [itemId, amount], bGeted] of [
      ['Normal', normalRewards[0]!, mgrDouDiZhu.isNormalRewardGeted(level)],
      ['Ad', adRewards[0]!, mgrDouDiZhu.isAdRewardGeted(level)],
    ] as const) {
      this[`labelLevel${side}`].string = `${level}级`;
      this[`node${side}`].active = itemId !== 0;
      this[`nodeLock${side}`].active = !bOpen;
      this[`nodeGeted${side}`].active = bGeted;
      this[`buttonGet${side}`].node.active = bOpen && !bGeted;
      this[`spriteIcon${side}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
      this[`labelAmount${side}`].string = `x${amount}`;
    }
    // Counts the video as offered on each filling that leaves its button visible, so a redraw
    // counts again.
    if (this.buttonGetAd.node.active) game.mgrSdk.statisVideoPointEvent(FILM, 1);
  }

  onTouchButtonGetNormal(): void {
    game.mgrDouDiZhu.getNormalReward(this.level);
  }
  onTouchButtonGetAd(): void {
    if (game.mgrDouDiZhu.canGetRewardAd(this.level)) game.mgrAd.triggerAdEvent(FILM, { level: this.level }, true);
  }
}
