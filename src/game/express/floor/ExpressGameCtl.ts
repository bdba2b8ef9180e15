/*
 * Runs a shift frame by frame. `start` builds the queues, picks the player's figure, starts the
 * fixtures and brings in the staff; `tryUpdate` then advances the people, the fixtures and the
 * clocks for customers, parcel owners, special events and lost things. `_npcs` is the shared
 * register: newcomers are entered in it, `removeNpc` takes them out, and the choice of newcomers,
 * free spots and touch targets reads it. `touchGame` passes a tap down a fixed order of targets.
 * Upgrades and hirings arrive as messages, for which `start` registers.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { ambientAt } from '@/world/light/ambientAt';
import { isSistersLife } from '@/world/role/whoseLife';
import { keepPlace } from '@/world/stage/keepPlace';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { RoundTableProbability, random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { EXPRESS_STAFF_SUPER_ID, ExpressNpcKind, ExpressNpcType } from '../kinds';
import { ExpressNpc1 } from '../people/ExpressNpc1';
import { ExpressNpc2 } from '../people/ExpressNpc2';
import { ExpressNpc4 } from '../people/ExpressNpc4';
import { ExpressNpc5 } from '../people/ExpressNpc5';
import { ExpressNpc6 } from '../people/ExpressNpc6';
import { ExpressNpc7 } from '../people/ExpressNpc7';
import { ExpressNpc99 } from '../people/ExpressNpc99';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import { ExpressNpcStaff } from '../people/ExpressNpcStaff';
import { ExpressNpcThief } from '../people/ExpressNpcThief';
import type { vExpressDropItem } from '../views/vExpressDropItem';
import { ExpressCockroach } from './ExpressCockroach';
import type { ExpressGratuity } from './ExpressGratuity';
import type { ExpressMachine } from './ExpressMachine';
import { ExpressQueueSystem } from './ExpressQueueSystem';
import type { ExpressRecycle } from './ExpressRecycle';
import type { ExpressRoleCtl } from './ExpressRoleCtl';
import type { ExpressShelves } from './ExpressShelves';
import type { ExpressSpeech } from './ExpressSpeech';
import { ExpressTill } from './ExpressTill';
import { type ExpressPoolNodeType, PartPool } from './parts';

const ExpressSpecialType = { thief: 1, cockroach: 2 } as const;

/** The class of each kind of person at the station. */
const people: Record<ExpressNpcType, new () => ExpressNpcBase> = {
  [ExpressNpcType.take]: ExpressNpc1,
  [ExpressNpcType.takeAndCode]: ExpressNpc2,
  [ExpressNpcType.takeWrong]: ExpressNpc2,
  [ExpressNpcType.beTakedWrong]: ExpressNpc4,
  [ExpressNpcType.takeAndDamage]: ExpressNpc5,
  [ExpressNpcType.forgetTaked]: ExpressNpc6,
  [ExpressNpcType.send]: ExpressNpc7,
  [ExpressNpcType.recycle]: ExpressNpc99,
  [ExpressNpcType.staff]: ExpressNpcStaff,
  [ExpressNpcType.thief]: ExpressNpcThief,
};

/** Strength of the lamps in the room, compared with daylight. */
const LAMP_STRENGTH = 1;
const PLACES = 10;
const PLACE_WIDTH = 60;
/** Seconds until the first customer comes in. */
const FIRST_CUSTOMER_DELAY = 1.5;
/** A person comes again only after this many other customers, if there are enough people. */
const RECENT_CUSTOMERS = 8;
/** Item id of the certificate that the player throws at cockroaches. */
const CERTIFICATE = 5007;
/** Seconds until the owner of a parcel comes, after a stranger has taken it home. */
const OWNER_DELAY = 15;
/** Seconds until a customer loses something. */
const SECONDS_UNTIL_LOSS = 80;
/** Seconds after which a lost thing disappears. */
const LOST_THING_LIFETIME = 30;
const [REWARD_MIN, REWARD_MAX] = [5, 10];

