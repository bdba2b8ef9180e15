import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { Speaking } from '@/world/stage/Speaking';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { leadTo } from '@/zvframework/leadTo';
import type { ItemDescription } from '@/zvframework/mgrTip';
import { Timer } from '@/zvframework/Timer';
import { exact } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { nextOf } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { ENOUGH, SHORT } from '../barter/colors';
import type { Amount } from '../disaster';
import {
  countFor,
  getMissing,
  getNextPhase,
  isUnlocked,
  nextHouses,
  priceOfRest,
  setOutFor,
  tellPresent,
  tellTooPlain,
  tellYardToday,
} from '../rebuilding/buildings';
import { claimPresent, goToYard, tellClaim } from '../rebuilding/errand';
import { rebuilding_type } from '../rows';
import type prefab from './vCataclysm2RebuildingListDialog.prefab';
import type { vCataclysm2RebuildingListItem } from './vCataclysm2RebuildingListItem';

const OFFICE = 'BuildingConvenienceCenter';
/** Map units. A player this near to the office has just come from its counter, and isn't led there again. */
const AT_OFFICE = 150;
const CARD_STAYS = 3;
/** Seconds for which a finished house is seen before its owner says thank you. */
const LOOKS = 1.6;
const says = ['左边一点！', '这就是左边！', '门口那箱，真不是我拿的。', '尺子在我耳朵上？'];
/** Words of the owner at a finished house. */
const welcomes = ['进来坐！', '门开着呢！', '这面墙，我认得是你砌的。'];
const iconOf = (itemId = 0): string | undefined => cfg.get_item_template_db(itemId)?.icon;
/** Returns the materials that may be found in mud. */
function foundInMud(): number[] {
  const drops = Object.values(cfg.get_clean_street_reward_db_map()).flatMap(({ rewardDropId }) => game.mgrDrop.getDropAllItems(rewardDropId));
  return [...new Set(drops.map(({ itemId }) => itemId))];
}
const percent = (share: number): string => `${Math.floor(exact(100 * share))}%`;

