import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { padded } from '@/kit/list';
import { watchPurse } from '@/kit/purse';
import { marksOf } from '@/world/items/marks';
import { spendToEarn } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SFSM } from '@/zvframework/SFSM';
import { exact } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { repairState, type SecondHandThing } from '../mgrSecondHand';
import { seenOn } from '../seen';
import type { vSecondHandItem } from './vSecondHandItem';
import type prefab from './vSecondHandSellDialog.prefab';

const STATE = { WAIT_SELECT: 1, SELECT_ITEM: 2, REPAIR_ITEM: 3, SELL_ITEM: 4 } as const;
const CELLS = 20;
const KNOCK = 0.45;
const GOLD = ItemConst.ITEM_ID_GOLD;

/** The player sells second-hand items here, and can have them repaired first. */
export class vSecondHandSellDialog extends dialog<typeof prefab>() {
  private readonly SELL_FSM = new SFSM();
  private curItemId = 0;
  /** Index of the shown item among those of its kind. */
  private nth = 0;
  private itemInfo: SecondHandThing | undefined;
  private sellPrice = 0;
  private curRepairPrice = 0;
  private repairTime = 0;
  private curRepairTime = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vSecondHandItem', (cell: vSecondHandItem, entry: { itemId: number; count: number }) => {
      cell.context.fOnClick = (itemId) => this.onClickItem(itemId);
      cell.fillData(entry, this.curItemId, true);
    });
    this.SELL_FSM.rgState(STATE.WAIT_SELECT, () => this.waitForChoice(), null, null);
    this.SELL_FSM.rgState(
      STATE.SELECT_ITEM,
      () => {
        this.buttonRepair.node.active = true;
      },
      null,
      null,
    );
    this.SELL_FSM.rgState(
      STATE.REPAIR_ITEM,
      () => this.beginRepair(),
      (dt) => this.repair(dt),
      () => this.endRepair(),
    );
    this.SELL_FSM.rgState(STATE.SELL_ITEM, () => this.showOutcome(), null, null);
    watchPurse(this.labelMoney);
    this.SELL_FSM.setNextState(STATE.WAIT_SELECT);
    this.SELL_FSM.update(0);
  }
  override update(dt: number): void {
    if (this.isResourceLoaded()) this.SELL_FSM.update(dt);
  }

  private waitForChoice(): void {
    this.curItemId = 0;
    this.itemInfo = undefined;
    this.sellPrice = 0;
    for (const node of [this.nodeItemInfo, this.nodeThing, this.nodeFlip, this.spriteRepairSuccess, this.spriteRepairFail]) node.active = false;
    this.nodeBtns.active = this.buttonClose.node.active = true;
    this.fillData();
  }
  private fillData(): void {
    const entries = game.mgrSecondHand.getItemInfoArr();
    const news = game.mgrRadioStation.tellChange('SECONDHAND_PRICE');
    if (entries.length === 0) this.keeper.say('（咚咚）空的。去街上收点来。', 'smile');
    else if (news) this.keeper.say(`（咚咚）电台说的，这周 ${news}。`, 'happy');
    this.nodeList.setDatas(padded(entries, CELLS, { itemId: 0, count: 0 }));
  }

  /**
   * Selects an item. Another tap on the same kind shows the next one, because no two are alike. An item that was just repaired has to be sold before
   * the player can look at others; one that was repaired earlier can be put back.
   */
  private onClickItem(itemId: number): void {
    if (!this.buttonClose.node.active || this.SELL_FSM.getNextState() !== this.SELL_FSM.getCurState()) return;
    const things = game.mgrSecondHand.getThings(itemId);
    if (things.length === 0) {
      console.log('物品不存在!有问题!');
      return;
    }
    this.nth = itemId === this.curItemId ? (this.nth + 1) % things.length : 0;
    this.curItemId = itemId;
    this.SELL_FSM.setNextState(STATE.SELECT_ITEM);
    this.SELL_FSM.update(0);
    this.nodeList.refreshActiveCells();
    this.refreshItemInfo(itemId);
  }
  private refreshItemInfo(itemId: number): void {
    const things = game.mgrSecondHand.getThings(itemId);
    const thing = things[this.nth];
    const row = cfg.get_second_hand_item_db(itemId);
    if (!thing || !row) return;
    const { mgrSecondHand } = game;
    this.itemInfo = thing;
    const { purchasePrice, sellPrice } = thing.param;
    const chance = this.chanceOf(thing);
    for (const node of [this.nodeItemInfo, this.nodeThing, this.nodeFlip]) node.active = true;
    this.spriteRepairSuccess.active = this.spriteRepairFail.active = false;
    this.labelName.string = things.length > 1 ? `${row.name} ${this.nth + 1}/${things.length}` : row.name;
    this.labelRepairRatio.string = `${Math.ceil(exact(100 * chance))}%`;
    this.labelBuyPrice.string = `${formatNumToStr(Math.ceil(purchasePrice))}元`;
    this.labelToday.string = `${formatNumToStr(Math.ceil(mgrSecondHand.getItemCurBasePrice(itemId)))}元`;
    const marks = marksOf(thing);
    this.thing.show(
      row.bigIcon,
      seenOn(
        marks.map(({ id }) => id),
        marks.filter(({ bDone }) => bDone).map(({ id }) => id),
      ),
    );
    this.showPrice(sellPrice);
    this.curRepairPrice = mgrSecondHand.calcRepairPrice(itemId, thing);
    this.labelRepair.string = `维修(${formatNumToStr(Math.ceil(this.curRepairPrice))}元)`;
    this.keeper.say(chance >= 0.65 ? '（咚咚）里头还想干活。' : '（咚咚）它在犹豫。', 'talk');
    if (thing.param.repairState !== repairState.notRepair) this.SELL_FSM.setNextState(STATE.SELL_ITEM);
  }
  /** Chance that a repair succeeds, with the effect of this week's radio news. */
  private chanceOf({ param }: SecondHandThing): number {
    return Math.min(1, game.mgrRadioStation.settlement('SECONDHAND_SUCCEED', param.repairSuccessRatio));
  }
  private showPrice(price: number): void {
    this.sellPrice = price;
    this.labelPrice.string = `${formatNumToStr(Math.ceil(price))}元`;
    this.labelSell.string = `卖掉(${Math.floor(exact(10 * this.proceeds(price))) / 10}元)`;
  }

  /** Returns 元 that the player gets. Buffs, membership and radio news raise the price. */
  private proceeds(price: number, raise: 'calcValue' | 'settlement' = 'calcValue'): number {
    const { mgrBuff, mgrGameVip, mgrRadioStation } = game;
    const paid = mgrGameVip[raise]('SALE_GOODS', mgrBuff.getSalaryAfaterBuff(E_BUFF_TYPE.INCOME_SECOND_HAND, price));
    return mgrBuff.calcBuffValue(mgrRadioStation.settlement('SECONDHAND_PRICE', paid), [E_BUFF_TYPE.BUSINESSMAN]);
  }

  // ——— repairing and selling

  private tryRepair(): void {
    const { itemInfo, curRepairPrice } = this;
    if (!itemInfo || itemInfo.param.repairState !== repairState.notRepair || this.SELL_FSM.getNextState() !== STATE.SELECT_ITEM) return;
    spendToEarn(curRepairPrice, () => this.mend(itemInfo));
  }
  private mend(itemInfo: SecondHandThing): void {
    const { mgrBag, mgrSecondHand, mgrTip } = game;
    if (!mgrBag.pay(this.curRepairPrice, ITEM_REASON_DB_ID.oldThingRepaired)) {
      mgrTip.showMsgTip('余额不足！无法维修！');
      return;
    }
    // The result is saved before the curtain opens, so that a paid repair isn't lost if the page is closed.
    mgrSecondHand.repairSecondItem(itemInfo, random() < this.chanceOf(itemInfo) ? repairState.repairSuccess : repairState.repairFail);
    this.SELL_FSM.setNextState(STATE.REPAIR_ITEM);
  }
  private beginRepair(): void {
    this.repairTime = random(2, 4);
    this.curRepairTime = 0;
    this.buttonClose.node.active = this.nodeBtns.active = this.nodeFlip.active = false;
    this.spriteCurtain.node.active = this.progressBarRepair.node.active = true;
    this.keeper.say('（咚咚咚）别看。', 'tired');
  }
  private repair(dt: number): void {
    if (Math.floor(this.curRepairTime / KNOCK) !== Math.floor((this.curRepairTime + dt) / KNOCK)) CustomTween.shake(this.spriteCurtain.node);
    this.curRepairTime += dt;
    this.progressBarRepair.progress = Math.min(1, this.curRepairTime / this.repairTime);
    if (this.curRepairTime >= this.repairTime) this.SELL_FSM.setNextState(STATE.SELL_ITEM);
  }
  private endRepair(): void {
    this.spriteCurtain.node.active = this.progressBarRepair.node.active = false;
  }

  private showOutcome(): void {
    const { itemInfo, curItemId } = this;
    if (!itemInfo) return;
    this.nodeBtns.active = true;
    this.buttonRepair.node.active = false;
    if (itemInfo.param.repairState === repairState.repairSuccess) {
      this.showPrice(game.mgrSecondHand.getItemCurBasePrice(curItemId));
      this.showRepairSuccess();
    } else {
      this.showPrice(this.sellPrice * (1 - cfg.get_second_hand_item_db(curItemId)!.failedDeductionRatio));
      this.showRepairFail();
    }
  }
  private showRepairSuccess(): void {
    this.keeper.say('（咚咚）活了。', 'happy');
    CustomTween.stamp(this.spriteRepairSuccess, () => game.mgrTip.showMsgTip('恭喜你，维修成功，售价提高了！'));
  }
  private showRepairFail(): void {
    this.keeper.say('（咚）……它不想。', 'sad');
    CustomTween.stamp(this.spriteRepairFail, () => game.mgrTip.showMsgTip('可惜，维修失败，售价降低了'));
  }

  private trySellItem(): void {
    const { itemInfo, sellPrice } = this;
    if (!itemInfo || sellPrice === 0) return;
    const { mgrBag, mgrSecondHand, mgrTask, mgrTip } = game;
    this.itemInfo = undefined;
    this.sellPrice = 0;
    this.SELL_FSM.setNextState(STATE.WAIT_SELECT);
    if (!mgrSecondHand.sellItem(itemInfo)) return;
    mgrBag.addItemAmount(GOLD, this.proceeds(sellPrice, 'settlement'), ITEM_REASON_DB_ID.oldThingSold);
    mgrTip.showMsgTip('出售成功！');
    mgrTask.commitData('MSG_SELL_SECOND_HAND_ITEM', 1, '');
    mgrSecondHand.finishRound(itemInfo);
  }

  onTouchButtonRepair(): void {
    this.tryRepair();
  }
  onTouchButtonSell(): void {
    if (this.SELL_FSM.getNextState() !== STATE.REPAIR_ITEM) this.trySellItem();
  }
  onTouchButtonFlip(): void {
    this.thing.flip();
  }
}