/** Runs the floor of the station for one shift: customers, events, touches and earnings. */
export class ExpressGameCtl extends ExpressTill {
  // Set in `stationFloor`
  role2!: ExpressRoleCtl;
  shelves!: ExpressShelves;
  machine!: ExpressMachine;
  recycle!: ExpressRecycle;
  gratuity!: ExpressGratuity;
  speech!: ExpressSpeech;
  nodeRoom!: Node;
  nodeRandomMoveArea!: Node;
  nodeRandomScareArea!: Node;
  nodeQueueLocRoot!: Node;
  nodeQueue2LocRoot!: Node;
  nodeSend!: Node;

  /**
   * By queue id, 1 and 2. Empty until `start`, so the queue methods below throw before that, and
   * for another id.
   */
  queueSystem: Record<number, ExpressQueueSystem> = {};

  /**
   * By person id, so nobody is entered twice. Holds staff and customers, while the thief and the
   * cockroach have fields of their own.
   */
  private readonly _npcs = new Map<number, ExpressNpcBase>();
  private readonly _pools = new PartPool();
  /**
   * Ids of the latest customers, newest first, at most 8.
   */
  private lately: number[] = [];
  private _generateNpcTime = 0;
  private _nextGenerateNpcSpacing = FIRST_CUSTOMER_DELAY;
  private _generateSpecialTime = 0;
  private _nextGenerateSpecialSpacing = 0;
  /**
   * While this or the cockroach is set, no further event is timed.
   */
  private _specialThief: ExpressNpcThief | null = null;
  private _specialCockroach: ExpressCockroach | null = null;
  private _specialDropItem: vExpressDropItem | null = null;
  /**
   * Counts two things in turn: the seconds until somebody loses something, and then how long the
   * lost thing has been lying there.
   */
  private dropTime = 0;
  /** Places whose parcel a stranger has taken home, and the seconds until its owner comes. */
  private owners: { grid: number; left: number }[] = [];

  override start(): void {
    Reflect.set(globalThis, 'ExpressGameCtl', this);
    // What stands lower on the screen is nearer and drawn over the rest: y = -200 gives 200. An
    // order other than 0 was set on purpose and stays.
    for (const child of this.nodeRoot.children) if (child.zIndex === 0) child.zIndex = Math.round(-child.y);
    this.queueSystem = { 1: this.queueFrom(this.nodeQueueLocRoot), 2: this.queueFrom(this.nodeQueue2LocRoot) };
    const second = isSistersLife();
    this.role.node.active = !second;
    this.role2.node.active = second;
    // Switched before `tryStart`, because from here on the class reaches the working figure
    // through `role` alone, for example in `throwTo`.
    if (second) this.role = this.role2;
    this.role.tryStart();
    for (const part of [this.shelves, this.recycle, this.machine, this.gratuity]) part.tryStart(this);
    this._nextGenerateSpecialSpacing = this.nextSpecial();
    // Staff hired earlier are here from the beginning; those hired during the shift come in
    // through the messages below.
    for (const { id } of game.mgrExpress.getAllStaffInfos()) this.createNpcByIdAndType(id, ExpressNpcType.staff);
    const enter = (staffId: number) => void this.createNpcByIdAndType(staffId, ExpressNpcType.staff);
    MsgHandler.registerListeners(this, {
      MSG_EXPERSS_LV_UP: this.onLevelUp,
      MSG_EXPERSS_MACHINE_UP: () => this.machine.refreshUnlock(true),
      MSG_EXPERSS_SHELVES_UP: this.onShelvesUp,
      MSG_EXPERSS_REFRESH_GOLD: () => this.panel.refreshGold(),
      MSG_EXPRESS_STAFF_HIRE: ({ staffId }) => enter(staffId),
      MSG_EXPRESS_STAFF_FIRE: ({ staffId }) => this.getNpc(staffId)?.doFire(),
      MSG_EXPRESS_SUPER_STAFF_HIRE: () => enter(EXPRESS_STAFF_SUPER_ID),
    });
  }
  override onDestroy(): void {
    // Another floor may have taken over the global name by now, and its entry has to stay.
    if (Reflect.get(globalThis, 'ExpressGameCtl') === this) Reflect.deleteProperty(globalThis, 'ExpressGameCtl');
    this._pools.close();
  }
  private queueFrom(root: Node): ExpressQueueSystem {
    // The first child marks the first place, and the others follow to the right. With x = 100 they
    // are at 100, 160 and so on up to 640.
    const { x, y } = root.children[0]!;
    return new ExpressQueueSystem(Array.from({ length: PLACES }, (_, i) => ({ x: x + PLACE_WIDTH * i, y })));
  }

