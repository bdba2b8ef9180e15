import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { pop } from '@/kit/bite';
import { purseText } from '@/kit/purse';
import { lookLike } from '@/kit/words';
import { spendToEarn } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { season_type } from '../codes';
import { nameOf } from '../sayings';
import { remark } from './agronomist';
import { showMarks } from './marks';
import * as ranchShelves from './ranchShelves';
import type prefab from './vFarmStoreDialog.prefab';
import type { vFarmStoreItem } from './vFarmStoreItem';
import type { vFarmStoreRanchItem } from './vFarmStoreRanchItem';
import { whenVideoSeen } from './videoSeen';

const [FARM, RANCH] = [0, 1] as const;
const [SEEDS, TOOLS] = [0, 1] as const;
const RANCH_TOOLS = 2;
const MANURE = AD_EVENT_DB_ID.kvideo_free_get_super_manure;
/** Most pieces in one purchase: more than two fields need. */
const MAX_PIECES = 30;

/** The store for seeds and tools, and for animals once the player has a ranch. */
export class vFarmStoreDialog extends dialog<typeof prefab, { list?: number }>() {
  private _selectList: number = FARM;
  private selectItemId = 0;
  private bStatised = false;

  override onResourceLoaded(): void {
    this.nodeListFarm.setCells<number, vFarmStoreItem>('vFarmStoreItem', (cell, itemId) => {
      cell.fOnClick = (id) => this.onClickGood(id);
      cell.fOnLocked = () => remark(this.keeper, 'locked');
      cell.fillData(itemId, this.selectItemId, this.tabsMenu.chosen);
    });
    this.nodeListRanch.setCells<number, vFarmStoreRanchItem>('vFarmStoreRanchItem', (cell, itemId) => {
      cell.fOnClick = (id) => this.onClickRanchItem(id);
      cell.fillData(itemId, this.selectItemId);
    });
    this.tabsList.fOnChosen = (list) => this.onClickList(list);
    this.tabsMenu.fOnChosen = () => this.fillFarm();
    this.tabsRanch.fOnChosen = () => this.fillRanch();
    this.amount.fOnChanged = () => this.refreshPrice();
    this.amount.setRange(1, MAX_PIECES, 1);
    this.labelMin.string = '1';
    this.labelMax.string = String(MAX_PIECES);
    whenVideoSeen(this, MANURE, ({ toolId = 0 }) => {
      // Only tools that are offered for a video can be given for one.
      if (cfg.get_farm_tool_db(toolId)?.bAd && game.mgrFarm.buyTool(toolId, 1, true)) this.showBought(toolId);
    });
    // Ranch tools are sold once the ranch is rebuilt after the flood.
    this.tabsRanch.tab(RANCH_TOOLS).active = game.mgrRanch.isRanchAfterCata();
    this.showList(FARM);
    if (this.context.list === RANCH) {
      this.tabsList.choose(RANCH, true);
      this.onClickList(RANCH);
    }
    remark(this.keeper, 'welcome');
  }

  private onClickList(list: number): void {
    if (list === this._selectList) return;
    if (list === RANCH && !game.mgrRanch.isUnlocked()) {
      this.tabsList.choose(this._selectList, true);
      game.mgrTip.showMsgTip('尚未解锁牧场');
      return;
    }
    this.showList(list);
  }
  showList(list: number): void {
    this._selectList = list;
    this.nodeFarm.active = list === FARM;
    this.nodeRanch.active = list === RANCH;
    if (list === FARM) this.fillFarm();
    else this.fillRanch();
  }

  private fillRanch(): void {
    const goods = ranchShelves.getGoods(this.tabsRanch.chosen);
    this.nodeListRanch.setDatas(goods);
    this.nodeListRanch.jumpToHead();
    this.select(0);
  }
  onClickRanchItem(itemId: number): void {
    this.select(itemId);
    pop(this.spriteGood.node);
    this.keeper.say(ranchShelves.remarkOn(itemId));
  }

