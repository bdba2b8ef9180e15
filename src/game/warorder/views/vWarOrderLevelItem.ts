/*
 * Shows one level of the pass and lets the player take its two rewards. `fillData` derives locks,
 * curtains and buttons from the manager, and the dialog calls it again and again, so a tap does
 * not redraw anything itself. The normal reward is taken at once, while the ad reward waits for
 * the message of a finished video.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { PassReward } from '../rows';
import type prefab from './vWarOrderLevelItem.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_warorder_adreward;
const WAGONS = 5;

export class vWarOrderLevelItem extends view<typeof prefab>() {
  private level = 0;
  /**
   * Keeps the report of the video offer to one for each cell, although the cell is refilled
   * several times a second.
   */
  private bOffered = false;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ level?: number }>) => {
        // Each wagon hears this message, so the level sent along with the video picks the one that
        // takes the reward.
        if (adEventId === VIDEO && userData?.level === this.level) game.mgrWarOrder.getAdReward(this.level);
      },
    });
  }
  @requireResourceLoaded
  fillData(level: number): void {
    this.level = level;
    const { mgrWarOrder } = game;
    const row = cfg.get_the_war_order_level_db(level);
    if (!row) return;
    const bReached = mgrWarOrder.isLevelUnlocked(level);
    const [bTaken, bAdTaken] = [mgrWarOrder.isNormalRewardGeted(level), mgrWarOrder.isAdRewardGeted(level)];
    // Five pictures take turns: level 4 gets wagon5, level 5 gets wagon1 and level 7 gets wagon3.
    this.spriteWagon.loadSpriteFrame(`game/warorder/wagon${1 + (level % WAGONS)}`);
    this.nodeBg.active = level % 2 === 0;
    this.labelLevel.string = `${level}级`;
    this.nodeNormalLock.active = !bReached;
    this.nodeAdLock.active = !bReached;
    this.nodeNormalGeted.active = bTaken;
    this.nodeAdGeted.active = bAdTaken;
    // A button shows only between reaching the level and taking the reward; before that the lock
    // shows, and afterwards the curtain.
    this.buttonNormalGet.node.active = bReached && !bTaken;
    this.buttonAdGet.node.active = bReached && !bAdTaken;
    // A deck has room for one reward, so only the first of the list is drawn.
    this.show(row.normalRewards[0], this.spriteIconNormal, this.labelNormalName, this.labelNormalCount);
    this.show(mgrWarOrder.adRewardsOf(row)[0], this.spriteIconAd, this.labelAdName, this.labelAdCount);
    if (!bReached || bAdTaken || this.bOffered) return;
    this.bOffered = true;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  private show(reward: PassReward | undefined, icon: Sprite, name: Label, count: Label): void {
    // A missing reward is looked up as id 0; when no item is found, the icon is hidden and the
    // name is blank.
    const item = cfg.get_item_template_db(reward?.[0] ?? 0);
    icon.node.active = item !== undefined;
    name.string = item?.name ?? '';
    count.string = reward ? `x${reward[1]}` : '';
    if (item) icon.loadSpriteFrameAdaptDouble(item.icon);
  }
  onTouchButtonNormalGet(): void {
    game.mgrWarOrder.getNormalReward(this.level);
  }
  onTouchButtonAdGet(): void {
    // Asks first, so that no video starts for a reward that cannot be taken. The level travels
    // with the video and comes back in the message.
    if (game.mgrWarOrder.canGetRewardAd(this.level)) game.mgrAd.triggerAdEvent(VIDEO, { level: this.level }, true);
  }
}
