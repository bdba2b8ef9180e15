/*
 * Reads one building by the `uid` of its context and draws its level, product, store and upgrade
 * cost. Receiving, upgrading and a finished video change the state in `mgrHouseManor` first, and
 * `fillData` then draws everything anew from there. The dialog keeps no copy of the building, only
 * the mark that its video offer was counted.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { HOUR } from '../land/producing';
import type prefab from './vManorBuildingUpgradeDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_manor_finish_generate;
const [ENOUGH, SHORT] = [0x65f16c, 0xf1657c];
/** Width of the box with the products. */
const BOX = 420;
/**
 * Widest step between two places, and the size at which a place has scale 1.
 */
const PLACE = 64;
const EMPTY = 70;

/** A building on the land: its products, and the cost of the next level. */
export class vManorBuildingUpgradeDialog extends dialog<typeof prefab, { uid: number }>() {
  bStatised = false;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideoSeen });
    this.refreshAdBtn();
    this.fillData();
  }
  /** Shows the video button if there is an offer. It is counted once for the statistics. */
  refreshAdBtn(): void {
    // A full store has nothing to finish, so the video is offered only while there is room.
    const bShown = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO) && !game.mgrHouseManor.isGenerateFull(this.context.uid);
    this.buttonAd.node.active = bShown;
    if (!bShown || this.bStatised) return;
    this.bStatised = true;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }
  fillData(): void {
    const { mgrHouseManor, mgrGameTimer } = game;
    const { uid } = this.context;
    const info = mgrHouseManor.getBuildInfo(uid);
    const level = info && mgrHouseManor.getBuildingLevelConfig(info.buildingId, info.lv);
    const row = info && cfg.get_manor_building_db(info.buildingId);
    const produce = cfg.get_item_template_db(row?.produceId ?? 0);
    // With any of these rows missing, the dialog stays as it was instead of showing half of a
    // building.
    if (!info || !level || !row || !produce) return;
    const { produceNum, lv } = info;
    const { produceRate, storeMax } = level;

    this.spriteBuildingIcon.loadSpriteFrameAndKeepSize(row.icon);
    this.labelName.string = row.name;
    this.labelBuildingLevel.string = String(lv);
    this.labelBuildingDesc.string = row.desc;
    this.spriteGenerateIcon.loadSpriteFrameAndKeepSize(produce.icon);
    this.labelGenerateName.string = produce.name;
    this.labelGenerateSpeed.string = String(produceRate);
    const rest = mgrHouseManor.getNextGenerateTime(uid) - mgrGameTimer.getRealWorldTime();
    // The share of the current piece that is done. At 8 hours a piece with 2 hours to go it is
    // 0.75. The label rounds up, so 2.1 hours read as 3h.
    this.progressBarRestTime.progress = 1 - rest / (produceRate * HOUR);
    this.labelRestTime.string = `${Math.ceil(rest / HOUR)}h`;

    this.nodeFull.active = produceNum >= storeMax;
    this.progressBarGenerateProgress.progress = produceNum / storeMax;
    this.labelGeneratedAmount.string = String(produceNum);
    this.labelGeneratingAmount.string = `${produceNum}/${storeMax}`;
    this.fillBox(produce.icon, produceNum, storeMax);

    const bMax = mgrHouseManor.isMaxLevel(uid);
    this.nodeFullLevel.active = bMax;
    this.nodeUpgradeCost.active = !bMax;
    this.buttonUpgrade.node.active = !bMax;
    for (const [i, n] of ([1, 2, 3, 4] as const).entries()) {
      const cost = level.upgradeCost[i];
      // A level with fewer than four costs hides the slots left over.
      this[`nodeCost${n}`].active = cost !== undefined;
      if (!cost) continue;
      const [itemId, need] = cost;
      const held = game.mgrBag.getItemAmount(itemId);
      this[`spriteCost${n}`].loadSpriteFrameAndKeepSize(cfg.get_item_template_db(itemId)!.icon);
      // Shows whole pieces and no more than needed: 12 held of 8 reads 8/8, and 3.7 held reads
      // 3/8. The colour goes by the exact amount.
      this[`labelHaveAmount${n}`].string = String(Math.min(Math.floor(held), need));
      this[`labelHaveAmount${n}`].node.color = held >= need ? ENOUGH : SHORT;
      this[`labelNeedAmount${n}`].string = `/${need}`;
    }
  }
  /** Shows a place for each product, filled or empty. */
  private fillBox(icon: string, there: number, places: number): void {
    // Goes through a copy, since destroying a child may change the list being walked.
    for (const place of [...this.nodeBox.children]) place.destroy();
    // Up to six places keep the full step of 64; ten shrink to 42, with a scale of 39 / 64. The
    // row starts at the left edge, so the first of ten is centred at -210 + 21 = -189.
    const step = Math.min(PLACE, BOX / places);
    for (let i = 0; i < places; i++) {
      const place = this.nodeBox.addChild(picture('game/manor/place')).setPosition(-BOX / 2 + (i + 0.5) * step, 0);
      place.scale = (step - 3) / PLACE;
      const thing = place.addChild(picture(icon, { width: 42, height: 42 })).setPosition(0, 2);
      if (i >= there) thing.opacity = EMPTY / 2;
    }
  }

  onTouchButtonReceive(): void {
    // Draws again only if something was received.
    if (!this.bClosing && game.mgrHouseManor.receiveBuildingProduce(this.context.uid)) this.fillData();
  }
  onTouchButtonUpgrade(): void {
    if (this.bClosing || !game.mgrHouseManor.tryDoUpgradeBuild(this.context.uid)) return;
    this.fillData();
    // The button now stands for the next level, which costs more.
    coverAnswers([this.buttonUpgrade.node]);
  }
  onTouchButtonAd(): void {
    if (this.bClosing) return;
    // Asked again at the tap, because the store can fill up while the dialog is open.
    if (game.mgrHouseManor.isGenerateFull(this.context.uid)) game.mgrTip.showMsgTip('生产已满！先收取吧');
    else game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  private onVideoSeen({ adEventId }: VideoSeen): void {
    // The message comes with the id of its video, and those of other offers are passed over.
    if (adEventId !== VIDEO) return;
    game.mgrHouseManor.finishGenerate(this.context.uid);
    this.fillData();
  }
}
