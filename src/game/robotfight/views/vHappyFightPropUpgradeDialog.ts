import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { fillNeed } from './needSlot';
import { pictures } from './preload';
import type { vHappyFightBag } from './vHappyFightBag';
import type prefab from './vHappyFightPropUpgradeDialog.prefab';

const AD = AD_EVENT_DB_ID.kvideo_happy_fight_add_prop_suc;
const [ON_PAGE, COLUMNS] = [16, 4];
const [NOW, THEN] = ['975e14', '2a6217'];
const SMITH = 'NPCRepair';

/** Copies and coins, and a hammer: sometimes it gets better. */
export class vHappyFightPropUpgradeDialog extends dialog<typeof prefab>() {
  private readonly slots: vHappyFightBag[] = [];
  private curPropId = 0;
  private page = 0;

  override _getPreloadRess() {
    return pictures('game/robothall/kitchen');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: ({ adEventId }: { adEventId: string }) => adEventId === AD && this.attempt(true) });
    this.smith.show(SMITH, 'idle');
    this.curPropId = this.owned()[0] ?? 0;
    this.nodePropEmpty.active = !this.curPropId;
    this.nodePropAll.active = this.curPropId !== 0;
    this.showPage(1, true);
    this.fillProp();
  }
  private owned(): number[] {
    return Object.values(cfg.get_happy_fight_prop_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) > 0);
  }
  private showPage(wanted: number, bForced = false): void {
    const own = this.owned();
    const pages = Math.max(1, Math.ceil(own.length / ON_PAGE));
    const page = Math.max(1, Math.min(pages, wanted));
    if (page === this.page && !bForced) return;
    this.page = page;
    this.labelOwnPage.string = `第${page}页`;
    this.buttonLeft.node.active = page > 1;
    this.buttonRight.node.active = page < pages;
    for (let t = 0; t < ON_PAGE; t++) {
      const propId = own[(page - 1) * ON_PAGE + t];
      if (propId) this.slotAt(t).fillData(propId, this.curPropId);
      const slot = this.slots[t];
      if (slot) slot.active = propId !== undefined;
    }
  }
  private slotAt(t: number): vHappyFightBag {
    let slot = this.slots[t];
    if (!slot) {
      const fOnClick = (touch: Touch, { propId }: vHappyFightBag) => touch.isClick() && this.choose(propId);
      slot = game.mgrDirector.createView('vHappyFightBag', { fOnClick, bClick: true }) as vHappyFightBag;
      this.nodeOwnPropRoot.addChild(slot).setPosition(((t % COLUMNS) - 1.5) * 104, (1.5 - Math.floor(t / COLUMNS)) * 100);
      this.slots[t] = slot;
    }
    return slot;
  }
  private choose(propId: number): void {
    if (propId === this.curPropId) return;
    this.curPropId = propId;
    this.fillProp();
    this.showPage(this.page, true);
  }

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
    this.labelSucRatio.string = `${config.upgradeRatio}%`;
    for (const [i, slot] of this.nodeUpgradeCostRoot.children.entries()) {
      const cost = config.upgradeCost[i];
      slot.active = cost !== undefined;
      if (!cost) continue;
      const [itemId, need] = cost;
      // The copy on the table doesn't count.
      fillNeed(slot, itemId, Math.max(0, mgrItems.getItemAmount(itemId) - (itemId === row.id ? 1 : 0)), need);
    }
  }
  private attempt(bAd: boolean): void {
    const { mgrHappyFight, mgrDirector } = game;
    const propId = this.curPropId;
    const before = mgrHappyFight.getPropLevel(propId);
    if (!mgrHappyFight.doUpgradePropLevel(propId, bAd)) return;
    this.smith.show(SMITH, 'agree');
    this.fillProp();
    this.showPage(this.page, true);
    mgrDirector.openDialog('vHappyFightPropUpgradeResultDialog', { bSuc: mgrHappyFight.getPropLevel(propId) > before, propId });
  }
  onTouchButtonUpgrade(touch: Touch): void {
    if (touch.isClick()) this.attempt(false);
  }
  onTouchButtonUpgradeAd(touch: Touch): void {
    if (touch.isClick() && game.mgrHappyFight.checkUpgradePropLevel(this.curPropId)) game.mgrAd.triggerAdEvent(AD, {}, true);
  }
  onTouchButtonLeft(touch: Touch): void {
    if (touch.isClick()) this.showPage(this.page - 1);
  }
  onTouchButtonRight(touch: Touch): void {
    if (touch.isClick()) this.showPage(this.page + 1);
  }
}