  // ——— each frame in which no dialog is open

  tryUpdate(dt: number): void {
    // Keeps the step between 0 and `LONGEST_FRAME`, so that the clocks don't leap after a long
    // frame.
    const time = Math.max(0, Math.min(LONGEST_FRAME, dt));
    this.role.tryUpdate(time);
    // Goes through a copy, because people may be entered or removed while the loop runs.
    for (const npc of [...this._npcs.values()]) npc.tryUpate(time);
    this._specialCockroach?.tryUpate(time);
    this._specialThief?.tryUpate(time);
    for (const part of [this.shelves, this.recycle, this.machine, this.gratuity]) part.tryUpdate(time);
    this.updateCustomers(time);
    this.updateOwners(time);
    this.updateSpecial(time);
    this.updateDropItem(time);
  }

  // ——— customers

  getCustomerFlowLv(): number {
    const { crazyAddFlow, highFlowAddNum } = game.mgrExpress.config;
    // The two extras don't add up: `isCrazyIng` wins. With `crazyAddFlow` 3, `highFlowAddNum` 2,
    // shelves that add 1 and no machine, both at once give 1 + 3 + 1 + 0 = 5.
    const more = this.panel.isCrazyIng() ? crazyAddFlow : this.isHighFlow() ? highFlowAddNum : 0;
    return 1 + more + game.mgrExpress.getShelvesDbData().addFlow + (game.mgrExpress.getMachineData()?.addFlow ?? 0);
  }
  isHighFlow(): boolean {
    const { highFlowDays, highFlowHours } = game.mgrExpress.config;
    const now = new Date(game.mgrGameTimer.getCurTime() * 1000);
    const hour = now.getHours();
    // Months are listed from 1, whereas `getMonth` counts from 0. A range of hours leaves out its
    // end: [17, 19] lasts from 17:00 until just before 19:00.
    return (
      highFlowDays.some(([month, day]) => month === now.getMonth() + 1 && day === now.getDate()) ||
      highFlowHours.some(([from, to]) => from <= hour && hour < to)
    );
  }
  private updateCustomers(dt: number): void {
    this._generateNpcTime += dt;
    if (this._generateNpcTime < this._nextGenerateNpcSpacing) return;
    // Reset even when the room is full, so no crowd builds up for the moment when there is space
    // again.
    this._generateNpcTime = 0;
    const { customerSpace, customerSpaceRatio, customerMaxCount } = game.mgrExpress.config;
    // A flow of 1 leaves `customerSpace` as it is. With a space of 10, a ratio of 0.5 and a flow
    // of 3 it becomes 10 / (1 + 0.5 × 2) = 5, and the draw below makes that 3.5 to 6.5 seconds.
    const space = customerSpace / (1 + customerSpaceRatio * (this.getCustomerFlowLv() - 1));
    this._nextGenerateNpcSpacing = space * randomFloat(0.7, 1.3);
    if (this.customers().length < customerMaxCount) this.createNpcByArr(this.candidates());
  }
  customers(): ExpressNpcBase[] {
    // Whoever isn't staff counts, the recycler and the parcel owners too, and so takes up room
    // under `customerMaxCount`.
    return [...this._npcs.values()].filter(({ typeId }) => typeId !== ExpressNpcType.staff);
  }
  /** Returns who may come next: people of the streets that the station serves who aren't inside already, if possible none of the latest customers. */
  private candidates(): number[] {
    const streets = game.mgrExpress.getAreaSignedArr();
    const away = Object.values(cfg.get_express_npc_db_map()).filter(
      ({ id, type, areaId }) => type === ExpressNpcKind.simple && streets.includes(areaId) && !this._npcs.has(id),
    );
    const ids = away.map(({ id }) => id);
    const fresh = ids.filter((id) => !this.lately.includes(id));
    // If five people are away and all five came lately, all five stay eligible. Otherwise a
    // station with few streets would run out of customers.
    return fresh.length > 0 ? fresh : ids;
  }
  createNpcByArr(npcIds: readonly number[]): boolean {
    const [empty, full] = this.shelves.getGridGoodsCount();
    const npcId = randomOne(npcIds);
    // Without a parcel on the shelves nobody comes in, not even to send one.
    if (full === 0 || npcId === undefined) return false;
    const { take, takeAndCode, takeWrong, takeAndDamage, forgetTaked, send } = ExpressNpcType;
    // `forgetTaked` needs an empty place as well; the other types are possible as soon as there is
    // a parcel.
    const types = [take, takeAndCode, takeWrong, takeAndDamage, ...(empty > 0 ? [forgetTaked] : []), send];
    const machineId = game.mgrExpress.getMachineId();
    // A type has a weight for each machine, indexed by the machine's id. A missing one counts as
    // 0.
    const weighted = types.map((type) => ({ type, weight: cfg.get_express_customer_type_db(type)!.weight[machineId] ?? 0 }));
    const type = RoundTableProbability(weighted, 'weight')?.type;
    if (type === undefined) return false;
    this.createNpcByIdAndType(npcId, type);
    // Written here alone, so staff, owners and the recycler don't push customers out of the list.
    this.lately = [npcId, ...this.lately].slice(0, RECENT_CUSTOMERS);
    return true;
  }
  createNpcByIdAndType(npcId: number, typeId: ExpressNpcType, bNotInit = false): ExpressNpcBase {
    const npc = new people[typeId]();
    // Entered before `init`, so the person can already be looked up while it runs. An entry with
    // the same id is replaced, so a caller has to pick somebody who isn't inside or destroy the
    // old one first.
    this._npcs.set(npcId, npc);
    npc.init({ npcId, typeId, gameCtl: this, parent: this.getNodeRoot(), bNotInit });
    return npc;
  }

