import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton';
import { type Tween, tween } from '@/engine/tween';
import { type MoveBrickStageRow, type MoveBrickTitleRow, REMARK } from '@/game/bricks/rows';
import { isInterrupted } from '@/kit/isInterrupted';
import { color } from '@/kit/style';
import { type BasketKind, BrickYard } from '@/world/carrying/BrickYard';
import { HangingBasket } from '@/world/carrying/HangingBasket';
import { LAST_SECONDS } from '@/world/stage/countAloud';
import { floatUp } from '@/world/stage/floatUp';
import type { StageCamera } from '@/world/stage/StageCamera';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { basketPay, FIRST_PAY, isHurried, sumOf, TEA, TEA_MONEY, TOP_UP } from '../brickWage';
import { findsGift, openGifts, Rebuilding } from '../rebuilding';
import type { BrickHud } from '../views/BrickHud';
import type { ComBrickRoleV2 } from './ComBrickRoleV2';
import { ReachRings } from './ReachRings';
import { fitOnScreen } from './smallSite';

const ST_INIT = 1;
const ST_RUNING = 2;
const ST_END = 3;

/** The foreman's walk: x from the gate to the middle of the site, seconds for one way, and seconds in the middle. */
const FOREMAN = { gate: -900, stop: -30, seconds: 10, pause: 1.5 };
/** With at most this many ordinary baskets, and a hurried one between them, the presses stand close beside the baskets. */
const MAX_NEAR_BASKETS = 2;
/** Seconds for which the foreman looks in at the edge of the site. */
const LOOK_IN_SECONDS = 7;
/** Seconds until the first hurried basket, if the shift doesn't begin with one. */
const FIRST_HURRY = 5;
/** Last stage in which most baskets want plain bricks. Shifts for the rebuilding use no later one, because houses are built of plain bricks. */
const LAST_PLAIN_STAGE = 4;
const STORY_POOR = 501;
const STORY_GOOD = 510;

/** A basket that was filled. */
export interface FinishedOrder {
  basketId: number;
  /** 元 */
  reward: number;
  exp: number;
}

/** One shift on the brick site: belts, baskets, the clock, the foreman and his tools. */
export class ComBrickGameControllerV2 extends BrickYard {
  // Set by `brickSite`
  player!: ComBrickRoleV2;
  eye!: StageCamera;
  nodeBg!: Node;
  linePos!: { near: Node[]; two: Node[]; three: Node[] };
  discardArena!: Node;
  NpcGongtou!: Skeleton;

  panel!: BrickHud;
  stageId = 0;
  stageData!: MoveBrickStageRow;
  titleData!: MoveBrickTitleRow;
  finishedOrders: FinishedOrder[] = [];
  /** Only in shifts for the rebuilding of the town; else null. */
  rebuilding: Rebuilding | null = null;
  /** Ids of the tools that the foreman offers now: three or none. */
  curShowingBuffIds: number[] = [];

  private reach!: ReachRings;
  private readonly FSM = new SFSM();
  private expectTargets: [seconds: number, bricks: number][] = [];
  gameUsedDuration = 0;
  private canUsedBuffIds: number[] = [];
  private buffUsedDuration = 0;
  private buffRefreshInterval = 0;
  private bSendingBuff = false;
  private foremansWay: Tween<Node> | null = null;
  /** The foreman's next remark; '' for none. */
  private remark = '';
  private sinceRemark = LOOK_IN_SECONDS;
  private sinceHurry = 0;
  /** Whether a hurried basket has come in this shift. */
  private bHurried = false;
  private bLastRun = false;
  private discardUsedTime = 0;
  private bLeft = false;
  private readonly discardDuration = 0.1;

