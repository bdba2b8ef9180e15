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
/** Seconds between two offers, and how many more after an order that he did not want. */
const EVERY = [4, 7] as const;
const RESTS = 3;
/** Once somebody has got in, the next one calls so soon: he may stand on the way. */
const SOON = 2;
/** Seconds that it takes to set off, and also to stop where somebody gets in. */
const [SETS_OFF, STOPS] = [4, 7] as const;
/** Seconds that a red light costs besides the wait, for setting off again; in a queue one stops several times before the same one. */
const [AT_LIGHT, SAME_LIGHT] = [1, 10] as const;
/** Seconds that whoever hurries has to spare beside that, for a driver who looks before he turns. */
const SPARE = 2.5;
/** Seconds before he is late, from which on his clock is red. */
const PRESSES = 10;
/** The trial begins straight ahead, and leaves time to look: half as much again as at work. */
const TRIAL = { from: 'bank', to: 'university', patience: 1.5 } as const;
/** How far beside the screen the phone is while nobody calls, and in how many seconds it comes. */
const BESIDE = 440;
const COMES = 0.3;
/** From the middle of the car to the door at the kerb. */
const DOOR = CAR.width / 2 + 6;
/** Rides after which a driver knows what his passengers want. */
const LEARNS = 3;
/** Kilometres from where it is said that one is nearly there. */
const NEAR = 0.3;
/** Degrees and share of its height that a head gives way for the hardest bend and the hardest braking, and how soon. */
const LEANS = 22;
const NODS = 0.16;
const SWAYS = 7;
/** How much of somebody who has been brought where he wanted to go is still seen on his seat. */
const GOES = 110;
/** Seconds for which words in the car stay. */
const HEARD = 3;
export const sayPlace = ({ name }: Node): string => places.find((place) => place.name === name)?.says ?? '';

/** Units that one drives from where somebody gets in to where he gets out. */
const rideOf = ({ startNode, endNode }: Pick<DiDiOrder, 'startNode' | 'endNode'>): number =>
  Math.min(...[LEFT, -LEFT].map((angle) => driveTo({ ...startNode.position, angle }, endNode)));

