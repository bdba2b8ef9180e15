/*
 * Runs a round of loading. After the whistle, update takes pigs from a queue into the yard and
 * gives each its turn; a pig that fits the current order moves onto the van, and a full order is
 * noted while card and van change. Nothing is sold until the end, when sell completes the noted
 * orders, deletes the runaways and saves. A pig is in the queue, in the yard or on the van, and
 * reachable adds up these three to judge whether an order can still be filled.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { addPlayer } from '@/world/role/addPlayer';
import { askToLeave } from '@/world/work/leaving';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { PIG_ORDER_STATE } from '../codes';
import { perUnit, stageNames } from '../looks';
import { fits } from '../orders';
import type { PigInfo, PigOrder } from '../record';
import type prefab from './vPigPakingDialog.prefab';
import { vPigPakingPigger } from './vPigPakingPigger';
import type { PackingResult } from './vPigPakingSettlementDialog';

const VIDEO = 'video_pig_quick_load';
/** The way of the pigs: start, gate, and the two ways behind it. */
const WAY = {
  start: { x: -600, y: -92 },
  gate: { x: -140, y: -94 },
  top: [
    { x: -42, y: -24 },
    { x: 48, y: 0 },
  ],
  bottom: [
    { x: 82, y: -156 },
    { x: -600, y: -236 },
  ],
} as const;
/** Seconds between two pigs. */
const PAUSE = [2, 5] as const;
/** Distance by which the order and the van leave the screen, and the van's movement. */
const AWAY = 500;
const VAN = { speed: 1500, back: 1, wheel: 44 } as const;
/** Distance between two pigs on the van. */
const ROOM = 34;
/** Angles of the gate's bar in degrees. */
const BAR = { up: 64, down: -6 } as const;