/** The list of damaged houses, and the chosen one on its scaffold with all that it still needs. */
export class vCataclysm2RebuildingListDialog extends dialog<typeof prefab>() {
  selectBuildingId = 0;
  materialIds: number[] = [];
  private chats = 0;
  private card: ItemDescription | null = null;
  private hiding: Timer | null = null;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const ids = this.inOrder();
    this.selectBuildingId = ids[0] ?? 0;
    this.nodeList.setCells('vCataclysm2RebuildingListItem', (item: vCataclysm2RebuildingListItem, id: number) => {
      item.context.fOnClick = (buildingId) => this.select(buildingId);
      item.fillData(id, this.selectBuildingId, id === this.selectBuildingId ? priceOfRest(id) : undefined);
    });
    this.nodeList.setDatas(ids);
    for (const [i, n] of ([1, 2, 3] as const).entries()) this[`buttonMaterial${n}`].registerOnTouchCallback(() => this.explain(i));
    this.figureHelper.show('NPCBrickWorker1');
    this.figureRole.show(game.mgrGameRole.figure, 'ty_idle');
    this.refreshBuildingInfo();
    // The words lie beside the speaker, not below the list.
    Object.assign(this.nodePaopao.addComponent(Speaking), { head: 0, beside: 1 });
    this.chat();
    Timer.callLoop(6, () => this.chat(), this);
  }
  /** Order of the list: first houses that can be worked on, then locked ones, then finished ones. */
  private inOrder(): number[] {
    const rank = (row: Parameters<typeof isUnlocked>[0]) => (game.mgrCataclysm2.isFinishedRebuilding(row.id) ? 2 : Number(!isUnlocked(row)));
    return [...new Set([...nextHouses(), ...Object.values(cfg.get_rebuilding_buildings_db_map())])]
      .map((row) => ({ id: row.id, rank: rank(row) }))
      .sort((a, b) => a.rank - b.rank)
      .map(({ id }) => id);
  }
  private select(buildingId: number): void {
    const row = cfg.get_rebuilding_buildings_db(buildingId);
    if (!row || buildingId === this.selectBuildingId) return;
    if (!isUnlocked(row)) {
      game.mgrTip.showMsgTip(row.lockDesc);
      return;
    }
    this.selectBuildingId = buildingId;
    this.refreshAll();
  }
  private refreshAll(): void {
    this.nodeList.refreshActiveCells();
    this.refreshBuildingInfo();
    this.chat();
  }

  // ——— materials and price of a building

  private refreshBuildingInfo(): void {
    const { mgrCataclysm2 } = game;
    const row = cfg.get_rebuilding_buildings_db(this.selectBuildingId);
    this.materialIds = [];
    this.nodeInfo.active = row !== undefined;
    if (!row) return;
    this.labelSign.string = row.name;
    this.labelSubmit.string = `交给${row.name}`;
    stopTweens(this.houseView);
    this.houseView.plan(row.picture);
    tween(this.houseView)
      .to(0.6, { share: mgrCataclysm2.getRebuildingProgress(row.id) }, ease.sineOut)
      .start();
    // At a finished house the owner stands in place of scaffold and worker.
    const bStands = mgrCataclysm2.isFinishedRebuilding(row.id);
    this.nodeWorks.active = !bStands;
    this.buttonVisit.node.active = bStands && row.prefab !== '';
    this.figureWorker.show(bStands ? row.thanks.who : 'NPCBrickWorker3');
    this.nodePartClean.active = row.type !== rebuilding_type.submit;
    this.nodePartSubmit.active = row.type !== rebuilding_type.clean;
    const info = mgrCataclysm2.getRebuildingInfo(row.id) ?? { cleanedSludgeNum: 0, submitCount: 0 };
    if (this.nodePartClean.active) this.showMud(row.desc, info.cleanedSludgeNum, mgrCataclysm2.calcDiscountValue(row.sludgeNum));
    if (this.nodePartSubmit.active) this.showLoad(info.submitCount, row.needSubmitCount);
  }
  private showMud(desc: string, cleaned: number, target: number): void {
    const share = Math.min(1, cleaned / target);
    // Mud comes back until the house is finished, but it needn't be washed again for this house.
    const bStands = game.mgrCataclysm2.isFinishedRebuilding(this.selectBuildingId);
    this.labelCleanDesc.string = share < 1 ? desc : bStands ? '路通了，门也开了。' : '路通了。再来的泥，等房子修好才肯走。';
    this.labelProgressClean.string = percent(share);
    this.progressBarClean.progress = share;
    const ids = foundInMud();
    for (const [i, n] of ([1, 2, 3] as const).entries()) this.fillSlot(this[`nodeFound${n}`], this[`found${n}`], ids[i]);
    this.nodeFinished1.active = cleaned >= target;
    this.buttonToClean.node.active = cleaned < target;
  }
  private showLoad(submitCount: number, needed: number): void {
    const share = Math.min(1, submitCount / needed);
    const bDone = share >= 1;
    this.labelProgressRebuilding.string = percent(share);
    this.progressBarRebuilding.progress = share;
    this.buttonToSubmmit.node.active = !bDone;
    this.nodeFinished2.active = bDone;
    this.nodeThanks.active = !bDone;
    // A house with all its material needs nothing more, and its last reward is paid.
    const next = getNextPhase(this.selectBuildingId);
    const rewards = next?.rewards ?? [];
    for (const [i, n] of ([1, 2] as const).entries()) {
      this.fillSlot(this[`nodeGift${n}`], this[`gift${n}`], rewards[i]?.[0]);
      this[`giftAmount${n}`].string = `x${rewards[i]?.[1] ?? 0}`;
    }
    const needs = next?.needs ?? [];
    const missing = getMissing(this.selectBuildingId);
    const whyNot = game.mgrBuildingMaterialsShop.whyNoLot(missing);
    this.labelClaim.string = tellClaim(missing);
    const bToClaim = this.labelClaim.string !== '';
    this.buttonClaim.node.active = bToClaim;
    this.buttonToYard.node.active = missing.length > 0 && !whyNot && !bToClaim;
    this.labelForSale.string = this.tellPrice(missing, rewards);
    const bInMud = missing.some(([itemId]) => foundInMud().includes(itemId));
    this.labelNotForSale.string = bToClaim ? '' : whyNot && bInMud ? `${whyNot}\n冲街也冲得出来` : whyNot;
    const bReady = needs.every(([itemId, amount]) => countFor(itemId) >= game.mgrCataclysm2.calcDiscountValue(amount));
    // The button still works: a tap tells what is missing, and where to get it.
    lookLike(this.buttonToSubmmit, bReady ? 'main' : 'off');
    for (const [i, n] of ([1, 2, 3] as const).entries()) {
      const [itemId, amount] = needs[i] ?? [];
      this.fillSlot(this[`buttonMaterial${n}`].node, this[`material${n}`], itemId);
      if (!itemId || !amount) continue;
      this.materialIds.push(itemId);
      const [have, need] = [countFor(itemId), game.mgrCataclysm2.calcDiscountValue(amount)];
      this[`haveNum${n}`].string = String(Math.floor(have));
      this[`haveNum${n}`].node.color = have < need ? SHORT : ENOUGH;
      this[`needNum${n}`].string = `/${need}`;
    }
  }
  /** Tells what the missing material costs in the yard, and how much of that the reward doesn't pay back. */
  private tellPrice(missing: readonly Amount[], rewards: readonly Amount[]): string {
    const sum = game.mgrBuildingMaterialsShop.priceOfLot(missing) ?? 0;
    const lost = sum - (rewards.find(([itemId]) => itemId === ItemConst.ITEM_ID_GOLD)?.[1] ?? 0);
    return `去买齐：${formatNumToStr(sum)}元${lost > 0 ? `，比谢礼多${formatNumToStr(lost)}元` : ''}`;
  }
  private fillSlot(node: Node, sprite: Sprite, itemId?: number): void {
    const icon = iconOf(itemId);
    node.active = icon !== undefined;
    if (icon) show(sprite, icon);
  }
  /** Shows what a material is, and where to get it. */
  private explain(slot: number): void {
    const row = cfg.get_item_template_db(this.materialIds[slot] ?? 0);
    if (!row) return;
    const { x, y, width, height } = this[`buttonMaterial${(slot + 1) as 1 | 2 | 3}`].node.worldBounds;
    this.hiding?.stop();
    const card = game.mgrTip.showItemDetailDescItem(row.id, this, { x: x + width / 2, y: y + height / 2 - 20 }, this.card);
    const hide = () => {
      card.active = false;
    };
    if (!this.card) card.waitLoadingFinished(() => registerTouchHandler(card.nodeResource, () => hide()));
    this.card = card;
    card.active = true;
    this.hiding = Timer.callLater(CARD_STAYS, hide, this);
  }

  // ——— talks and buttons

  private chat(): void {
    const row = cfg.get_rebuilding_buildings_db(this.selectBuildingId);
    const bStands = row && game.mgrCataclysm2.isFinishedRebuilding(row.id);
    const missing = getMissing(this.selectBuildingId);
    const facts = [tellPresent(missing) || tellTooPlain(missing), tellYardToday()].filter(Boolean);
    const words = bStands ? nextOf(welcomes)! : (facts[this.chats++ % facts.length] ?? nextOf(says)!);
    this.nodePaopao.getComponent(Speaking)!.say(words, 0);
  }

  onTouchButtonToClean(): void {
    if (this.bClosing) return;
    const { mgrDirector, mgrGame } = game;
    setOutFor(this.selectBuildingId);
    mgrDirector.closeAllViews();
    if (pDistance(mgrGame.getRolePos(), mgrGame.getWayTo(OFFICE)!) < AT_OFFICE) {
      mgrDirector.openDialog('vWorkStartDialog', { playMethodId: play_method.clean });
      return;
    }
    leadTo(OFFICE);
    game.mgrTip.showMsgTip('到便民中心，进去，点“清洁街道”');
  }
  onTouchButtonClaim(): void {
    if (this.bClosing) return;
    claimPresent(getMissing(this.selectBuildingId));
    this.refreshAll();
  }
  onTouchButtonToYard(): void {
    if (this.bClosing) return;
    goToYard(this.selectBuildingId);
  }
  /** Leads the player to the finished house. */
  onTouchButtonVisit(): void {
    if (this.bClosing) return;
    game.mgrDirector.closeAllViews();
    leadTo(cfg.get_rebuilding_buildings_db(this.selectBuildingId)!.prefab);
  }
  onTouchButtonToSubmmit(): void {
    if (game.mgrCataclysm2.submitBulidingMaterial(this.selectBuildingId, LOOKS)) this.refreshAll();
  }
}