  /** Called when a stranger takes the parcel of this place home: its owner will come and ask for it. */
  expectOwner(grid: number): void {
    this.owners.push({ grid, left: OWNER_DELAY });
    this.shelves.keepForOwner(grid);
  }
  private updateOwners(dt: number): void {
    // The countdowns run side by side, but at most one owner comes in per frame.
    for (const owner of this.owners) owner.left -= dt;
    const due = this.owners.find(({ left }) => left <= 0);
    const npcId = due && randomOne(this.candidates());
    // With nobody free to be the owner, the entry stays due and the next frame tries again.
    if (!due || npcId === undefined) return;
    this.owners = this.owners.filter((owner) => owner !== due);
    // `bNotInit` is true here, and the errand comes from `askFor`. The owner comes in even when
    // `customerMaxCount` is reached.
    (this.createNpcByIdAndType(npcId, ExpressNpcType.beTakedWrong, true) as ExpressNpc4).askFor(due.grid);
  }
  /** Turns a customer whose question was answered into one who fetches parcels from these places. */
  becomePickup(npc: ExpressNpcBase, grids: readonly number[]): void {
    const { npcId, position } = npc;
    // The old person goes first, since the new one takes over the same id. `position` was read
    // before that.
    npc.destroy();
    const customer = this.createNpcByIdAndType(npcId, ExpressNpcType.take, true) as ExpressNpc1;
    customer.position = position;
    customer.initByNpc4(grids);
    // Does what a tap on the ring does, so the player needn't tap this customer again.
    customer.clickNpcCircle();
  }

  isCanGenerateRecycleNpc(): boolean {
    return !this.customers().some(({ typeId }) => typeId === ExpressNpcType.recycle);
  }
  createNpcRecycle(): void {
    // Ask `isCanGenerateRecycleNpc` first: a second recycler with the same id would replace the
    // first in `_npcs`. If the table has no recycler, nobody comes.
    const buyer = Object.values(cfg.get_express_npc_db_map()).find(({ type }) => type === ExpressNpcKind.recycler);
    if (buyer) this.createNpcByIdAndType(buyer.id, ExpressNpcType.recycle);
  }

  getNpc(npcId: number): ExpressNpcBase | undefined {
    return this._npcs.get(npcId);
  }
  getNpcs(): ReadonlyMap<number, ExpressNpcBase> {
    // This is the live register, not a copy, so it changes when people come and go.
    return this._npcs;
  }
  /** Whether no customer is in a dialog or asks for parcels. */
  isQuiet(): boolean {
    return this.customers().every(({ dialog, bubble1 }) => !dialog && !bubble1);
  }
  removeNpc(npc: ExpressNpcBase): void {
    // After `becomePickup` the id belongs to a new person, whom a late call for the old one must
    // not remove.
    if (this._npcs.get(npc.npcId) === npc) this._npcs.delete(npc.npcId);
  }