/** The loading of pigs: the player opens and closes a gate so that the right pigs get onto the van. */
export class vPigPakingDialog extends dialog<typeof prefab>() {
  /**
   * Queue of pigs that haven't come out yet. Pigs sent home join it again at the end.
   */
  pigInfos: PigInfo[] = [];
  accepttedOrderInfos: PigOrder[] = [];
  curOrderInfo: PigOrder | null = null;
  /**
   * Emptied as soon as an order ends, whereas carPigs keeps the figures until the van is out of
   * sight.
   */
  curCarPigUids: number[] = [];
  carPigs: vPigPakingPigger[] = [];
  /**
   * Full orders waiting for sell; the game's records don't change before that.
   */
  tempFinishedOrders: { orderUid: number; pigUids: number[] }[] = [];
  tempLosePigUids: number[] = [];
  readonly pigs = new Map<number, vPigPakingPigger>();
  bDoorUp = false;
  bWhistled = false;
  gameSpeed = 1;
  generatePigInterval = 0;
  lastGeneratePigTime = 0;
  /** Whether the van is away, between two orders. */
  bCarAway = true;
  /**
   * The round's own clock, which stands still while the screen is interrupted.
   */
  private time = 0;
  private cardHome = 0;
  private vanHome: Point = { x: 0, y: 0 };
  private bOver = false;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPig, mgrAd } = game;
    this.pigInfos = [...mgrPig.getOrderUsePigs()];
    this.accepttedOrderInfos = this.acceptedOrders();
    const role = addPlayer(this.nodeRole, 0.46);
    role.scaleX = -0.46;
    role.play('ty_idle');
    this.figureHead.show('VillageHead');
    // The speech bubble is moved inwards, because the speaker stands at the edge.
    this.nodeWords.x = -50;
    // Things lower on the screen are nearer and get a higher index: y 58 gives 2942, y -164 gives
    // 3164.
    for (const one of [this.nodeHome, this.nodeDoor, this.nodeRole, this.nodeRamp, this.nodeCar, this.nodeHead])
      one.zIndex = Math.round(3000 - one.y);
    // Overrides the value from the loop, so that the ramp lies beneath whatever walks over it.
    this.nodeRamp.zIndex = 1;
    // Gives the parts of the van distinct depths in their present order. tryAddPigToCar copies one
    // of them to place a pig between the boards.
    for (const [i, part] of this.nodeCar.children.entries()) part.zIndex = i;
    // Puts the pivot 14/136 of the length from one end, so the bar swings like a gate instead of
    // turning about its middle.
    this.nodeBar.setAnchorPoint(14 / 136, 0.5);
    this.nodeBar.angle = BAR.down;
    this.nodeAd.active = mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonChangeDoor.node.active = false;
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === VIDEO && this.quicklyFinishOrder(),
    });
    const pulse = (node: Node) => tween(node).to(0.5, { scale: 1.1 }).to(0.5, { scale: 0.94 }).repeat().start();
    pulse(this.buttonWhistle.node);
    const { y } = this.nodeArrow;
    tween(this.nodeArrow)
      .to(0.5, { y: y - 20 })
      .to(0.5, { y })
      .repeat()
      .start();
    this.nodeArrow.active = false;
    this.cardHome = this.nodeOrder.x;
    this.vanHome = { x: this.nodeCar.x, y: this.nodeCar.y };
    // Needs the queue, the orders and both home positions, so it has to follow the lines that set
    // them.
    this.showNextOrder(true);
    this.explain();
  }
  /**
   * Returns copies in order of uid. The list can be shortened during the round without touching
   * the game's records.
   */
  private acceptedOrders(): PigOrder[] {
    return Object.values(game.mgrPig.getOrderInfos())
      .filter(({ state }) => state === PIG_ORDER_STATE.doing)
      .sort((a, b) => a.uid - b.uid)
      .map((order) => ({ ...order }));
  }
  /** Shows the instructions in the middle of the screen first, then at the side. */
  private explain(): void {
    const { nodeTip } = this;
    const home = { x: nodeTip.x, y: nodeTip.y };
    // The steps add up to 3.1 seconds, after which the whistle appears.
    tween(nodeTip)
      .to(0.2, { x: -10, y: 20 })
      .to(0.5, { scale: 1.05 })
      .to(0.5, { scale: 0.95 })
      .delay(1.6)
      .to(0.3, { ...home, scale: 0.72 })
      .call(() => {
        // The video button is usable during the instructions, so the round may be over by now.
        if (this.bOver) return;
        this.buttonWhistle.node.active = true;
        this.nodeArrow.active = true;
        game.mgrTip.showMsgTip('点击指挥按钮开始装猪！');
      })
      .start();
  }

  // ——— each frame

  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded() || this.bOver || isInterrupted(this)) return;
    // A long frame counts as at most 0.1 seconds, which keeps pigs from leaping ahead after a
    // stall.
    const seconds = Math.min(0.1, dt);
    this.time += seconds;
    if (this.bWhistled) this.generatePig();
    // Walks a copy, because pigs are taken out of the map when they get on the van, go home or run
    // away.
    for (const pig of [...this.pigs.values()]) pig.tryUpdate(seconds);
    // While the van is away, skipToPossibleOrder does this check as part of the change of orders.
    if (!this.bCarAway) this.skipImpossibleOrder();
  }
  private generatePig(): void {
    // The speed shortens the pause: 4 seconds become 2 at double speed. The interval starts at 0,
    // so the first pig comes on the first frame after the whistle.
    if (this.time - this.lastGeneratePigTime < this.generatePigInterval / this.gameSpeed) return;
    const info = this.pigInfos.shift();
    if (!info) return;
    this.lastGeneratePigTime = this.time;
    this.generatePigInterval = randomFloat(...PAUSE);
    const pig = new vPigPakingPigger({ panel: this, uid: info.uid });
    this.nodeOperation.addChild(pig.setPosition(WAY.start.x, WAY.start.y));
    this.pigs.set(info.uid, pig);
  }

  // ——— orders

  private showNextOrder(bFirst = false): void {
    this.curOrderInfo = this.accepttedOrderInfos.shift() ?? null;
    this.curCarPigUids = [];
    // Blocks loading at once, so a pig arriving during the change can't be counted for the new
    // order.
    this.bCarAway = true;
    const { nodeOrder, cardHome } = this;
    stopTweens(nodeOrder);
    tween(nodeOrder)
      .to(bFirst ? 0 : 0.3, { x: cardHome + AWAY })
      .call(() => this.skipToPossibleOrder())
      .delay(bFirst ? 0.1 : 1)
      .call(() => (this.curOrderInfo ? this.refreshOrderUi() : this.doSettlement()))
      .to(0.3, { x: cardHome }, ease.backOut)
      .start();
    if (bFirst) this.bCarAway = false;
    else this.changeVan();
  }
  /** Pigs that can still fill the order: in the houses, on the way, and on the van. */
  private get reachable(): PigInfo[] {
    const known = (uids: Iterable<number>) => [...uids].flatMap((uid) => game.mgrPig.getPigByUid(uid) ?? []);
    return [...this.pigInfos, ...known(this.pigs.keys()), ...known(this.curCarPigUids)];
  }
  /**
   * Stops at the first order that can be filled, or at null, which leads to the settlement.
   */
  private skipToPossibleOrder(): void {
    while (this.curOrderInfo && !game.mgrPig.checkIsCanFinishOrder(this.curOrderInfo, this.reachable)) {
      game.mgrTip.showMsgTip('剩余的猪无法完成当前订单,自动切换到下一个订单！');
      this.curOrderInfo = this.accepttedOrderInfos.shift() ?? null;
    }
  }
  /** Skips the order when too few pigs are left for it. Those on the van go home. */
  private skipImpossibleOrder(): void {
    const order = this.curOrderInfo;
    if (!order || game.mgrPig.checkIsCanFinishOrder(order, this.reachable)) return;
    game.mgrTip.showMsgTip('剩余的猪无法完成当前订单,自动切换到下一个订单！');
    // Without their return to the queue, these pigs would be missing from the next order's check,
    // since showNextOrder empties the van's uid list.
    for (const pig of this.carPigs) {
      this.pigInfos.push(pig.pigInfo!);
      pig.destroy();
    }
    this.carPigs = [];
    this.showNextOrder();
  }
  /** Lets the full van drive off and an empty one come. */
  private changeVan(): void {
    const { nodeCar, nodeWheel1, nodeWheel2 } = this;
    const { x: home, y: road } = this.vanHome;
    // Rolls without slipping: 500 / (44 × π) is about 3.6 turns, or some 1302 degrees.
    const turn = (AWAY / (VAN.wheel * Math.PI)) * 360;
    // 500 / 1500 is a third of a second. With the wait and the return, the van is ready again
    // after about 1.8 seconds.
    const away = AWAY / VAN.speed;
    game.mgrSound.play(SOUND.horn);
    for (const wheel of [nodeWheel1, nodeWheel2]) tween(wheel).delay(0.5).to(away, { angle: -turn }).to(VAN.back, { angle: 0 }).start();
    tween(nodeCar)
      .delay(0.5)
      .to(away, { x: home + AWAY }, ease.quadIn)
      .call(() => {
        // The figures leave only now that the van is off the screen.
        for (const pig of this.carPigs) pig.destroy();
        this.carPigs = [];
        // Each pig has left the van 1.5 lower, so the empty one is put back at road level.
        nodeCar.y = road;
      })
      .to(VAN.back, { x: home }, ease.quadOut)
      .call(() => {
        this.bCarAway = false;
      })
      .start();
  }
  private refreshOrderUi(): void {
    const order = this.curOrderInfo!;
    const { mgrPig } = game;
    const row = mgrPig.getPigDbData(mgrPig.getFemalePigByTypeId(order.type));
    if (row) this.nodePig.show(row.spineId, mgrPig.getPigAnim('idle', order.stage));
    this.labelName.string = cfg.get_pig_order_db(order.id)?.title ?? '';
    this.labelAmount.string = `x${order.count}`;
    this.labelType.string = cfg.get_pig_type_db(order.type)?.name ?? '';
    this.labelRequest.string = stageNames[order.stage];
    this.labelPrice.string = `${formatNumToStr(mgrPig.getOrderPrice(order.uid))}${perUnit(order.stage)}`;
    // starIdx counts from 0: a value of 1 shows two stars.
    for (const [i, star] of [this.star1, this.star2, this.star3, this.star4].entries()) star.active = i <= order.starIdx;
    this.refreshCount();
  }
  private refreshCount(): void {
    const count = this.curOrderInfo?.count ?? 0;
    this.labelCatchedNum.string = String(this.curCarPigUids.length);
    this.labelNeedCatchNum.string = `/${count}`;
    // Shows a sliver even with nothing loaded, and avoids dividing by zero without an order. Two
    // of eight pigs give 0.25.
    this.progressLoaded.progress = count > 0 ? Math.max(0.01, this.curCarPigUids.length / count) : 0.01;
  }

  // ——— called by the pigs

  getPosStart = (): Point => WAY.start;
  getPos1 = (): Point => WAY.gate;
  getPosTopNodes = (): readonly Point[] => WAY.top;
  getPosBottomNodes = (): readonly Point[] => WAY.bottom;
  isDoorUp = (): boolean => this.bDoorUp;
  getNodeCar = (): Node => this.nodeCar;
  /** Place on the van for the next pig. */
  getPigGPos(): Point {
    // Given in yard coordinates. The third pig stands 2 × 34 = 68 to the right of the first.
    const { x, y } = this.nodeCarPigStartPos;
    return { x: this.nodeCar.x + x + this.place * ROOM, y: this.nodeCar.y + y };
  }
  private get place(): number {
    // The van has five places in a row; the sixth pig shares the first one.
    return this.curCarPigUids.length % 5;
  }
  checkCanAddPigToCar(uid: number): boolean {
    const order = this.curOrderInfo;
    const info = game.mgrPig.getPigByUid(uid);
    return order !== null && info !== undefined && !this.bCarAway && fits(order, info) && this.curCarPigUids.length < order.count;
  }
  /**
   * Returns false and changes nothing if the pig can't be loaded. Otherwise the pig passes from
   * the yard to the van, and the last one needed completes the order.
   */
  tryAddPigToCar(uid: number, pig: vPigPakingPigger): boolean {
    if (!this.checkCanAddPigToCar(uid)) return false;
    const { nodeCar } = this;
    this.pigs.delete(uid);
    pig.removeFromParent();
    // Converts yard coordinates to the van's, so the pig doesn't jump: with the van at 324, -164,
    // a pig at 208, -106 gets -116, 58.
    nodeCar.addChild(pig.setPosition(pig.x - nodeCar.x, pig.y - nodeCar.y));
    // Drawn between the boards of the van.
    pig.zIndex = this.nodeCarPigStartPos.zIndex;
    // Comes before the push, so the pigs already aboard are squeezed and the new one isn't.
    this.press();
    this.carPigs.push(pig);
    this.curCarPigUids.push(uid);
    this.float('+1', pig);
    game.mgrSound.play(SOUND.boards);
    this.refreshCount();
    const order = this.curOrderInfo!;
    if (this.curCarPigUids.length >= order.count) {
      this.tempFinishedOrders.push({ orderUid: order.uid, pigUids: [...this.curCarPigUids] });
      this.say(randomOne(['满了！走！', '开慢点！那是我干儿子！', '到了来个电话！'])!);
      this.showNextOrder();
    }
    return true;
  }
  /** Squeezes the pigs on the van, and lets the van sink for a moment. */
  private press(): void {
    for (const { nodeSpine } of this.carPigs) {
      // The height at rest is taken from scaleX, because scaleY may be halfway through an earlier
      // squeeze. A mirrored pig has a negative scaleX, hence the absolute value.
      const tall = Math.abs(nodeSpine.node.scaleX);
      tween(nodeSpine.node)
        .to(0.08, { scaleY: tall * 0.8 })
        .to(0.2, { scaleY: tall }, ease.backOut)
        .start();
    }
    tween(this.nodeCar).by(0.08, { y: -7 }).by(0.16, { y: 5.5 }, ease.backOut).start();
  }
  private float(says: string, { x, y }: Readonly<Point>): void {
    const { node } = words(says, 'bigNumber', { color: color.sun, outline: { color: color.ink, width: 5 } });
    // The pig's position is relative to the van, so the van's is added. The word then floats up on
    // its own layer and stays behind when the van leaves.
    this.nodeFlying.addChild(node.setPosition(this.nodeCar.x + x, this.nodeCar.y + y + 90));
    tween(node).by(0.9, { y: 48 }).removeSelf().start();
  }
  /** Removes a pig from the yard. With `bHome` it comes again after all others. */
  removePig(pig: vPigPakingPigger, bHome = false): void {
    this.pigs.delete(pig.uid);
    if (bHome && pig.pigInfo) this.pigInfos.push(pig.pigInfo);
  }
  losePig(uid: number): void {
    this.pigs.delete(uid);
    // Only noted here; the pig is deleted from the game's records in sell.
    this.tempLosePigUids.push(uid);
  }
  say(says: string): void {
    const { nodeWords } = this;
    this.labelWords.string = says;
    // Otherwise the end of an earlier saying would hide this one too soon.
    stopTweens(nodeWords);
    Object.assign(nodeWords, { active: true, scale: 0 });
    tween(nodeWords).to(0.2, { scale: 1 }, ease.backOut).delay(2).set({ active: false }).start();
  }

  // ——— end

  /** Shows the result, once. */
  private doSettlement(): void {
    if (this.bOver) return;
    const fOnDialogClose = () => this.closeDialog(true);
    game.mgrDirector.openDialog('vPigPakingSettlementDialog', { ...this.sell(), fOnDialogClose });
  }
  /** Completes the loaded orders, and removes the pigs that ran away. */
  private sell(): PackingResult {
    // Set before anything is sold, as doSettlement and onForcedClose rely on it to avoid a second
    // sale.
    this.bOver = true;
    const { mgrPig } = game;
    const result: PackingResult = {
      finishOrderNum: this.tempFinishedOrders.length,
      sellAmount: 0,
      loseAmount: this.tempLosePigUids.length,
      sellTotalWeight: 0,
      sellTotalPrice: 0,
      meatPrice: 0,
    };
    for (const { orderUid, pigUids } of this.tempFinishedOrders) {
      result.sellAmount += pigUids.length;
      // Collects the plain order value as a negative sum, to which the real takings are added
      // after the loop. One order of two pigs at 100 that brings in 260 leaves 60. The price is
      // read before the order is completed.
      result.meatPrice -= pigUids.length * mgrPig.getOrderPrice(orderUid);
      const { bSuc, allWeight, allPrice } = mgrPig.doFinishOrder(orderUid, pigUids);
      if (!bSuc) continue;
      result.sellTotalWeight += allWeight;
      result.sellTotalPrice += allPrice;
    }
    result.meatPrice += result.sellTotalPrice;
    for (const uid of this.tempLosePigUids) mgrPig.doDeletePig(uid);
    mgrPig.saveRecord();
    this.tempFinishedOrders = [];
    this.tempLosePigUids = [];
    return result;
  }
  /** Fills all possible orders at once, after a video. Only possible before the first pig comes out. */
  private quicklyFinishOrder(): void {
    if (this.bWhistled || this.bOver) return;
    const taken = new Set<number>();
    // Reads the orders afresh, because showNextOrder has already taken the first one out of the
    // waiting list.
    this.tempFinishedOrders = this.acceptedOrders().flatMap((order) => {
      // Each pig serves one order, and lower uids choose first. With five fitting pigs and two
      // orders of three, the first is filled; the second finds two, is left out, and takes none.
      const chosen = this.pigInfos.filter((info) => !taken.has(info.uid) && fits(order, info)).slice(0, order.count);
      if (chosen.length < order.count) return [];
      for (const { uid } of chosen) taken.add(uid);
      return [{ orderUid: order.uid, pigUids: chosen.map(({ uid }) => uid) }];
    });
    this.doSettlement();
  }
  /** Completes the loaded orders also when the screen is closed from outside. */
  override onForcedClose(): void {
    if (!this.bOver) this.sell();
  }

  // ——— touches

  onTouchButtonWhistle(): void {
    if (this.bWhistled) return;
    this.bWhistled = true;
    this.generatePigInterval = 0;
    game.mgrSound.play(SOUND.pigWhistle);
    this.buttonWhistle.node.active = false;
    this.nodeAd.active = false;
    this.nodeTip.active = false;
    this.buttonChangeDoor.node.active = true;
    tween(this.nodeWhistle).to(0.1, { scale: 1.5 }).to(0.3, { scale: 1 }, ease.backOut).start();
    this.say('一个一个来！');
  }
  onTouchButtonChangeDoor(touch: Touch): void {
    // Acts on the press itself, so the gate moves without waiting for the release, and the rest of
    // the touch doesn't switch it back.
    if (!touch.bBegin) return;
    this.bDoorUp = !this.bDoorUp;
    this.nodeArrow.active = false;
    game.mgrSound.play(SOUND.gateClacks);
    stopTweens(this.nodeBar);
    tween(this.nodeBar)
      .to(0.12, { angle: this.bDoorUp ? BAR.up : BAR.down }, ease.backOut)
      .start();
    this.labelDoor.string = this.bDoorUp ? '落闸' : '抬闸';
  }
  onTouchButtonSpeed(): void {
    // Takes effect at once, even on the pause already running, since generatePig divides by it
    // every time.
    this.gameSpeed = this.gameSpeed === 1 ? 2 : 1;
    game.mgrTip.showMsgTip(this.gameSpeed === 2 ? '两倍速！它们也没准备好' : '慢慢来');
  }
  onTouchButtonAd(): void {
    if (!this.bWhistled) game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  override onTouchButtonClose(): void {
    if (this.bOver) return;
    // Nothing has been loaded before the whistle, so there is nothing to sell or to ask about.
    if (!this.bWhistled) {
      this.closeDialog();
      return;
    }
    const says = '现在收工？装满的车照样付钱，没装满的下回再装。';
    // Pigs of a half-filled order aren't among the finished orders, so they stay unsold.
    askToLeave({ says, stay: '再装会儿', leave: '收工', onLeave: () => this.doSettlement() });
  }
}