  override start(): void {
    this.nodeBg.zIndex = -10001;
    const { stageId } = game.mgrMoveBrick;
    this.stageId = this.panel.bTakeBrick ? Math.min(stageId, LAST_PLAIN_STAGE) : stageId;
    this.stageData = cfg.get_move_brick_stage_db(this.stageId)!;
    this.titleData = cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
    this.expectTargets = this.titleData.targets.map(([seconds, bricks]) => [seconds, bricks]);
    this.FSM.rgState(ST_INIT, this.inInit, null, null, this);
    this.FSM.rgState(ST_RUNING, null, this.exeRuning, () => this.player.halt(), this);
    this.FSM.rgState(ST_END, this.inEnd, null, null, this);
    this.FSM.setNextState(ST_INIT);
    this.FSM.update(0);
    game.mgrSdk.statisOnStageStart(this.stageData.statis, '');
  }

  /** Stops the whole site while a dialog or a video covers it. */
  override update(dt: number): void {
    if (isInterrupted(this.panel)) this.player.halt();
    else this.FSM.update(Math.min(dt, LONGEST_FRAME));
  }
  isRuning(): boolean {
    return this.FSM.getCurState() === ST_RUNING;
  }

  private inInit(): void {
    this.panel.showReward(0);
    if (this.panel.bTakeBrick) this.rebuilding = new Rebuilding();
    this.player.tryStart(this);
    this.reach = new ReachRings(this.nodeRoot);
    const { productionLines, basketGroup, basketAmount, hurryInterval, buffGroup, firstBuffShowTime } = this.stageData;
    const { near, two, three } = this.linePos;
    const beltPlaces = productionLines.length > 2 ? three : basketAmount > MAX_NEAR_BASKETS ? two : near;
    if (beltPlaces !== three) fitOnScreen(this.nodeRoot, this.eye, beltPlaces[1]!.x);
    this.openYard(productionLines, beltPlaces, basketGroup);
    cfg.forDb_move_brick_buff_db((_id, { id, group }) => {
      if (group === buffGroup) this.canUsedBuffIds.push(id);
    });
    this.buffRefreshInterval = firstBuffShowTime;
    this.sinceHurry = hurryInterval - FIRST_HURRY;
    game.mgrMoveBrick.playStageGuideStory(this.stageId, () => {
      this.FSM.setNextState(ST_RUNING);
      this.panel.explain();
    });
  }

  private exeRuning(dt: number): void {
    this.player.tryUpdate(dt);
    this.reach.show(this.player);
    for (const line of this.productionLines) line.tryUpdate(dt);
    const { taker } = this.player;
    for (const basket of [...this.hangingBaskets]) {
      basket.tryUpdate(dt);
      if (basket.nodeRes.isValid) basket.showFace(this.player.node, basket === taker, dt);
    }
    this.updateBuff(dt);
    this.foremansWay?.advance(dt);
    this.tryDiscardBrick(dt);
    this.sinceHurry += dt;
    this.generateHangingBasket(dt, this.stageData.basketAmount + Number(this.bHurryDue));
    this.updateGameTime(dt);
    this.tryRemark(dt);
  }

  // ——— clock and the foreman's remarks

  private updateGameTime(dt: number): void {
    const { stageDuration } = this.stageData;
    const left = Math.max(0, Math.min(stageDuration, Math.floor(stageDuration - this.gameUsedDuration)));
    this.panel.showTime(left);
    this.gameUsedDuration += dt;
    if (left === 0) this.FSM.setNextState(ST_END);
    else this.judge(dt);
    if (this.isLastRun && !this.bLastRun) this.remark = game.mgrMoveBrick.takeRemark(REMARK.lastRun);
    this.bLastRun = this.isLastRun;
  }
  get isLastRun(): boolean {
    return this.isRuning() && this.stageData.stageDuration - this.gameUsedDuration <= LAST_SECONDS;
  }
  /** Compares the picked up bricks with the first target when its time is over. Targets run one after the other. */
  private judge(dt: number): void {
    const [target] = this.expectTargets;
    if (!target) return;
    target[0] -= dt;
    if (target[0] > 0) return;
    this.expectTargets.shift();
    this.remark = game.mgrMoveBrick.takeRemark(this.player.totalMoveBrickAmount < target[1] ? REMARK.urging : REMARK.praise);
  }
  /** Shows the next remark at the edge of the site, but not while the foreman walks on it, because there is only one of him. */
  private tryRemark(dt: number): void {
    this.sinceRemark += dt;
    if (!this.remark || this.NpcGongtou.node.x > FOREMAN.gate) return;
    this.panel.showOverseerDialogue(this.remark);
    this.remark = '';
    this.sinceRemark = 0;
  }

