/*
 * Lets the player pick an owned prop on the shelf and try to raise its level, either by paying or
 * after a video. curPropId is the shared state: choose and attempt both work on it and then
 * refresh the details and the shelf. The video path is split in two, because the tap only starts
 * the video and the attempt follows when its success message arrives.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { fillNeed } from './needSlot';
import { ownedProps, PropShelf } from './PropShelf';
import { pictures } from './preload';
import type prefab from './vHappyFightPropUpgradeDialog.prefab';

const AD = AD_EVENT_DB_ID.kvideo_happy_fight_add_prop_suc;
const [NOW, THEN] = ['975e14', '2a6217'];
const SMITH = 'NPCRepair';

/** The player pays copies of a prop and coins to improve it, which may fail. */
export class vHappyFightPropUpgradeDialog extends dialog<typeof prefab>() {
  /**
   * Touches that aren't clicks, such as drags, choose nothing.
   */
  private readonly shelf = new PropShelf(this, true, (touch, { propId }) => touch.isClick() && this.choose(propId));
  private curPropId = 0;

  override _getPreloadRess() {
    return pictures('game/robothall/kitchen');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === AD && this.attempt(true) });
    this.smith.show(SMITH, 'idle');
    // 0 stands for owning no prop; the details then give way to the empty notice.
    this.curPropId = ownedProps()[0] ?? 0;
    this.nodePropEmpty.active = !this.curPropId;
    this.nodePropAll.active = this.curPropId !== 0;
    this.shelf.show(this.curPropId);
    this.fillProp();
  }
  private choose(propId: number): void {
    if (propId === this.curPropId) return;
    this.curPropId = propId;
    this.fillProp();
    this.shelf.show(this.curPropId);
  }

  /**
   * Reads level, costs and chance afresh from the manager, so it must run again after a choice or
   * an attempt. At the top level the costs, the chance and both upgrade buttons disappear.
   */
  private fillProp(): void {
    const row = cfg.get_happy_fight_prop_db(this.curPropId);
    if (!row) return;
    const { mgrHappyFight, mgrItems, mgrAd, mgrSdk } = game;
    const level = mgrHappyFight.getPropLevel(row.id);
    this.labelName.string = row.name;
    this.spriteIcon.loadSpriteFrameAndKeepSize(row.icon);
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < level;
    const bTop = level >= mgrHappyFight.getPropMaxLevel();
    this.nodeMax.active = bTop;
    this.nodeUpgrade.active = !bTop;
    this.nodeRatio.active = !bTop;
    this.buttonUpgrade.node.active = !bTop;
    const config = mgrHappyFight.getPropLevelConfig(row.id, level);
    const bOffer = !bTop && mgrAd.preCheckAdNoCd(AD);
    this.buttonUpgradeAd.node.active = bOffer;
    if (bOffer) mgrSdk.statisVideoPointEvent(AD, 1);
    if (bTop || !config) {
      this.richTextMax.string = mgrHappyFight.getPropDesc(row.id, level, true, [NOW]);
      return;
    }
    this.richTextCur.string = mgrHappyFight.getPropDesc(row.id, level, true, [NOW]);
    this.richTextNext.string = mgrHappyFight.getPropDesc(row.id, level + 1, true, [THEN]);
    lookLike(this.buttonUpgrade, mgrHappyFight.checkUpgradePropLevel(row.id, false) ? 'main' : 'off');
    this.labelSucRatio.string = `${config.upgradeRatio}%`;
    for (const [i, slot] of this.nodeUpgradeCostRoot.children.entries()) {
      const cost = config.upgradeCost[i];
      slot.active = cost !== undefined;
      if (!cost) continue;
      // With 3 copies owned and 3 needed of the same prop, the slot shows 2 of 3.
      const [itemId, need] = cost;
      // The copy that is being improved doesn't count.
      fillNeed(slot, itemId, Math.max(0, mgrItems.getItemAmount(itemId) - (itemId === row.id ? 1 : 0)), need);
    }
  }
  /**
   * The manager's return value only says whether an attempt took place. Success is read from the
   * level: 2 before and 3 after is a success, 2 and 2 a failure. So the old level must be read
   * before the call.
   */
  private attempt(bAd: boolean): void {
    const { mgrHappyFight, mgrDirector } = game;
    const propId = this.curPropId;
    const before = mgrHappyFight.getPropLevel(propId);
    if (!mgrHappyFight.doUpgradePropLevel(propId, bAd)) return;
    this.smith.show(SMITH, 'agree');
    this.fillProp();
    this.shelf.show(this.curPropId);
    mgrDirector.openDialog('vHappyFightPropUpgradeResultDialog', { bSuc: mgrHappyFight.getPropLevel(propId) > before, propId });
  }
  onTouchButtonUpgrade(): void {
    this.attempt(false);
  }
  onTouchButtonUpgradeAd(): void {
    // Checked before the video starts, so that nobody watches one for an upgrade that can't be
    // tried.
    if (game.mgrHappyFight.checkUpgradePropLevel(this.curPropId)) game.mgrAd.triggerAdEvent(AD, {}, true);
  }
  onTouchButtonLeft(): void {
    this.shelf.show(this.curPropId, -1);
  }
  onTouchButtonRight(): void {
    this.shelf.show(this.curPropId, 1);
  }
}
