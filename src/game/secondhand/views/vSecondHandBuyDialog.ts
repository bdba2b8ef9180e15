/*
 * Sells one neighbour's items to the player through a state machine: wait for a choice, show the
 * facts, look closely. Picking an item sets curShowItemId, on which the marks, the price and the
 * question count depend. Choosing a flaw sets curFlawId; asking about it plays the player's
 * bubble, then the seller's answer, and adds the flaw to the item's record, which changes the
 * price. bInAsk blocks other input until the answer's bubble has grown. A purchase deletes that
 * record and returns to the first state, which reads the offers again.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { watchPurse } from '@/kit/purse';
import { lean, spoken } from '@/kit/speech';
import { spendToEarn } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { SFSM } from '@/zvframework/SFSM';
import { exact } from '@/zvframework/tools/data';
import { randomOne } from '@/zvframework/tools/random';
import { convertHour2String, formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { Offer } from '../mgrSecondHand';
import { seenOn } from '../seen';
import type prefab from './vSecondHandBuyDialog.prefab';

/**
 * Picking an item leads from WAIT_SELECT to SELECT_ITEM, and the detail button on to LOOK_DETAIL.
 * Putting the item down or buying it leads back to WAIT_SELECT.
 */
const STATE = { WAIT_SELECT: 1, SELECT_ITEM: 2, LOOK_DETAIL: 3 } as const;
/** Questions that the seller answers about each item. */
const MAX_QUESTIONS = 2;
/** How far the seller's bubble is moved aside, so that it doesn't cover the price. */
const ASIDE = 76;
const asks = ['这儿……是怎么回事？', '这个呢？', '咦，这儿？', '这也是原来就有的？'];