  // ——— baskets

  private get bHurryDue(): boolean {
    return this.sinceHurry >= this.stageData.hurryInterval;
  }
  private get bBegins(): boolean {
    return this.gameUsedDuration === 0;
  }
  protected override nextKinds(all: BasketKind[]): BasketKind[] {
    if (this.bBegins) return game.mgrMoveBrick.openingsOf(all);
    return this.bHurryDue ? all.filter(({ baseketId }) => isHurried(baseketId)) : all;
  }
  protected override newBasket(basketId: number): HangingBasket {
    if (this.bBegins) game.mgrMoveBrick.beginWith(basketId);
    if (isHurried(basketId)) {
      this.sinceHurry = 0;
      if (!this.bHurried) this.remark = game.mgrMoveBrick.takeRemark(REMARK.hurry);
      this.bHurried = true;
    }
    return new HangingBasket(basketId, this);
  }

  /** In shifts for the rebuilding one load fills a basket. */
  override get largestOrder(): number {
    return this.rebuilding ? this.player.maxAmount : super.largestOrder;
  }
  override payFor(worth: number): number {
    return basketPay(worth);
  }
  finishOrder(basket: HangingBasket): void {
    let exp = 0;
    for (const { brickId, needAmount } of basket.orderItems.values()) {
      this.rebuilding?.keep(brickId, needAmount);
      const { exp1, exp2 } = cfg.get_move_brick_brick_db(brickId)!;
      exp += needAmount * (basket.basketData.type === 0 ? exp1 : exp2);
    }
    this.finishedOrders.push({ basketId: basket.basketId, reward: basket.rewardAmount, exp });
    if (this.panel.bUseGlove && findsGift()) this.panel.gloveGiftNum++;
    this.panel.keepShift();
    // Read before the coins fly, because the foreman may already have added his bonus when the last coins land.
    const { earned } = this;
    const { x, y } = basket.moneyNode.toWorld();
    floatUp(this.nodeRoot, this.nodeRoot.toLocal({ x, y: y + 30 }), `+${basket.rewardAmount}`, color.sun);
    this.panel.showCoins({ x, y: y + 50 }, () => {
      if (!this.isValid) return;
      this.panel.showReward(earned);
      this.panel.showBrick(this.rebuilding?.movedBrickInfos ?? {});
    });
  }
  /** 元 earned in this shift so far. */
  get earned(): number {
    return sumOf(this.finishedOrders);
  }

  /** The part of the shift that is over, 0 to 1. It is 1 as soon as the clock shows 0, a second before the end. */
  get worked(): number {
    return Math.min(1, this.gameUsedDuration / (this.stageData.stageDuration - 1));
  }

  /** A hurried basket hangs in the middle. Others leave that place free and hang on the side where the player is not, beside the next press. */
  override getBasketPosition(basket: HangingBasket): Node {
    const { basketPosPool: free, player } = this;
    const aside = free.filter((place) => place !== this.basketPos[0]);
    const ahead = aside.find(({ x }) => x * player.node.x < 0) ?? aside[0];
    const place = (!isHurried(basket.basketId) && ahead) || free[0]!;
    free.splice(free.indexOf(place), 1);
    return place;
  }

  // ——— the foreman's tools