  private fillFarm(): void {
    const { mgrAd, mgrFarm, mgrSdk } = game;
    const bVideo = mgrAd.preCheckCanTriggerAdEvent(MANURE);
    const isVideo = (id: number): boolean => cfg.get_farm_tool_db(id)?.bAd === true;
    const bTools = this.tabsMenu.chosen === TOOLS;
    const goods = bTools ? mgrFarm.getToolsInStore().filter((id) => bVideo || !isVideo(id)) : mgrFarm.getSeedIdsBySeason(season_type.all, false);
    if (bTools && !this.bStatised && goods.some(isVideo)) {
      this.bStatised = true;
      mgrSdk.statisVideoPointEvent(MANURE, 1);
    }
    this.nodeListFarm.setDatas(goods);
    this.nodeListFarm.jumpToHead();
    this.select(0);
  }
  private rowOf(itemId: number) {
    return this.tabsMenu.chosen === SEEDS ? cfg.get_farm_seed_db(itemId) : cfg.get_farm_tool_db(itemId);
  }

  onClickGood(itemId: number): void {
    this.select(itemId);
    pop(this.spriteGood.node);
    remark(this.keeper, this.tabsMenu.chosen === SEEDS ? 'seed' : 'tool', nameOf(itemId));
  }
  private select(itemId: number): void {
    this.selectItemId = itemId;
    this.amount.value = 1;
    this.nodeListFarm.refreshActiveCells();
    this.nodeListRanch.refreshActiveCells();
    this.nodeGood.active = itemId > 0;
    this.nodeNothing.active = itemId === 0;
    lookLike(this.buttonBuy, itemId ? 'main' : 'off');
    const row = this._selectList === RANCH ? cfg.get_item_template_db(itemId) : this.rowOf(itemId);
    this.spriteGood.loadSpriteFrameAdaptDouble(row?.icon ?? '');
    this.labelGood.string = row?.name ?? '';
    this.labelDesc.string = cfg.get_item_template_db(itemId)?.desc ?? '';
    const seed = cfg.get_farm_seed_db(itemId);
    this.nodeGrows.active = seed !== undefined;
    showMarks(this.nodeSeasons, seed?.canPlantSeasons ?? []);
    showMarks(this.nodeCanPlantType, seed?.canPlantGridTypes ?? []);
    this.refreshPrice();
    this.refreshHaveNum();
  }
  private refreshHaveNum(): void {
    const { selectItemId: id } = this;
    const held = this._selectList === RANCH ? ranchShelves.countOf(id) : game.mgrBag.getItemAmount(id);
    this.labelHave.string = `已有数量:${id && held}`;
    this.labelMoney.string = purseText();
  }
  private get total(): number {
    const price = this._selectList === RANCH ? ranchShelves.priceOf(this.selectItemId) : (this.rowOf(this.selectItemId)?.price ?? 0);
    return game.mgrGameVip.priceOf(price * this.amount.value);
  }
  private refreshPrice(): void {
    this.labelAmount.string = `购买数量:${this.amount.value}`;
    this.labelPrice.string = formatMoney(this.total);
  }

  onTouchButtonBuy(): void {
    if (this.bClosing) return;
    if (this.selectItemId) spendToEarn(this.total, () => this.buy());
    else game.mgrTip.showMsgTip('先选择要购买的物品吧!');
  }
  private buy(): void {
    const { selectItemId: id } = this;
    if (this._selectList === RANCH) {
      this.buyForRanch(id);
      return;
    }
    const bSeeds = this.tabsMenu.chosen === SEEDS;
    if (bSeeds ? game.mgrFarm.buySeed(id, this.amount.value) : game.mgrFarm.buyTool(id, this.amount.value, false)) this.showBought(id);
    else remark(this.keeper, 'poor');
  }
  private buyForRanch(itemId: number): void {
    if (ranchShelves.isPair(itemId) && this.amount.value > 1) {
      this.amount.value = 1;
      this.refreshPrice();
      game.mgrTip.showMsgTip('此物品限购一对');
      return;
    }
    if (!ranchShelves.buy(itemId, this.amount.value)) return;
    if (ranchShelves.isAlive(itemId)) {
      game.mgrTip.showMsgTip('购买成功，快把你的牲畜带去牧场吧~');
      this.closeDialog(true);
      ranchShelves.nameNewest();
      return;
    }
    this.refreshHaveNum();
    pop(this.spriteGood.node);
  }
  private showBought(itemId: number): void {
    this.refreshHaveNum();
    pop(this.spriteGood.node);
    remark(this.keeper, cfg.get_farm_seed_db(itemId) ? 'bought' : 'boughtTool', nameOf(itemId));
  }
}
