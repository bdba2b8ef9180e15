import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { CarBody } from '@/world/driving/CarBody';
import { CAR } from '@/world/driving/carNode';
import type { Pose } from '@/world/driving/pose';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import { RoundTableProbability, random, randomOne } from '@/zvframework/tools/random';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { E_DIDI_ORDER_STATE, type mgrDiDi } from '../mgrDiDi';
import { LAST_CALL_TEXT } from '../pay';
import type { Streets } from '../streets/buildStreets';
import { alongStreet, arrivesAt, driveTo, isAt, isOnWay, LEFT, leadsBack, STAYS, streetUp, wayTo } from '../streets/lanes';
import { BAY, CAR_RENT, places } from '../streets/plan';
import type { vDiDiMapDialog } from '../views/vDiDiMapDialog';
import { didiCustomer } from './didiCustomer';
import type { Jolt } from './Jolts';
import { type DiDiOrder, drawTrip } from './order';
import type { Goal } from './RoadArrows';
import { cries, drawReview } from './review';

const { NOT_RECEIVED, RECEIVED, SERVICED, FINISH } = E_DIDI_ORDER_STATE;
const SEATS = [1, 2, 3] as const;
/** `EVERY`: least and most seconds between two offers. `REST_AFTER_REFUSAL`: further seconds after a declined one. */
const EVERY = [4, 7] as const;
const REST_AFTER_REFUSAL = 3;
/** Seconds until the next offer after somebody has got in: the next customer may stand on the way. */
const SOON = 2;
/** Seconds that it takes to set off, and to stop where somebody gets in. */
const [SETS_OFF, STOPS] = [4, 7] as const;
/**
 * `AT_LIGHT`: seconds that a red light costs besides the wait. `SAME_LIGHT`: seconds within which another stop belongs to the same light, as in a
 * queue.
 */
const [AT_LIGHT, SAME_LIGHT] = [1, 10] as const;
/** Further seconds that a hurried customer allows, for drivers who look before they turn. */
const SPARE = 2.5;
/** Seconds before a passenger is late from which on the clock at the seat is red. */
const RED_CLOCK_SECONDS = 10;
/** The ride of the trial. It begins straight ahead and allows `patience` times as many seconds, so that the player can look around. */
const TRIAL = { from: 'bank', to: 'university', patience: 1.5 } as const;
/** `BESIDE`: how far outside the screen the phone waits. `COMES`: seconds in which it slides in. */
const BESIDE = 440;
const COMES = 0.3;
/** Map units from the middle of the car to the door at the kerb. */
const DOOR = CAR.width / 2 + 6;
/** Rides for which the player is told what passengers want. */
const RIDES_WITH_ADVICE = 3;
/** Kilometres before the goal from which on the seat says that it is near. */
const NEAR = 0.3;
/**
 * How passengers' heads move. `LEANS`: degrees in the hardest bend. `NODS`: share of their height when the car brakes hardest. `SWAYS`: how fast they
 * follow.
 */
const LEANS = 22;
const NODS = 0.16;
const SWAYS = 7;
/** Opacity of a passenger who has arrived but still sits there. */
const ARRIVED_OPACITY = 110;
/** Seconds for which words in the car stay. */
const WORDS_SECONDS = 3;
export const sayPlace = ({ name }: Node): string => places.find((place) => place.name === name)?.says ?? '';

/** Returns the driving distance of a ride in map units. */
const rideOf = ({ startNode, endNode }: Pick<DiDiOrder, 'startNode' | 'endNode'>): number =>
  Math.min(...[LEFT, -LEFT].map((angle) => driveTo({ ...startNode.position, angle }, endNode)));

/** The taxi's customers: offers, the three seats, fares and reviews. */
export class Rides {
  readonly orders: DiDiOrder[] = [];
  curShowOrder: DiDiOrder | null = null;
  bShowOrder = false;
  limitSeatNum = SEATS.length;
  /** `generateCD`: seconds until the next offer. `passedTime`: those that have passed. */
  generateCD = 0;
  passedTime = 0;
  customerTalkCD = 5;
  curPassedTalkCD = 0;
  btnChatShowTime = 10;
  /** Whether a customer is walking to the car, which waits meanwhile. */
  bInCustomerMove = false;
  /** Name of the place that the car is passing in this frame; empty for none. */
  private passes = '';
  /** Seconds since the car last stood at a red light. */
  private sinceRed = Number.POSITIVE_INFINITY;
  /** `income`: fares of this shift in 元. `finishOrderNum`: rides of this shift. */
  income = 0;
  finishOrderNum = 0;
  private readonly cardX: number;
  private spokenFor = 0;
  /** The passenger to whose goal the arrows lead. */
  private led: DiDiOrder | undefined;
  /**
   * `ledTo`: the place to which the arrows lead. `up`: the x of the cross street that they take. Both stay until the car has really left that way.
   */
  private ledTo: Node | undefined;
  up: number | undefined;
  /** Whether the car has left the rental. */
  private bAway = false;
  /** A customer for whom the car is too fast: it drives past and comes back; null for none. */
  private missed: DiDiOrder | null = null;
  /** Whether the offer says that the customer can join the present ride. */
  private bShares = false;
  /** Whether no customer has called in this shift yet. */
  private bFirst = true;
  /** Names of start and goal of the offer that the player has just declined. */
  private refused: readonly string[] = [];