/** The passengers: offers, three seats, and what is paid and said at the end. */
export class Rides {
  readonly orders: DiDiOrder[] = [];
  curShowOrder: DiDiOrder | null = null;
  bShowOrder = false;
  limitSeatNum = SEATS.length;
  /** Seconds until the next offer, and what has passed of them. */
  generateCD = 0;
  passedTime = 0;
  customerTalkCD = 5;
  curPassedTalkCD = 0;
  btnChatShowTime = 10;
  /** Somebody is on his way to the car: it waits. */
  bInCustomerMove = false;
  /** The place at whose kerb the car is just now. */
  private passes = '';
  /** Seconds since it stood at red. */
  private sinceRed = Number.POSITIVE_INFINITY;
  /** Of this shift. */
  income = 0;
  finishOrderNum = 0;
  private readonly cardX: number;
  private spokenFor = 0;
  /** To whose goal the arrows lead. */
  private led: DiDiOrder | undefined;
  /** Where they lead, and the x of the street that they take there. Both stay until he has really left that way. */
  private ledTo: Node | undefined;
  up: number | undefined;
  /** The car has left the rental. */
  private bAway = false;
  /** Whom the car is too fast for: it goes by, and comes back for him. */
  private missed: DiDiOrder | null = null;
  /** The card says that he can ride with the others. */
  private bShares = false;
  /** Nobody has called in this shift yet. */
  private bFirst = true;
  /** From where to where the order would have gone that he has just not wanted. */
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
    return this.bTest || game.mgrDiDi.getTotalOrderNum() < LEARNS;
  }
  getNotFinishOrders(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState !== FINISH);
  }
  getReceivedOrders(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState === RECEIVED || orderState === SERVICED);
  }
  /** Somebody waits for the car, or sits in it and has not been brought anywhere yet. */
  get bDrives(): boolean {
    return this.isHaveCustomerNotReceived() || this.riding.length > 0;
  }
  /** Those who sit in the car, and have not been brought anywhere yet. */
  private get riding(): DiDiOrder[] {
    return this.orders.filter(({ orderState }) => orderState === RECEIVED);
  }
  /** What the save knows of those in the car. Whoever has paid still has something to say. */
  get aboard(): typeof mgrDiDi.freshShift.aboard {
    return this.getReceivedOrders().map(({ customerId, startNode, endNode, bUrgent, urgentRestTime, orderState }) => ({
      ...{ customerId, bUrgent, urgentRestTime, bPaid: orderState === SERVICED },
      ...{ from: startNode.name, to: endNode.name },
    }));
  }
  /** They have waited in the car while the page was closed. */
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
  /** Where somebody gets in or out, and the rental while it is next. */
  get stops(): Node[] {
    const { goal } = this;
    if (goal?.which === 'Home') return [goal.node];
    return this.orders.flatMap(({ orderState, startNode, endNode }) =>
      orderState === NOT_RECEIVED ? [startNode] : orderState === RECEIVED ? [endNode] : [],
    );
  }
  /** How they want to be driven; nothing while nobody rides. */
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
  /** In which order they get out: first whoever is in a hurry, also when he is late, or else the nearest; nobody takes his turn from him. */
  private get turns(): DiDiOrder[] {
    const far = ({ endNode }: DiDiOrder) => pDistance(endNode, this.panel.car.body);
    const hurries = ({ bUrgent }: DiDiOrder) => Number(bUrgent);
    const led = (order: DiDiOrder) => Number(order === this.led);
    return this.riding.sort((a, b) => hurries(b) - hurries(a) || led(b) - led(a) || far(a) - far(b));
  }
  private get next(): DiDiOrder | undefined {
    return this.turns[0];
  }
  /** On whose way somebody stands: he gets in before that one gets out. */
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
  /** Whether the car can still stand at his kerb as it comes by, or turns round for him anyway. */
  private canStopFor({ startNode }: DiDiOrder): boolean {
    const { pose } = this;
    const { way } = this.panel.foot;
    if (!leadsBack(wayTo(pose, startNode), pose)) return way < driveTo(pose, startNode) + BAY / 2;
    return !isAt(startNode, pose) || way < BAY / 2 - Math.abs(startNode.x - pose.x);
  }
  /** Where the arrows on the road lead: to where the passenger wants to go, or first to whoever waits on the way; else to whoever waits, or home. */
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
  /** He has come home only where he stands at the rental. */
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

  /** Each frame in which the shift goes on. */
  update(dt: number): void {
    this.updateAway();
    this.led = this.next;
    this.noteWay();
    if (this.bShowOrder) this.nameKey();
    // What the card says of the way holds while he reads it, but nobody is on a way that has gone by.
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
  /** Seconds that whoever minds the road needs for so many units, with a fifth to spare: a hurried passenger gives no more. Red lights do not count. */
  private secondsFor(units: number): number {
    return Math.ceil(SETS_OFF + cfg.get_didi_base_config_db(1)!.urgentTimePerKilometer * this.panel.car.convertPixelsToKilometers(units));
  }
  private trialTrip(): Pick<DiDiOrder, 'startNode' | 'endNode'> {
    const { structure } = this.streets;
    return { startNode: structure.getChildByName(TRIAL.from)!, endNode: structure.getChildByName(TRIAL.to)! };
  }
  drawTrip(): ReturnType<typeof drawTrip> {
    const used = new Set([...this.getStartAndEndNodeNames(), ...this.refused]);
    // No two shifts begin alike.
    if (this.bFirst) for (const name of game.mgrDiDi.firstCalls) used.add(name);
    // The first one who pays goes another way than the one of the trial.
    if (game.mgrDiDi.getTotalOrderNum() === 0) for (const name of [TRIAL.from, TRIAL.to]) used.add(name);
    const { turns } = this;
    const { car, foot } = this.panel;
    const called = { car: this.pose, speed: car.curSpeed, way: foot.way, stops: turns.map(({ endNode }) => endNode) };
    return drawTrip(this.streets.structure, { ...called, bShares: !turns.some(this.isHurried) }, game.mgrDiDi.getDriverLevel(), used);
  }
  private getOrderGenerateCD(): number {
    return random(...EVERY);
  }
  /** Draws a customer, but none who is in the car or has just left it. Content customers call again. */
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
  /** Whoever plays with keys reads which one takes the order. */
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
  /** How far away somebody waits as he calls, for a car that has brought the others where they want to go; or that he can ride with them. */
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
    this.passedTime = -RESTS;
  }
  /** The evening: an order that nobody has taken yet could not be driven in time any more. */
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

  // ——— at the kerb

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
  /** The car goes by. */
  onMsgPassPoint(name: string): void {
    this.passes = name;
    this.orders.find(({ startNode, orderState }) => orderState === NOT_RECEIVED && startNode.name === name)?.didiCustomer?.talk();
  }
  /** The car stands at a place. */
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
  /** What he has been promised is the time of a ride alone: whoever hurries gets as much more as others take him out of his way. */
  private seat(order: DiDiOrder): void {
    const before = this.waysLeft;
    order.orderState = RECEIVED;
    if (before.size === 0) return;
    before.set(order, this.secondsFor(rideOf(order)));
    for (const [one, seconds] of this.waysLeft) if (this.isHurried(one)) one.urgentRestTime += Math.max(0, seconds - before.get(one)!);
  }
  /** Seconds until each of those in the car is where he wants to go, with the stops of whoever gets out before him. */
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
  /** Seconds that it takes a passenger to fetch somebody on his way, besides the stop. */
  private detourFor({ startNode }: DiDiOrder, passenger: DiDiOrder): number {
    const { turns, pose } = this;
    const { endNode } = passenger;
    const car = turns.slice(0, turns.indexOf(passenger)).reduce((from, order) => arrivesAt(from, order.endNode), pose);
    const more = driveTo(car, startNode) + driveTo(arrivesAt(car, startNode), endNode) - driveTo(car, endNode);
    return Math.max(0, this.secondsFor(more) - SETS_OFF);
  }
  /** Whoever hurries does not pay for a stop that others ask for. */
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
    // Before his very first passenger judges him.
    if (game.mgrDiDi.getTotalOrderNum() === 1) game.mgrTip.showMsgTip('点“聊聊”，听客人说说话，他就不给差评');
  }

  // ——— pay

  /** What being in time, or late, makes of the fare. */
  private hurryOf({ bUrgent, urgentRestTime }: DiDiOrder): number {
    const { urgentSuccessRatio, urgentFailRatio } = cfg.get_didi_base_config_db(1)!;
    return !bUrgent ? 1 : urgentRestTime > 0 ? 1 + urgentSuccessRatio : 1 - urgentFailRatio;
  }
  checkOutOneOrder(order: DiDiOrder): number {
    const { panel } = this;
    const fare = this.kilometers(order) * panel.pricePerKilometer * this.hurryOf(order);
    // The money is there at once: coins only show it.
    const paid = game.mgrDiDi.payFare(fare);
    this.income += paid;
    this.finishOrderNum++;
    panel.keepShift();
    const { x, y } = panel.car.body.toWorld();
    game.mgrTip.showGoldBoomTo({ x, y: y - 100 }, panel.nodeGold.toWorld(), 10);
    return paid;
  }

  // ——— three seats

  refreshSeats(dt: number): void {
    const aboard = this.getReceivedOrders();
    const { bAtRed } = this.panel;
    if (bAtRed && this.sinceRed > SAME_LIGHT) this.giveTime(AT_LIGHT);
    this.sinceRed = bAtRed ? 0 : this.sinceRed + dt;
    const { aside, ahead } = this.panel.car.node.getComponent(CarBody)!.pull;
    for (const i of SEATS) {
      this.refreshSeat(i, aboard[i - 1], dt);
      // Heads lean in bends, and nod when somebody brakes.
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
    // At red he sees for himself why nobody drives, and where he wants to go he is there before the car stands.
    if (order && bRides && order.bUrgent && !panel.bAtRed && this.passes !== order.endNode.name) this.runLate(order, dt);
    if (order && bServed) {
      order.chatRestTime = Math.max(0, order.chatRestTime - dt);
      if (order.chatRestTime === 0) this.finish(order);
    }
    panel[`nodeSeat${i}`].active = order !== undefined;
    panel[`buttonChat${i}`].node.active = bServed && order!.chatRestTime > 0;
    panel[`progressBar${i}`].node.active = bServed;
    // He has paid and gets out: only his words are still to be had.
    panel[`nodeBrought${i}`].active = bServed;
    panel[`nodeSeat${i}`].opacity = bServed ? GOES : 255;
    panel[`nodeUrgentTime${i}`].active = bRides && order!.bUrgent;
    panel[`nodeArrive${i}`].active = bRides && this.isNear(order!);
    if (this.seated[i] !== order) this.sitDown(i, order);
    if (!order) return;
    panel[`nodeHurry${i}`].active = order.urgentRestTime < PRESSES;
    panel[`progressBar${i}`].progress = order.chatRestTime / this.btnChatShowTime;
    panel[`labelUrgentTime${i}`].string = order.urgentRestTime === 0 ? '已超时' : `${Math.ceil(order.urgentRestTime)}s`;
  }
  private runLate(order: DiDiOrder, dt: number): void {
    const before = order.urgentRestTime;
    const left = (order.urgentRestTime = Math.max(0, before - dt));
    if (before > 0 && left === 0) this.say(order, randomOne(cries.late)!);
    else if (before >= PRESSES && left < PRESSES) this.say(order, randomOne(cries.soon)!);
  }
  private readonly seated: Record<number, DiDiOrder | undefined> = {};
  /** Somebody else, or nobody: what was said there has been said. */
  private sitDown(i: (typeof SEATS)[number], order: DiDiOrder | undefined): void {
    this.seated[i] = order;
    this.panel[`nodeDialog${i}`].active = false;
    const { customerHeader } = (order && cfg.get_didi_customer_db(order.customerId)) ?? {};
    if (customerHeader) show(this.panel[`spriteHeader${i}`], customerHeader);
  }
  private isNear({ endNode }: DiDiOrder): boolean {
    return this.kilometers({ startNode: this.panel.car.body, endNode }) < NEAR;
  }
  /** The passenger has gone without a talk: now he taps stars into his phone. */
  private finish(order: DiDiOrder): void {
    order.orderState = FINISH;
    this.panel.keepShift();
    game.mgrTask.commitData('MSG_CARRY_PEOPLE', order.customerId);
    game.mgrTask.commitData('MSG_CARRY_A_PEOPLE', 1);
    this.finishOrderRandomPraise(order);
    game.mgrDiDi.carry(order.customerId);
  }
  /** Whoever still sits there as the car is handed back gets out. */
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

  // ——— what is said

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
    if (this.spokenFor >= HEARD) for (const i of SEATS) this.panel[`nodeDialog${i}`].active = false;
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
  /** Whoever hurries wants it so; all others remember it. */
  shake(jolt: Jolt): void {
    const shaken = this.riding.filter(({ bUrgent }) => !bUrgent);
    for (const order of shaken) order.jolts.push(jolt);
    const loudest = randomOne(shaken);
    if (loudest) this.say(loudest, randomOne(cries[jolt])!);
  }

  // ——— the test run

  /** It counts from here on, also when the page closes before he has handed the car back. Whoever is late is told what that costs at work. */
  private checkTestFinish({ urgentRestTime }: DiDiOrder): void {
    game.mgrDiDi.finishTest();
    const loss = Math.round(100 * cfg.get_didi_base_config_db(1)!.urgentFailRatio);
    game.mgrTip.showMsgTip(urgentRestTime > 0 ? '准时送到!' : `送到了，就是晚了点！试车不扣，上了班扣${loss}%。`);
  }
  /** The one passenger has been brought where he wanted to go. */
  isFinishTest(): boolean {
    return this.bTest && this.orders.some(({ orderState }) => orderState === FINISH);
  }
}