  // ——— light, places and queues

  /** Tints the room by the daylight outside. The lamps weaken the effect. */
  refreshLight(): void {
    const town = game.mgrGame.lightSyParam[game.mgrGame.mapId];
    // On a map without light parameters the room keeps its colour.
    if (!town) return;
    // Averages the daylight with full white: at strength 1, a channel of 55 becomes (55 + 255) / 2
    // = 155. Even 0 becomes 128, so the room stays readable at night.
    const [red, green, blue] = ambientAt(town, game.mgrGameTimer.getHour()).map((value) =>
      Math.round((value + 255 * LAMP_STRENGTH) / (1 + LAMP_STRENGTH)),
    );
    // Packs the channels as 0xRRGGBB: three times 155 gives 0x9b9b9b.
    this.nodeRoom.color = (red! << 16) | (green! << 8) | blue!;
  }

  getNodeRoot(): Node {
    return this.nodeRoot;
  }
  getRandomMoveArea(): Node {
    return this.nodeRandomMoveArea;
  }
  /** Returns where all other people stand or go to. */
  standing(npc: ExpressNpcBase): Point[] {
    // People who are leaving don't count, because their spot becomes free. Somebody on the way
    // counts at the goal, so that two people don't choose the same one.
    const others = [...this._npcs.values()].filter((one) => one !== npc && !one.bLeaveing);
    return [this.role.node.position, ...others.map((one) => one.getAIData<Point>('target') ?? one.position)];
  }
  getGridTakePos(grid: number): Point {
    return this.shelves.placeInFront(grid);
  }
  enterQueue(queueId: number, npcId: number): boolean {
    return this.queueSystem[queueId]!.enter(npcId);
  }
  exitQueue(queueId: number, npcId: number): void {
    this.queueSystem[queueId]!.exit(npcId);
  }
  getQueueLocPoint(queueId: number, npcId: number, out: Point): boolean {
    return this.queueSystem[queueId]!.getLocPoint(npcId, out);
  }
  getQueueQueuePoint(queueId: number, npcId: number, out: Point): boolean {
    return this.queueSystem[queueId]!.getQueuePoint(npcId, out);
  }
  getPoolNode(kind: ExpressPoolNodeType): Node {
    // Whoever takes a node gives it back through `putPoolNode` under the same kind. The pools
    // close with the floor.
    return this._pools.get(kind);
  }
  putPoolNode(kind: ExpressPoolNodeType, node: Node): void {
    this._pools.put(kind, node);
  }
  generateTitleNode(): Node {
    return this.getPoolNode('title');
  }
  setTitle(title: Node, text: string): void {
    // The title needs a label somewhere inside it, or this throws.
    title.getComponentInChildren(Label)!.string = text;
  }

  // ——— special events