  constructor(
    private readonly panel: vDiDiMapDialog,
    private readonly streets: Streets,
  ) {
    this.cardX = panel.nodeOrder.x;
    panel.nodeOrder.x -= BESIDE;
    for (const i of SEATS) panel[`nodeDialog${i}`].active = false;
  }

  private get bTest(): boolean {
    return Boolean(this.panel.context.bTest);
  }
  private get bLearns(): boolean {
    return this.bTest || game.mgrDiDi.getTotalOrderNum() < RIDES_WITH_ADVICE;
  }
  getNotFinishOrders(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState !== FINISH);
  }
  getReceivedOrders(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState === RECEIVED || orderState === SERVICED);
  }
  /** Whether a customer waits for the car, or a passenger hasn't arrived yet. */
  get bDrives(): boolean {
    return this.isHaveCustomerNotReceived() || this.riding.length > 0;
  }
  /** Passengers in the car who haven't arrived yet. */
  private get riding(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState === RECEIVED);
  }
  /** The passengers as they are saved. Those who have paid are among them, because they may still talk. */
  get aboard(): typeof mgrDiDi.freshShift.aboard {
    return this.getReceivedOrders().map(({ customerId, startNode, endNode, bUrgent, urgentRestTime, orderState }) => ({
      ...{ customerId, bUrgent, urgentRestTime, bPaid: orderState === SERVICED },
      ...{ from: startNode.name, to: endNode.name },
    }));
  }
  /** Seats the passengers again after the page was closed. */
  seatAgain(aboard: typeof mgrDiDi.freshShift.aboard): void {
    const { structure } = this.streets;
    for (const { customerId, from, to, bUrgent, urgentRestTime, bPaid } of aboard) {
      const [startNode, endNode] = [structure.getChildByName(from), structure.getChildByName(to)];
      if (!startNode || !endNode || !cfg.get_didi_customer_db(customerId)) continue;
      this.orders.push({
        ...{ customerId, startNode, endNode, bUrgent, urgentRestTime },
        ...{ orderState: bPaid ? SERVICED : RECEIVED, startTime: 0, chatRestTime: this.btnChatShowTime },
        ...{ didiCustomer: null, customerInCarTalkCount: 0, jolts: [] },
      });
    }
  }
  get fareAboard(): number {
    return this.riding.reduce((sum, order) => sum + this.panel.pricePerKilometer * this.kilometers(order), 0);
  }
  /** Places where the car stops by itself: for customers and passengers, or at the rental when the arrows lead there. */
  get stops(): Node[] {
    const { goal } = this;
    if (goal?.which === 'Home') return [goal.node];
    return this.orders.flatMap(({ orderState, startNode, endNode }) =>
      orderState === NOT_RECEIVED ? [startNode] : orderState === RECEIVED ? [endNode] : [],
    );
  }
  /** Tells how the passengers want to be driven; empty without passengers. */
  get wish(): string {
    const { riding } = this;
    if (riding.length === 0) return '';
    const gas = this.panel.bKeys ? '键' : '油门';
    const hurried = riding.filter(this.isHurried).length;
    if (hurried === riding.length) return `赶时间：${gas}别松`;
    return hurried > 0 ? '有人赶时间，有人求稳' : `求稳：停车拐弯先松${gas}`;
  }
  private isHurried({ bUrgent, urgentRestTime }: DiDiOrder): boolean {
    return bUrgent && urgentRestTime > 0;
  }
  /**
   * The passengers in the order in which they get out: first hurried ones, even if they are late, then the one to whose goal the arrows lead already,
   * then the nearest.
   */
  private get turns(): DiDiOrder[] {
    const far = ({ endNode }: DiDiOrder) => pDistance(endNode, this.panel.car.body);
    const hurries = ({ bUrgent }: DiDiOrder) => Number(bUrgent);
    const led = (order: DiDiOrder) => Number(order === this.led);
    return this.riding.sort((a, b) => hurries(b) - hurries(a) || led(b) - led(a) || far(a) - far(b));
  }
  private get next(): DiDiOrder | undefined {
    return this.turns[0];
  }
  /** Returns the passenger on whose way the customer waits: the customer gets in before that one gets out. Undefined for none. */
  private passedWith(order: DiDiOrder): DiDiOrder | undefined {
    const { startNode } = order;
    if (order === this.missed) return undefined;
    if (isAt(startNode, this.panel.car.body)) return this.next;
    let from = this.pose;
    const more = !this.orders.includes(order) ? 0 : startNode === this.ledTo ? STAYS : -STAYS;
    return this.turns.find(({ endNode }) => {
      const bOnWay = isOnWay(from, startNode, endNode, more);
      from = arrivesAt(from, endNode);
      return bOnWay;
    });
  }
  /** Whether the car can still stop for this customer, or has to turn round for them anyway. */
  private canStopFor({ startNode }: DiDiOrder): boolean {
    const { pose } = this;
    const { way } = this.panel.foot;
    if (!leadsBack(wayTo(pose, startNode), pose)) return way < driveTo(pose, startNode) + BAY / 2;
    return !isAt(startNode, pose) || way < BAY / 2 - Math.abs(startNode.x - pose.x);
  }
  /**
   * Where the arrows on the road lead: to a passenger's goal, but first to a customer on the way; else to a waiting customer, or home. Null for
   * nowhere.
   */
  get goal(): Goal | null {
    const { next } = this;
    const waits = this.orders.find(({ orderState }) => orderState === NOT_RECEIVED);
    if (next && !(waits && this.passedWith(waits) === next)) return { node: next.endNode, which: 'End' };
    if (waits) return { node: waits.startNode, which: 'Start' };
    return this.bAway && !this.bTest ? { node: this.rental, which: 'Home' } : null;
  }
  private noteWay(): void {
    const node = this.goal?.node;
    if (node !== this.ledTo) this.up = undefined;
    this.ledTo = node;
    if (node) this.up = streetUp(wayTo(this.panel.car.body, node, this.up)) ?? this.up;
  }
  private get rental(): Node {
    return this.streets.structure.getChildByName(CAR_RENT)!;
  }
  /** The car counts as home only when it stands at the rental. */
  private updateAway(): void {
    const { body, curSpeed } = this.panel.car;
    if (!isAt(this.rental, body)) this.bAway = true;
    else if (curSpeed === 0) this.bAway = false;
  }
  get walker(): Point | null {
    return this.bInCustomerMove ? (this.orders.find(({ orderState }) => orderState === NOT_RECEIVED)?.didiCustomer ?? null) : null;
  }
  isHaveCustomerNotReceived(): boolean {
    return this.orders.some(({ orderState }) => orderState === NOT_RECEIVED);
  }
  getStartAndEndNodeNames(): Set<string> {
    return new Set(this.getNotFinishOrders().flatMap(({ startNode, endNode }) => [startNode.name, endNode.name]));
  }
  private kilometers({ startNode, endNode }: Pick<DiDiOrder, 'startNode' | 'endNode'>): number {
    return this.panel.car.convertPixelsToKilometers(pDistance(startNode, endNode));
  }

  /** Called in each frame in which the shift runs. */
  update(dt: number): void {
    this.updateAway();
    this.led = this.next;
    this.noteWay();
    if (this.bShowOrder) this.nameKey();
    // The times on the offer stay as they are, but `顺路` (on the way) has to disappear when it isn't true any more.
    if (this.bShares && this.curShowOrder && !this.joins(this.curShowOrder)) this.refreshShowOrderInfo();
    if (this.missed && !isAt(this.missed.startNode, this.pose) && leadsBack(wayTo(this.pose, this.missed.startNode), this.pose)) this.missed = null;
    this.refreshSeats(dt);
    this.generateOrder(dt);
    this.generateNodeDialog(dt);
    this.updateCustomer(dt);
    this.showWaiting();
  }

  // ——— offers

  generateOrder(dt: number): void {
    if (this.panel.bNoCalls || (this.bTest && this.orders.length > 0) || this.isHaveCustomerNotReceived() || this.bShowOrder) return;
    if (this.getNotFinishOrders().length >= this.limitSeatNum) return;
    this.passedTime += dt;
    if (this.passedTime < this.generateCD) return;
    const trip = this.bTest ? this.trialTrip() : this.drawTrip();
    if (!trip) return;
    const { urgentRatio } = cfg.get_didi_base_config_db(1)!;
    const bUrgent = this.bTest || random() < urgentRatio;
    this.generateCD = this.getOrderGenerateCD();
    this.passedTime = 0;
    this.curShowOrder = {
      ...trip,
      customerId: this.randomCustomerId(),
      bUrgent,
      orderState: NOT_RECEIVED,
      startTime: 0,
      urgentRestTime: bUrgent ? Math.ceil((this.secondsFor(rideOf(trip)) + SPARE) * (this.bTest ? TRIAL.patience : 1)) : 0,
      chatRestTime: this.btnChatShowTime,
      didiCustomer: null,
      customerInCarTalkCount: 0,
      jolts: [],
    };
    if (this.bFirst && !this.bTest) game.mgrDiDi.noteFirstCall(trip.startNode.name);
    this.bFirst = false;
    this.refused = [];
    this.panel.lookTowards(trip.startNode);
    this.showOrder();
  }
  /** Returns the seconds that a careful driver needs for a distance, with a fifth to spare and without red lights. */
  private secondsFor(units: number): number {
    return Math.ceil(SETS_OFF + cfg.get_didi_base_config_db(1)!.urgentTimePerKilometer * this.panel.car.convertPixelsToKilometers(units));
  }
  private trialTrip(): Pick<DiDiOrder, 'startNode' | 'endNode'> {
    const { structure } = this.streets;
    return { startNode: structure.getChildByName(TRIAL.from)!, endNode: structure.getChildByName(TRIAL.to)! };
  }
  drawTrip(): ReturnType<typeof drawTrip> {
    const used = new Set([...this.getStartAndEndNodeNames(), ...this.refused]);
    // The last shifts began elsewhere.
    if (this.bFirst) for (const name of game.mgrDiDi.firstCalls) used.add(name);
    // The first ride that is paid differs from the one of the trial.
    if (game.mgrDiDi.getTotalOrderNum() === 0) for (const name of [TRIAL.from, TRIAL.to]) used.add(name);
    const { turns } = this;
    const { car, foot } = this.panel;
    const called = { car: this.pose, speed: car.curSpeed, way: foot.way, stops: turns.map(({ endNode }) => endNode) };
    return drawTrip(this.streets.structure, { ...called, bShares: !turns.some(this.isHurried) }, game.mgrDiDi.getDriverLevel(), used);
  }
  private getOrderGenerateCD(): number {
    return random(...EVERY);
  }
  /** Draws a customer who isn't among the last six. Known ones call a little less often than new ones. */
  private randomCustomerId(): number {
    const lately = new Set(this.orders.slice(-6).map(({ customerId }) => customerId));
    const { mgrDiDi } = game;
    const callers = Object.values(cfg.get_didi_customer_db_map())
      .filter(({ id }) => !lately.has(id))
      .map(({ id }) => ({ id, weight: mgrDiDi.isKnown(id) ? 2 : 3 }));
    return RoundTableProbability(callers, 'weight')!.id;
  }

  private showOrder(): void {
    const { panel, bTest } = this;
    panel.buttonCloseOrder.node.active = !bTest;
    panel.nodeTestLayout.active = bTest;
    panel.nodeNormalLayout.active = !bTest;
    this.nameKey();
    this.bShowOrder = true;
    this.refreshShowOrderInfo();
    game.mgrSound.play(SOUND.wheelTick);
    tween(panel.nodeOrder).to(COMES, { x: this.cardX }, ease.backOut).start();
  }
  /** Names the key that takes the order, for players with a keyboard. */
  private nameKey(): void {
    const { labelReceive, bKeys } = this.panel;
    const says = `${bKeys ? '回车' : ''}${this.bTest ? '开始' : '接单'}`;
    if (labelReceive.string !== says) labelReceive.string = says;
  }
  private refreshShowOrderInfo(): void {
    const { panel, curShowOrder: order } = this;
    if (!order) return;
    panel.spriteUrgent.active = order.bUrgent;
    const { urgentSuccessRatio, urgentFailRatio } = cfg.get_didi_base_config_db(1)!;
    const [more, less] = [urgentSuccessRatio, urgentFailRatio].map((ratio) => Math.round(100 * ratio));
    panel.labelUrgent.string = this.bTest ? '客人赶时间：试试能不能准时送到' : `客人赶时间：准时多给${more}%，晚了少给${less}%`;
    panel.labelOrderGoal.string = `送 ${sayPlace(order.endNode)} ${order.urgentRestTime || this.secondsFor(rideOf(order))}秒`;
    panel.labelOrderWay.string = `接 ${sayPlace(order.startNode)} ${this.tellWay(order)}`;
    panel.labelOrderIncome.string = this.bTest ? '不算钱' : (panel.pricePerKilometer * this.kilometers(order)).toFixed(2);
    const { customerHeader } = cfg.get_didi_customer_db(order.customerId)!;
    if (customerHeader) show(panel.spriteOrderHeader, customerHeader);
  }
  /** Tells that the customer can join the present ride, or else how many seconds away they wait once all passengers have arrived. */
  private tellWay(order: DiDiOrder): string {
    this.bShares = this.joins(order) !== undefined;
    if (this.bShares) return '顺路';
    const free = this.turns.map(({ endNode }) => endNode).reduce(arrivesAt, this.pose);
    return `${this.secondsFor(driveTo(free, order.startNode))}秒`;
  }
  private joins(order: DiDiOrder): DiDiOrder | undefined {
    return this.canStopFor(order) ? this.passedWith(order) : undefined;
  }
  private get pose(): Pose {
    const { position, angle } = this.panel.car.body;
    return { ...position, angle: alongStreet({ ...position, angle }) };
  }
  private hideOrder(): void {
    this.bShowOrder = false;
    this.curShowOrder = null;
    tween(this.panel.nodeOrder)
      .to(COMES, { x: this.cardX - BESIDE }, ease.quadIn)
      .start();
  }
  take(): void {
    if (!this.bShowOrder || !this.curShowOrder) return;
    const { startNode } = this.curShowOrder;
    if (!this.canStopFor(this.curShowOrder)) this.missed = this.curShowOrder;
    const passedWith = this.passedWith(this.curShowOrder);
    if (passedWith) this.giveTime(this.detourFor(this.curShowOrder, passedWith));
    this.orders.push(this.curShowOrder);
    this.hideOrder();
    const { next } = this;
    if (!next) return;
    this.ledTo = passedWith === next ? startNode : next.endNode;
    const where = sayPlace(startNode);
    const then = passedWith === next ? `先去${where}接人，再一起送` : `先送到${sayPlace(next.endNode)}，再去${where}接人`;
    game.mgrTip.showMsgTip(passedWith ? `顺路！${then}` : then);
  }
  decline(): void {
    if (!this.bShowOrder) return;
    const { startNode, endNode } = this.curShowOrder!;
    this.refused = [startNode.name, endNode.name];
    this.hideOrder();
    this.passedTime = -REST_AFTER_REFUSAL;
  }
  /** Called in the evening: an offer that isn't taken yet couldn't be driven in time any more. */
  endCalls(): void {
    this.decline();
    if (!this.bTest) game.mgrTip.showMsgTip(`${LAST_CALL_TEXT}了，今天不再来新客人`);
  }
  private showWaiting(): void {
    const { panel } = this;
    const bTried = this.isFinishTest();
    panel.buttonEndTest.node.active = this.bTest && !this.bShowOrder;
    panel.labelEndTest.string = bTried ? '交车' : '不试了';
    panel.nodeWaitingOrder.active = this.getNotFinishOrders().length === 0 && !this.bShowOrder;
    if (!panel.nodeWaitingOrder.active) return;
    panel.labelWaitingOrder.string = bTried
      ? '试完了，点“交车”还给舒心'
      : panel.bLate
        ? '天色已晚,该去车行还车了...'
        : panel.bNoCalls
          ? '没人叫车了，去还车吧'
          : '正在为你接单中...';
  }

  // ——— getting in and out

  updateCustomer(dt: number): void {
    for (const order of this.orders) {
      if (order.orderState === NOT_RECEIVED)
        order.didiCustomer ??= new didiCustomer(
          order.customerId,
          this.streets.npcPoints,
          this.streets.npcPoints.getChildByName(order.startNode.name)!,
        );
      else if (order.didiCustomer) {
        order.didiCustomer.destroy();
        order.didiCustomer = null;
      }
      order.didiCustomer?.tryUpate(dt);
    }
    const wanted = new Set(this.stops.map(({ name }) => name));
    for (const [name, bay] of this.streets.bays) bay.active = wanted.has(name);
  }
  /** Called when the car passes a place. */
  onMsgPassPoint(name: string): void {
    this.passes = name;
    this.orders.find(({ startNode, orderState }) => orderState === NOT_RECEIVED && startNode.name === name)?.didiCustomer?.talk();
  }
  /** Called when the car stands at a place. */
  tryUpdateOrderState(name: string): void {
    for (const order of this.orders) {
      if (this.bInCustomerMove) return;
      if (order.orderState === NOT_RECEIVED && order.startNode.name === name && order.didiCustomer) this.letIn(order, order.didiCustomer);
      else if (order.orderState === RECEIVED && order.endNode.name === name) this.letOut(order);
    }
  }
  private letIn(order: DiDiOrder, customer: didiCustomer): void {
    this.bInCustomerMove = true;
    customer.destoryDialogue();
    const { x, y } = this.panel.car.body;
    customer.goTo({ x, y: y + DOOR }, () => {
      this.giveTime(STOPS);
      this.seat(order);
      order.startTime = game.mgrGameTimer.getRealWorldTime() / 1000;
      this.bInCustomerMove = false;
      this.generateCD = SOON;
      this.passedTime = 0;
      this.panel.keepShift();
      game.mgrSound.play(SOUND.carDoor);
      game.mgrTip.showMsgTip('已接到顾客!');
      if (!order.bUrgent && this.bLearns) game.mgrTip.showMsgTip(`客人不赶时间。停车、拐弯前先松${this.panel.bKeys ? '键' : '油门'}，坐得稳就有好评`);
      if (this.bTest) game.mgrTip.showMsgTip('头一趟，时间多给一半');
    });
  }
  /** Seats a passenger. Hurried ones were promised the time of a ride alone, so they get more for the detours that others cause. */
  private seat(order: DiDiOrder): void {
    const before = this.waysLeft;
    order.orderState = RECEIVED;
    if (before.size === 0) return;
    before.set(order, this.secondsFor(rideOf(order)));
    for (const [one, seconds] of this.waysLeft) if (this.isHurried(one)) one.urgentRestTime += Math.max(0, seconds - before.get(one)!);
  }
  /** Seconds until each passenger has arrived, with the stops of those who get out before. */
  private get waysLeft(): Map<DiDiOrder, number> {
    let [car, seconds] = [this.pose, 0];
    return new Map(
      this.turns.map((order) => {
        seconds += this.secondsFor(driveTo(car, order.endNode)) + (seconds > 0 ? STOPS - SETS_OFF : 0);
        car = arrivesAt(car, order.endNode);
        return [order, seconds];
      }),
    );
  }
  /** Returns the seconds that a passenger loses when the car fetches a customer on the way, without the stop. */
  private detourFor({ startNode }: DiDiOrder, passenger: DiDiOrder): number {
    const { turns, pose } = this;
    const { endNode } = passenger;
    const car = turns.slice(0, turns.indexOf(passenger)).reduce((from, order) => arrivesAt(from, order.endNode), pose);
    const more = driveTo(car, startNode) + driveTo(arrivesAt(car, startNode), endNode) - driveTo(car, endNode);
    return Math.max(0, this.secondsFor(more) - SETS_OFF);
  }
  /** Gives hurried passengers more time, because they don't pay for stops of others. */
  private giveTime(seconds: number): void {
    for (const order of this.riding.filter(this.isHurried)) order.urgentRestTime += seconds;
  }
  private letOut(order: DiDiOrder): void {
    game.mgrSound.play(SOUND.carDoor);
    if (this.bTest) {
      order.orderState = FINISH;
      this.checkTestFinish(order);
      return;
    }
    order.orderState = SERVICED;
    const paid = this.checkOutOneOrder(order);
    const hurry = this.hurryOf(order);
    const fare = paid / hurry;
    const more = formatNumToStr(Math.abs(paid - fare));
    if (hurry > 1) game.mgrSound.play(SOUND.right);
    const missed = formatNumToStr(fare * cfg.get_didi_base_config_db(1)!.urgentSuccessRatio);
    if (hurry !== 1) game.mgrTip.showMsgTip(hurry > 1 ? `准时送到! 客人多给了${more}元` : `晚了，客人少给了${more}元。准时本来多给${missed}元`);
    game.mgrTip.showMsgTip(`完成一个订单! 车费${formatNumToStr(paid)}元`);
    // Told before the player's very first passenger writes a review.
    if (game.mgrDiDi.getTotalOrderNum() === 1) game.mgrTip.showMsgTip('点“聊聊”，听客人说说话，他就不给差评');
  }

  // ——— pay

  /** Returns the factor for the fare of a hurried passenger: more if in time, less if late. 1 for all others. */
  private hurryOf({ bUrgent, urgentRestTime }: DiDiOrder): number {
    const { urgentSuccessRatio, urgentFailRatio } = cfg.get_didi_base_config_db(1)!;
    return !bUrgent ? 1 : urgentRestTime > 0 ? 1 + urgentSuccessRatio : 1 - urgentFailRatio;
  }
  checkOutOneOrder(order: DiDiOrder): number {
    const { panel } = this;
    const fare = this.kilometers(order) * panel.pricePerKilometer * this.hurryOf(order);
    // The money is paid at once; the coins only show it.
    const paid = game.mgrDiDi.payFare(fare);
    this.income += paid;
    this.finishOrderNum++;
    panel.keepShift();
    const { x, y } = panel.car.body.toWorld();
    game.mgrTip.showGoldBoomTo({ x, y: y - 100 }, panel.nodeGold.toWorld(), 10);
    return paid;
  }

  // ——— the three seats

  refreshSeats(dt: number): void {
    const aboard = this.getReceivedOrders();
    const { bAtRed } = this.panel;
    if (bAtRed && this.sinceRed > SAME_LIGHT) this.giveTime(AT_LIGHT);
    this.sinceRed = bAtRed ? 0 : this.sinceRed + dt;
    const { aside, ahead } = this.panel.car.node.getComponent(CarBody)!.pull;
    for (const i of SEATS) {
      this.refreshSeat(i, aboard[i - 1], dt);
      // Heads lean in bends and nod when the car brakes.
      const head = this.panel[`nodeSeat${i}`];
      const share = Math.min(1, SWAYS * dt);
      head.angle += (-aside * LEANS - head.angle) * share;
      head.scaleY += (1 + Math.min(0, ahead) * NODS - head.scaleY) * share;
    }
    this.passes = '';
  }
  private refreshSeat(i: (typeof SEATS)[number], order: DiDiOrder | undefined, dt: number): void {
    const { panel } = this;
    const bRides = order?.orderState === RECEIVED;
    const bServed = order?.orderState === SERVICED;
    // A passenger's time stands still at a red light, and as soon as the car reaches the goal, before it has stopped.
    if (order && bRides && order.bUrgent && !panel.bAtRed && this.passes !== order.endNode.name) this.runLate(order, dt);
    if (order && bServed) {
      order.chatRestTime = Math.max(0, order.chatRestTime - dt);
      if (order.chatRestTime === 0) this.finish(order);
    }
    panel[`nodeSeat${i}`].active = order !== undefined;
    panel[`buttonChat${i}`].node.active = bServed && order!.chatRestTime > 0;
    panel[`progressBar${i}`].node.active = bServed;
    // The passenger has paid and is leaving; the player can still talk to them.
    panel[`nodeBrought${i}`].active = bServed;
    panel[`nodeSeat${i}`].opacity = bServed ? ARRIVED_OPACITY : 255;
    panel[`nodeUrgentTime${i}`].active = bRides && order!.bUrgent;
    panel[`nodeArrive${i}`].active = bRides && this.isNear(order!);
    if (this.seated[i] !== order) this.sitDown(i, order);
    if (!order) return;
    panel[`nodeHurry${i}`].active = order.urgentRestTime < RED_CLOCK_SECONDS;
    panel[`progressBar${i}`].progress = order.chatRestTime / this.btnChatShowTime;
    panel[`labelUrgentTime${i}`].string = order.urgentRestTime === 0 ? '已超时' : `${Math.ceil(order.urgentRestTime)}s`;
  }
  private runLate(order: DiDiOrder, dt: number): void {
    const before = order.urgentRestTime;
    const left = (order.urgentRestTime = Math.max(0, before - dt));
    if (before > 0 && left === 0) this.say(order, randomOne(cries.late)!);
    else if (before >= RED_CLOCK_SECONDS && left < RED_CLOCK_SECONDS) this.say(order, randomOne(cries.soon)!);
  }
  private readonly seated: Record<number, DiDiOrder | undefined> = {};
  /** Shows another passenger on a seat, or none, and hides what was said there. */
  private sitDown(i: (typeof SEATS)[number], order: DiDiOrder | undefined): void {
    this.seated[i] = order;
    this.panel[`nodeDialog${i}`].active = false;
    const { customerHeader } = (order && cfg.get_didi_customer_db(order.customerId)) ?? {};
    if (customerHeader) show(this.panel[`spriteHeader${i}`], customerHeader);
  }
  private isNear({ endNode }: DiDiOrder): boolean {
    return this.kilometers({ startNode: this.panel.car.body, endNode }) < NEAR;
  }
  /** The passenger leaves without a talk and writes a review. */
  private finish(order: DiDiOrder): void {
    order.orderState = FINISH;
    this.panel.keepShift();
    game.mgrTask.commitData('MSG_CARRY_PEOPLE', order.customerId);
    game.mgrTask.commitData('MSG_CARRY_A_PEOPLE', 1);
    this.finishOrderRandomPraise(order);
    game.mgrDiDi.carry(order.customerId);
  }
  /** Passengers who have paid and still sit in the car leave when it is handed back. */
  sayGoodbye(): void {
    for (const order of this.orders) if (order.orderState === SERVICED) this.finish(order);
  }
  finishOrderRandomPraise(order: DiDiOrder): void {
    const { praise, says } = drawReview(cfg.get_didi_customer_db(order.customerId)!, order);
    const { mgrDiDi } = game;
    const level = mgrDiDi.getDriverLevel();
    mgrDiDi.addPraiseNum(praise);
    const bRises = mgrDiDi.getDriverLevel() > level;
    const then = bRises ? '升级了！往后客人等得更近，坐得更远' : mgrDiDi.tellNextLevel();
    game.mgrTip.showMsgTip(praise > 0 ? `${says}${then}` : says);
  }

  // ——— talks with passengers

  clickButtonChat(seat: number): void {
    const order = this.getReceivedOrders()[seat];
    if (order?.orderState !== SERVICED) return;
    const { normalStoryIds, overtimeStoryIds, againStoryIds } = cfg.get_didi_customer_db(order.customerId)!;
    const bKnown = game.mgrDiDi.isKnown(order.customerId) && againStoryIds.length > 0;
    const storyId = randomOne(order.bUrgent && order.urgentRestTime === 0 ? overtimeStoryIds : bKnown ? againStoryIds : normalStoryIds);
    if (!storyId) return;
    order.orderState = FINISH;
    this.panel.keepShift();
    game.mgrTask.commitData('MSG_CARRY_PEOPLE', order.customerId);
    game.mgrDiDi.carry(order.customerId);
    game.mgrStory.playStory(storyId, '', [], () => {});
  }

  generateNodeDialog(dt: number): void {
    this.spokenFor += dt;
    if (this.spokenFor >= WORDS_SECONDS) for (const i of SEATS) this.panel[`nodeDialog${i}`].active = false;
    this.curPassedTalkCD += dt;
    if (this.curPassedTalkCD < this.customerTalkCD) return;
    this.curPassedTalkCD = 0;
    this.showChatDialog();
  }
  private showChatDialog(): void {
    const aboard = this.getReceivedOrders();
    const order = randomOne(aboard.filter(({ customerInCarTalkCount }) => customerInCarTalkCount === 0));
    if (!order) return;
    order.customerInCarTalkCount++;
    const { roadTalk, againTalk } = cfg.get_didi_customer_db(order.customerId)!;
    const words = randomOne(game.mgrDiDi.isKnown(order.customerId) && againTalk.length > 0 ? againTalk : roadTalk);
    if (words) this.say(order, words);
  }
  private say(order: DiDiOrder, words: string): void {
    const seat = SEATS[this.getReceivedOrders().indexOf(order)];
    if (!seat) return;
    this.spokenFor = 0;
    this.panel[`labelChat${seat}`].string = words;
    this.panel[`nodeDialog${seat}`].active = true;
  }
  /** Makes passengers complain about a jolt and remember it for their review. Hurried ones don't mind. */
  shake(jolt: Jolt): void {
    const shaken = this.riding.filter(({ bUrgent }) => !bUrgent);
    for (const order of shaken) order.jolts.push(jolt);
    const loudest = randomOne(shaken);
    if (loudest) this.say(loudest, randomOne(cries[jolt])!);
  }

  // ——— the test run

  /** The trial counts from here on, even if the page closes before the car is back. A late driver is told what that costs in a shift. */
  private checkTestFinish({ urgentRestTime }: DiDiOrder): void {
    game.mgrDiDi.finishTest();
    const loss = Math.round(100 * cfg.get_didi_base_config_db(1)!.urgentFailRatio);
    game.mgrTip.showMsgTip(urgentRestTime > 0 ? '准时送到!' : `送到了，就是晚了点！试车不扣，上了班扣${loss}%。`);
  }
  /** Whether the passenger of the trial has arrived. */
  isFinishTest(): boolean {
    return this.bTest && this.orders.some(({ orderState }) => orderState === FINISH);
  }
}