  private updateBuff(dt: number): void {
    this.panel.updateBuffState(this.player.getBuffs());
    this.panel.updateDajixueBuff(this.player.getBuffs());
    this.panel.updateTools(this.curShowingBuffIds);
    const left = this.stageData.stageDuration - this.gameUsedDuration;
    // In the last seconds running is free, so no tool would still be worth taking.
    if (left <= LAST_SECONDS) this.clearPrepareBuffs();
    // The foreman has to be back at the edge for his shout in the last seconds.
    const comes = 2 * FOREMAN.seconds + FOREMAN.pause + LAST_SECONDS;
    if (this.curShowingBuffIds.length > 0 || this.bSendingBuff || left < comes) return;
    this.buffUsedDuration += dt;
    if (this.buffUsedDuration >= this.buffRefreshInterval && this.sinceRemark >= LOOK_IN_SECONDS) this.NpcGongtouSendBuff();
  }
  /** The foreman comes from the gate, holds out three tools in the middle of the site, and goes again. */
  NpcGongtouSendBuff(): void {
    const { node } = this.NpcGongtou;
    const walk = (side: 1 | -1) => {
      node.scaleX = side * Math.abs(node.scaleX);
      this.NpcGongtou.setAnimation('walk');
    };
    this.bSendingBuff = true;
    node.zIndex = -node.y;
    node.x = FOREMAN.gate;
    walk(-1);
    this.foremansWay = tween(node)
      .to(FOREMAN.seconds, { x: FOREMAN.stop })
      .call(() => this.NpcGongtou.setAnimation('idle'))
      .delay(FOREMAN.pause)
      .call(() => {
        walk(1);
        this.bSendingBuff = false;
        this.buffUsedDuration = 0;
        this.buffRefreshInterval = this.stageData.buffRefreshInterval;
        this.curShowingBuffIds = randomGotArrayDatas(this.canUsedBuffIds, 3);
      })
      .to(FOREMAN.seconds, { x: FOREMAN.gate });
  }
  clearPrepareBuffs(): void {
    this.curShowingBuffIds = [];
  }

  // ——— bricks thrown away

  /** Throws the player's bricks into the pit, one by one, while the player stands still at its edge. */
  private tryDiscardBrick(dt: number): void {
    const { player, discardArena } = this;
    if (player.isMoving() || !player.isHaveBrick() || player.node.y > discardArena.y + discardArena.height / 2 + 10) return;
    this.discardUsedTime += dt;
    if (this.discardUsedTime < this.discardDuration) return;
    this.discardUsedTime = 0;
    const { brick, row, col, index } = player.searchTopBrick()!;
    player.downBrick(brick, row, col, index);
    player.leaveBrick(brick, this.nodeRoot);
    tween(brick)
      .jump(0.3, { x: brick.x + 50 * player.forward, y: brick.y - 100 }, 50)
      .removeSelf()
      .start();
  }

  // ——— the end of the shift

  /** Ends the shift early. Full baskets are paid, but no bonus and no minimum. */
  leave(): void {
    this.bLeft = true;
    this.FSM.setNextState(ST_END);
  }
  private inEnd(): void {
    this.player.whyTip.active = false;
    game.mgrSdk.statisOnStageEnd(this.stageData.statis, 1, '');
    const end = () => this.openGifts(() => this.settle());
    const { length } = this.finishedOrders;
    if (length > 0 && !this.bLeft && !this.rebuilding) {
      this.finishedOrders.push({ basketId: TEA, reward: TEA_MONEY, exp: 0 });
      this.panel.keepShift();
    }
    this.panel.showSettlement(`完成搬运次数: ${length}`, () => (this.bLeft ? end() : this.endFirstShift(end)));
  }
  /** Raises the pay of the first shift to the promised minimum, and lets the foreman talk about it. */
  private endFirstShift(then: () => void): void {
    if (game.mgrJob.isJobUsed(E_JOB_ID.moveBrick)) {
      then();
      return;
    }
    const missing = FIRST_PAY - this.earned;
    if (missing > 0) this.finishedOrders.push({ basketId: TOP_UP, reward: missing, exp: this.finishedOrders.length ? 0 : 50 });
    game.mgrStory.playStory(missing > 0 ? STORY_POOR : STORY_GOOD, null, null, then);
  }
  private openGifts(then: () => void): void {
    if (this.panel.gloveGiftNum === 0) then();
    else
      this.panel.playGloveGiftAnim((boxes) => {
        this.panel.gloveGiftNum = 0;
        this.panel.keepShift();
        openGifts(boxes, then);
      });
  }
  private settle(): void {
    if (!this.rebuilding && !this.bLeft) game.mgrJob.setJobUsed(E_JOB_ID.moveBrick);
    this.panel.openSettlement();
  }
}