  private nextSpecial(): number {
    return randomFloat(...game.mgrExpress.config.specialSpace);
  }
  private updateSpecial(dt: number): void {
    // The clock stands still while an intruder is there, so the interval is counted from the end
    // of one event to the start of the next.
    if (this._specialThief || this._specialCockroach) return;
    this._generateSpecialTime += dt;
    if (this._generateSpecialTime >= this._nextGenerateSpecialSpacing) this.doGenerateSpecial();
  }
  doGenerateSpecial(): void {
    // Reset before the draw, so if no thief is available, a whole interval passes until the next
    // try.
    this._generateSpecialTime = 0;
    this._nextGenerateSpecialSpacing = this.nextSpecial();
    // `RoundTableProbability` takes the name of the weight field, so the pairs are turned into
    // objects.
    const kinds = game.mgrExpress.config.specialWeights.map(([kind, weight]) => ({ kind, weight }));
    const kind = RoundTableProbability(kinds, 'weight')?.kind;
    if (kind === ExpressSpecialType.thief) this.generateThief();
    else if (kind === ExpressSpecialType.cockroach) this.generateCockroach();
  }
  generateThief(): void {
    const thieves = Object.values(cfg.get_express_npc_db_map()).filter(({ id, type }) => type === ExpressNpcKind.thief && !this._npcs.has(id));
    const npcId = randomOne(thieves)?.id;
    if (npcId === undefined) return;
    // Not entered in `_npcs`, so `tryUpdate` and `touchGame` deal with the thief separately, and
    // he takes no customer's place.
    this._specialThief = new ExpressNpcThief();
    this._specialThief.init({ npcId, typeId: ExpressNpcType.thief, gameCtl: this, parent: this.getNodeRoot(), bNotInit: false });
  }
  clearSpecialThief(): void {
    // Lets the clock for special events run again.
    this._specialThief = null;
  }
  generateCockroach(): void {
    this._specialCockroach = new ExpressCockroach();
    this._specialCockroach.init({ gameCtl: this, parent: this.getNodeRoot() });
    MsgHandler.sendMsg('MSG_EXPRESS_COCKROACH_SHOW');
  }
  isCockroachRuning(): boolean {
    return this._specialCockroach !== null;
  }
  specialExp(): void {
    const { cockroachExp } = game.mgrExpress.config;
    // Needs the cockroach for its place on the screen, so it has to run before
    // `doCockroachDestroy`.
    if (this._specialCockroach) this.panel.playAddExp(cockroachExp, this._specialCockroach.toWorld());
  }
  /** Throws the player's certificate at the cockroach, which dies of it. */
  clickSpecialCockroach(): void {
    const roach = this._specialCockroach;
    // `doClick` is true for the first tap alone, so one certificate flies per cockroach.
    if (!roach?.doClick()) return;
    const paper = this.nodeRoot.addChild(picture(cfg.get_item_template_db(CERTIFICATE)!.icon, { width: 60, height: 60 }), 10_000);
    paper.position = this.role.node.position;
    paper.scale = 0.1;
    // The paper arrives after 0.5 seconds and the cockroach dies. It is destroyed at 1.8 seconds,
    // and `isCockroachRuning` stays true until then. At 2.0 the paper has faded and is removed.
    tween(paper)
      .parallel(
        tween(paper).to(0.2, { scale: 1 }),
        tween(paper).jump(0.5, { x: roach.x, y: roach.y + 20 }, 100),
        tween(paper).to(0.5, { angle: -720 }),
      )
      .call(() => roach.playDead())
      .delay(1.3)
      .call(() => this.doCockroachDestroy())
      .to(0.2, { opacity: 0 })
      .removeSelf()
      .start();
  }
  doCockroachDestroy(): void {
    this._specialCockroach?.destroy();
    this._specialCockroach = null;
    // Sent after the field is cleared, so a listener that asks `isCockroachRuning` gets false.
    MsgHandler.sendMsg('MSG_EXPRESS_COCKROACH_DESTROY');
  }

  // ——— lost things

  private updateDropItem(dt: number): void {
    this.dropTime += dt;
    if (this._specialDropItem) {
      if (this.dropTime >= LOST_THING_LIFETIME) this.clearDropItem();
    } else if (this.dropTime >= SECONDS_UNTIL_LOSS) {
      // If nobody qualifies, `dropTime` isn't reset, and the search goes on in the next frame.
      const loser = randomOne(this.customers().filter(({ bLeaveing, y }) => !bLeaveing && y > -250));
      if (loser) this.dropItem(loser);
    }
  }
  private dropItem(loser: ExpressNpcBase): void {
    this.dropTime = 0;
    const context = { npcId: loser.npcId, icon: randomOne(game.mgrExpress.config.lostThings)! };
    this._specialDropItem = this.nodeRoot.addChild(game.mgrDirector.createView('vExpressDropItem', context) as vExpressDropItem);
    const item = this._specialDropItem;
    item.setPosition(loser.x, loser.y + 40);
    // Gets the loser's depth, so it is drawn among the people who stand there.
    item.zIndex = Math.round(-loser.y);
    tween(item as Node)
      .jump(0.4, { x: loser.x + 34, y: loser.y }, 40)
      .call(() => item.showTouchNode())
      .start();
  }
  private clearDropItem(): void {
    this._specialDropItem?.destroy();
    this._specialDropItem = null;
    // The 80 seconds until the next loss begin now.
    this.dropTime = 0;
  }
  private clickSpecialDropItem(item: vExpressDropItem): void {
    item.doClick();
    this.doFindDropItem(item.context.npcId);
  }
  doFindDropItem(npcId: number): void {
    game.mgrTip.alertPrompt('特殊事件', '拾金不昧，获得奖励', '确定', () => {
      // The player may confirm after the floor has been destroyed; then there is nothing left to
      // pay into.
      if (!this.isValid) return;
      this.addEarnings('succeed', random(REWARD_MIN, REWARD_MAX));
      const owner = this.getNpc(npcId);
      const item = this._specialDropItem as Node | null;
      // Emptied before the flight to the owner, so that `clearDropItem` can't destroy the thing on
      // its way.
      this._specialDropItem = null;
      this.dropTime = 0;
      this.showAddCoin(npcId, item?.toWorld());
      // If the owner has gone meanwhile, the reward above is still paid, and the thing disappears.
      if (!owner || !item) {
        item?.destroy();
        return;
      }
      keepPlace(item, owner);
      item.zIndex = 1000;
      tween(item).jump(0.5, { x: 0, y: 0 }, 50).removeSelf().start();
    });
  }