/** The player buys second-hand items from a neighbour here. */
export class vSecondHandBuyDialog extends dialog<typeof prefab, { npcId: number }>() {
  private readonly BUY_FSM = new SFSM();
  private itemInfo: Record<number, Offer> = {};
  /**
   * The position in this list is the number of the slot, so button 1 stands for index 0.
   */
  private itemIds: number[] = [];
  private curShowItemId = 0;
  /**
   * The flaw that the next question will be about; 0 means that none is chosen.
   */
  private curFlawId = 0;
  /**
   * True from the moment the player asks until the seller's answer has fully appeared.
   */
  private bInAsk = false;
  /** The price of each item, and the flaws that were asked about while this dialog is open. */
  private readonly itemPointInfos = new Map<number, { flawIds: number[]; price: number }>();

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrSecondHand.visit(this.context.npcId);
    // Shown once and never refreshed, because game time stands still while this dialog is open.
    this.labelDate.string = convertHour2String(game.mgrGameTimer.getHour());
    watchPurse(this.labelGold);
    const { figure } = game.mgrGameRole;
    this.figureRole.show(figure, 'idle');
    this.nodeNpc.show(cfg.get_second_hand_npc_db(this.context.npcId)?.spineId ?? '');
    lend(this, () => ({ bFlip: this.thing.bBack }));
    this.thing.fOnChosen = (index) => this.selectFlaw(index);
    this.thing.fOnDone = () => game.mgrTip.showMsgTip('这个地方已经询问过了');
    this.BUY_FSM.rgState(STATE.WAIT_SELECT, () => this.waitForChoice(), null, null);
    this.BUY_FSM.rgState(STATE.SELECT_ITEM, () => this.showFacts(), null, null);
    this.BUY_FSM.rgState(
      STATE.LOOK_DETAIL,
      () => this.lookAtIt(),
      null,
      () => this.resetFlaw(),
    );
    // The states must be registered before this. The update that follows drives the machine at
    // once, without waiting for the next frame.
    this.BUY_FSM.setNextState(STATE.WAIT_SELECT);
    this.BUY_FSM.update(0);
  }
  override update(dt: number): void {
    if (this.isResourceLoaded()) this.BUY_FSM.update(dt);
  }

  // ——— choosing and looking

  private waitForChoice(): void {
    // Zero means no item. Without this reset, showItemPriceInfo would take a touch on the item
    // that was just put down for a repeat and ignore it.
    this.curShowItemId = 0;
    this.nodeItemInfo.active = false;
    this.nodeBigItem.active = false;
    this.resetFlaw();
    this.showButtons();
    this.fillItemsInfo();
    this.nodePaopao2.removeAllChildren();
    this.showNpcWard(randomOne(cfg.get_second_hand_npc_db(this.context.npcId)?.initWards));
    if (this.itemIds.length === 0) this.say(this.nodePaopao2, '今天没有了，过阵子再来。');
  }
  private showFacts(): void {
    this.placeFacts(this.nodeItemInfoPa1);
    this.nodeBigItem.active = false;
    this.showButtons('buttonDetail', 'buttonBuy');
  }
  /**
   * Also called directly by showItemPriceInfo, since picking another item in LOOK_DETAIL requests
   * no new state.
   */
  private lookAtIt(): void {
    const row = cfg.get_second_hand_item_db(this.curShowItemId)!;
    this.placeFacts(this.nodeItemInfoPa2);
    this.nodeBigItem.active = true;
    this.thing.show(row.bigIcon, this.getMarks());
    this.showButtons('buttonQuit', ...(row.flipBtnIcon ? (['buttonFlip'] as const) : []), 'buttonAsk', 'buttonBuy');
  }
  /**
   * Moves the one facts panel between two places: the middle while the big item is hidden, and the
   * side when the big item takes the middle.
   */
  private placeFacts(place: Node): void {
    this.nodeItemInfo.active = true;
    this.nodeItemInfo.setPosition(place.x, place.y);
  }
  /**
   * Hides each button that isn't named, so a call without arguments clears the row. It also turns
   * the row itself back on, which buy has switched off.
   */
  private showButtons(...shown: ('buttonQuit' | 'buttonFlip' | 'buttonDetail' | 'buttonAsk' | 'buttonBuy')[]): void {
    this.nodeBtns.active = true;
    for (const button of ['buttonQuit', 'buttonFlip', 'buttonDetail', 'buttonAsk', 'buttonBuy'] as const)
      this[button].node.active = shown.includes(button);
  }

  // ——— goods on offer

  private fillItemsInfo(): void {
    this.itemInfo = game.mgrSecondHand.getNpcSecondHandItemInfo(this.context.npcId)?.itemInfo ?? {};
    // Object keys are strings, and whole-number keys come in ascending order, so the slots are
    // sorted by item id and not by the order of arrival.
    this.itemIds = Object.keys(this.itemInfo).map(Number);
    for (const [i, n] of ([1, 2, 3] as const).entries()) {
      const id = this.itemIds[i];
      const row = cfg.get_second_hand_item_db(id ?? 0);
      this[`buttonItem${n}`].node.active = row !== undefined;
      this[`select${n}`].active = false;
      if (id === undefined || !row) continue;
      this[`itemIcon${n}`].loadSpriteFrameAdaptDouble(row.icon);
      // Adds a record only for an id without one. An item that was put down and picked up again
      // therefore keeps its questions and its changed price.
      if (!this.itemPointInfos.has(id)) this.itemPointInfos.set(id, { flawIds: [], price: this.itemInfo[id]!.originPrice });
    }
  }
  private showItemPriceInfo(index: number): void {
    const id = this.itemIds[index];
    if (id === undefined || id === this.curShowItemId || this.bInAsk) return;
    const row = cfg.get_second_hand_item_db(id)!;
    this.showNpcWard('你眼光不错！这可是好东西！');
    this.nodePaopao2.removeAllChildren();
    for (const [i, n] of ([1, 2, 3] as const).entries()) this[`select${n}`].active = i === index;
    // Must be set before the price is refreshed, because the questions and the price are looked up
    // by this id.
    this.curShowItemId = id;
    // Deselects the flaw, which belongs to the item shown before.
    this.resetFlaw();
    this.labelItemName.string = row.name;
    this.labelWeight.string = `${row.weight}kg`;
    this.refreshPriceAndPoint();
    // A player who is already looking closely at another item sees this one closely too.
    if (this.BUY_FSM.getCurState() === STATE.LOOK_DETAIL) this.lookAtIt();
    else this.BUY_FSM.setNextState(STATE.SELECT_ITEM);
  }
  /**
   * Returns the stored array itself, so the push in showNpcWard is what records a question.
   * Without a record the result is a fresh empty array.
   */
  private get asked(): number[] {
    return this.itemPointInfos.get(this.curShowItemId)?.flawIds ?? [];
  }
  private getMarks() {
    return seenOn(this.itemInfo[this.curShowItemId]?.flawIds ?? [], this.asked);
  }
  private refreshFlawUi(): void {
    this.thing.refresh(this.getMarks());
  }
  /** Returns the price in whole 元, after the questions. */
  private getPrice(): number {
    const { flawIds, price } = this.itemPointInfos.get(this.curShowItemId)!;
    // The changes multiply and don't add up: a price of 100 with the ratios -0.2 and 0.1 becomes
    // 100 × 0.8 × 1.1 = 88, not 90. A flaw without data leaves the price as it is.
    const factor = flawIds.reduce((all, id) => all * (1 + (cfg.get_second_hand_item_flaw_db(id)?.priceDeltaRatio ?? 0)), 1);
    // Rounding up alone would turn a floating-point remainder into an extra 元: 100 * 1.1 gives
    // 110.00000000000001, which would become 111. So the product goes through exact first.
    return Math.ceil(exact(price * factor));
  }
  /**
   * Uses the same priceOf as the check in onTouchButtonBuy, so that the price shown and the price
   * compared with the gold agree.
   */
  private tell(price: number): string {
    return formatNumToStr(game.mgrGameVip.priceOf(price));
  }
  private refreshPriceAndPoint(): void {
    const { asked } = this;
    for (const [i, n] of ([1, 2] as const).entries()) {
      const change = cfg.get_second_hand_item_flaw_db(asked[i] ?? 0)?.priceDeltaRatio;
      // A question not yet asked has no ratio and shows neither arrow. A ratio of zero counts as
      // down, just as showNpcWard counts it as cheaper.
      this[`nodeUp${n}`].active = change !== undefined && change > 0;
      this[`nodeDown${n}`].active = change !== undefined && change <= 0;
    }
    this.nodeOrigin.active = asked.length > 0;
    this.labelOrigin.string = this.tell(this.itemPointInfos.get(this.curShowItemId)!.price);
    this.labelPrice.string = `${this.tell(this.getPrice())}元`;
    this.labelAsk.string = `询问（${asked.length}/${MAX_QUESTIONS}）`;
  }

  // ——— questions to the seller

  private selectFlaw(index: number): void {
    // A choice during a question would replace curFlawId before showNpcWard reads it, and the
    // answer would be about another flaw.
    if (this.bInAsk) return;
    this.curFlawId = this.itemInfo[this.curShowItemId]?.flawIds[index] ?? 0;
    this.thing.choose(index);
    this.figureRole.show(game.mgrGameRole.figure, 'think');
  }
  private resetFlaw(): void {
    this.curFlawId = 0;
    this.bInAsk = false;
    this.figureRole.show(game.mgrGameRole.figure, 'idle');
  }
  /**
   * Replaces what the bubble said before and lets the new line grow for 0.3 seconds; `done` runs
   * after that. Stopping the old tween first keeps two tweens from scaling the same node.
   */
  private say(bubble: Node, line: string, done = () => {}): void {
    stopTweens(bubble);
    bubble.removeAllChildren();
    // Moves the seller's bubble aside, because the price is beside their head.
    lean(bubble.addChild(spoken(line)), bubble === this.nodePaopao ? -ASIDE : 0, 0);
    bubble.scale = 0;
    tween(bubble).to(0.3, { scale: 1 }, ease.backOut).call(done).start();
  }
  /** Lets the seller say `text`, or without it the answer to the player's question. */
  private showNpcWard(text?: string): void {
    if (text !== undefined) {
      this.nodeNpc.show(this.seller, 'talk');
      this.say(this.nodePaopao, text);
      return;
    }
    // Copied, because the field is cleared below while the price ratio of this flaw is still
    // needed.
    const { curFlawId } = this;
    const rows = Object.values(cfg.get_second_hand_npc_conversation_db_map());
    // If several rows fit this neighbour and flaw, the last one counts.
    const answer = rows.findLast(({ npcId, flawId }) => npcId === this.context.npcId && flawId === curFlawId);
    if (!answer) console.log('没找到npc的对话内容');
    // Comes before both refreshes, which read this list to mark the flaw as done and to work out
    // the new price.
    this.asked.push(curFlawId);
    this.curFlawId = 0;
    this.thing.choose(-1);
    this.refreshFlawUi();
    this.refreshPriceAndPoint();
    // The two moods are opposite: a lower price makes the seller refuse and the player happy, a
    // higher one the reverse.
    const bCheaper = (cfg.get_second_hand_item_flaw_db(curFlawId)?.priceDeltaRatio ?? 0) <= 0;
    this.nodeNpc.show(this.seller, bCheaper ? 'refuse' : 'happy');
    this.say(this.nodePaopao, randomOne(answer?.contents) ?? '', () => {
      this.bInAsk = false;
      this.nodeBtns.active = true;
      this.figureRole.show(game.mgrGameRole.figure, bCheaper ? 'happy' : 'sad');
    });
  }
  private get seller(): string {
    return cfg.get_second_hand_npc_db(this.context.npcId)?.spineId ?? '';
  }

  // ——— buttons

  onTouchButtonItem1(): void {
    this.showItemPriceInfo(0);
  }
  onTouchButtonItem2(): void {
    this.showItemPriceInfo(1);
  }
  onTouchButtonItem3(): void {
    this.showItemPriceInfo(2);
  }
  onTouchButtonDetail(): void {
    this.BUY_FSM.setNextState(STATE.LOOK_DETAIL);
  }
  onTouchButtonQuit(): void {
    if (!this.bInAsk) this.BUY_FSM.setNextState(STATE.WAIT_SELECT);
  }
  onTouchButtonFlip(): void {
    if (this.bInAsk) return;
    // Drops the choice, so that no question can be about a mark on the side now turned away.
    this.curFlawId = 0;
    this.thing.flip();
  }
  onTouchButtonAsk(): void {
    if (this.bInAsk || this.BUY_FSM.getCurState() !== STATE.LOOK_DETAIL) return;
    const { mgrTip, mgrGameRole } = game;
    if (this.asked.length >= MAX_QUESTIONS) mgrTip.showMsgTip('问了两处了，再问人家就不卖了。');
    else if (!this.curFlawId) mgrTip.showMsgTip('先点一处看着不对劲的地方。');
    else {
      this.bInAsk = true;
      this.nodeBtns.active = false;
      this.figureRole.show(mgrGameRole.figure, 'point');
      // The answer is chained to the end of the player's bubble. The buttons stay hidden until the
      // answer's own callback brings them back.
      this.say(this.nodePaopao2, randomOne(asks)!, () => this.showNpcWard());
    }
  }
  onTouchButtonBuy(): void {
    // The hidden row also serves as a lock: buy switches it off, so another touch can't buy the
    // item again before the next state shows its buttons.
    if (!this.curShowItemId || !this.nodeBtns.active || this.bInAsk) return;
    const { mgrBag, mgrGameVip, mgrSecondHand, mgrTip } = game;
    const price = mgrGameVip.priceOf(this.getPrice());
    if (mgrBag.gold < price) mgrTip.showMsgTip('余额不足，无法购买！');
    else if (!mgrSecondHand.isCanBuySecondItem()) mgrTip.showMsgTip('背包里二手物品已经装满了，先去卖掉一些吧！');
    else spendToEarn(price, () => this.buy(price));
  }
  /**
   * `price` is the amount after priceOf and goes to the second-hand manager, whereas pay receives
   * the amount before priceOf. Don't swap them.
   */
  private buy(price: number): void {
    const { mgrGameVip, mgrSecondHand, mgrTip } = game;
    this.nodeBtns.active = false;
    mgrSecondHand.buySecondItem(this.context.npcId, this.curShowItemId, price, this.asked);
    // Must run before the record is deleted, because getPrice takes the record for granted and
    // would throw without it.
    mgrGameVip.pay(this.getPrice(), ITEM_REASON_DB_ID.oldThingBought);
    // Forgets the price and the questions: if the neighbour ever has this kind again, it is another item.
    this.itemPointInfos.delete(this.curShowItemId);
    this.curShowItemId = 0;
    mgrTip.showMsgTip('购买成功！');
    this.BUY_FSM.setNextState(STATE.WAIT_SELECT);
  }
}