  // ——— touches

  /** Gives a touch to the first person or thing under the finger that reacts to touches. */
  touchGame(touch: Touch): void {
    if (!touch.isClick()) return;
    const { _specialThief: thief, _specialCockroach: roach, _specialDropItem: item } = this;
    // Intruders and lost things come before the people, and whichever claims the touch ends the
    // search.
    if (thief?.checkClick(touch)) return;
    if (roach?.checkClick(touch)) {
      this.clickSpecialCockroach();
      return;
    }
    if (item?.checkClick(touch)) {
      this.clickSpecialDropItem(item);
      return;
    }
    // People may stand before others and before the shelves. So the signs over their heads get the touch first, and their bodies last.
    const people = [...this._npcs.values()];
    if (people.some((npc) => npc.checkSigns(touch))) return;
    for (const part of [this.shelves, this.recycle, this.gratuity]) if (part.checkClick(touch)) return;
    // `some` stops at the first person who takes the touch, so one tap never reaches two.
    people.some((npc) => npc.checkBody(touch));
  }
  clickNpcCircle(npc: ExpressNpcBase): void {
    npc.clickNpcCircle();
  }
  clickNpcScare(npc: ExpressNpcBase): void {
    npc.cry();
  }
  clickNpcTitle(npc: ExpressNpcBase): void {
    npc.clickNpcCircle();
  }
  clickShelves(grid: number): void {
    // People are asked in the order in which they were entered, and the first who accepts the
    // parcel gets it. So if two want the same place, the one who came in earlier is served.
    const customer = [...this._npcs.values()].find((npc) => npc.clickShelves(grid));
    if (customer) this.role.throwTo(customer.x);
    else this.shelves.refuse(grid);
  }

  // ——— upgrades of the station

  /** Shows a cloud of stars around something new. */
  burst(at: Point): void {
    game.mgrTip.playParticleOnce('Quor_star_once_01', at.x, at.y);
  }
  private onShelvesUp(): void {
    this.shelves.refreshShelvesLv(true);
    // People on the floor are told after the shelves have changed, so they find the new state.
    for (const npc of this._npcs.values()) npc.doUpgradeShelves();
  }
  private onLevelUp(): void {
    this.panel.refreshLv();
    // Read once, so both dialogs and the unlocking speak of the same level even if it rises again
    // meanwhile.
    const lv = game.mgrExpress.getCurLv();
    // Last of three steps, each begun when the one before is closed: the level dialog, the talk,
    // then the recycling corner if this level's title unlocks it. The floor may be gone by then.
    const arrive = () => {
      if (this.isValid && cfg.get_express_title_db(lv)!.bUnlockRecycle) this.recycle.refreshUnlock(true);
    };
    const talk = () => void game.mgrDirector.openDialog('vExpressOptionDialog', { bBoss: true, lv, fOnDialogClose: arrive });
    game.mgrDirector.openDialog('vExpressLevelUpDialog', { lv, fOnDialogClose: talk });
  }
}
