import { cfg } from '@/cfg';
import type { ItemReason } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { floatUp } from '@/world/stage/floatUp';
import { at, wallIn } from '@/world/stage/place';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { guardShift } from '../GuardShift';
import { GUARD_JOB } from '../mgrSecurityGuard';
import type { PostTotals } from '../post/PostTotals';
import { SecurityPostDog } from '../post/SecurityPostDog';
import { SecurityPostDogShit } from '../post/SecurityPostDogShit';
import { GUARD, SecurityPostDoor } from '../post/SecurityPostDoor';
import type { SecurityPostNpc } from '../post/SecurityPostNpc';
import { SecurityPostNpcInside } from '../post/SecurityPostNpcInside';
import { SecurityPostNpcOut } from '../post/SecurityPostNpcOut';
import { type SpecialNpcType, special_npc_type } from '../post/special_npc_type';
import { FENCE, GATES, pointIn } from '../post/ways';
import type prefab from './vSecurityPostDialog.prefab';

/** Height of floating text over a person. */
const HEAD = 130;
/** Size of the sign over a person. */
const SIGN = { width: 84, height: 46 } as const;
const REMEMBERED = 6;
/** Half the width of a gateway. */
const GATEWAY = 58;
/** The area in which the guard can walk. */
const FLOOR = { left: -500, right: 500, top: 138, bottom: -196 } as const;
/** Places before the doors of the houses. */
const HOUSE_DOORS: readonly Point[] = [-425, -137, 191, 447].map((x) => ({ x, y: 150 }));

/** The gate of 永兴小区: the guard checks the cards of people who go in and out. */
export class vSecurityPostDialog extends guardShift<typeof prefab, { fOnOpened?: () => void }>() {
  limitSpecialNpcNum = 3;
  canGenerateLeadDog = false;
  readonly maxNpcOutNum = 5;
  readonly maxNpcInsideNum = 5;
  readonly generateNpcInterval = 5;
  private curSpecialNpcInfo: Partial<Record<SpecialNpcType, number>> = {};
  private npcPoolOut: string[] = [];
  private npcPoolInside: string[] = [];
  private readonly activedNpcOut = new Map<string, SecurityPostNpc>();
  private readonly activedNpcInside = new Map<string, SecurityPostNpc>();
  /** People who have just left, the latest first. */
  private gone: string[] = [];
  /** Seconds since the last person came. Endless at first, so that somebody comes at once. */
  private sinceLastCustomer = Number.POSITIVE_INFINITY;
  private dog: SecurityPostDog | null = null;
  private dogShit: SecurityPostDogShit | null = null;
  private leadDogRatio = 0.5;
  private readonly doors = new Map<number, SecurityPostDoor>();
  private doorInfo!: Readonly<Record<number, readonly [Node, Node]>>;
  override readonly keptBy = 'mgrSecurityGuard';
  private readonly money = { totalPriceUp: 0, totalPriceDown: 0, fined: 0 };
  protected readonly leaves = '确定要退出保安工作吗?';

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.context.fOnOpened?.();
    this.buildPlace();
    this.init();
    const { leadDogRatio, dogInterval } = cfg.get_security_post_base_config_db(1)!;
    this.leadDogRatio = leadDogRatio;
    Timer.callLoop(dogInterval, () => this.tryGenerateDog(), this);
    game.mgrDirector.openDialog('vSecurityPostTaskReceiveDialog');
  }

  /** Builds fence, gates and booth in the layer of the people, who walk before and behind them. */
  private buildPlace(): void {
    const { nodeRoot } = this;
    const stand = (name: string, x: number, y: number, above: number) =>
      at(nodeRoot, x, y, Math.round(-y))
        .addChild(picture(`game/guard/${name}`))
        .setPosition(0, above);
    stand('fence', 0, FENCE, 73);
    stand('booth', 24, -14, 82);
    stand('lamp', -470, -160, 59);
    stand('lamp', 470, -160, 59);
    stand('taxi', 10, -268, 49);
    stand('mini', 400, -236, 44);
    wallIn(nodeRoot, FLOOR);
    const wall = (x: number, y: number, width: number, height: number) =>
      Object.assign(at(nodeRoot, x, y).addComponent(BoxCollider), { solid: true, friction: 0, size: { width, height } });
    const ends = [FLOOR.left, ...GATES.flatMap((x) => [x - GATEWAY, x + GATEWAY]), FLOOR.right];
    for (let i = 0; i < ends.length; i += 2) wall((ends[i]! + ends[i + 1]!) / 2, FENCE, ends[i + 1]! - ends[i]!, 12);
    wall(24, -10, 104, 20);
    for (const [i, x] of GATES.entries()) this.buildGate(i + 1, x);
    this.doorInfo = { 1: [this.nodeOutDoor1, this.nodeInsideDoor1], 2: [this.nodeOutDoor2, this.nodeInsideDoor2] };
  }
  private buildGate(doorId: number, x: number): void {
    // In front of the fence, and behind people in the gateway.
    const gate = at(this.nodeRoot, x, FENCE, -FENCE - 1);
    const door = gate.addComponent(SecurityPostDoor);
    const leaf = (side: -1 | 1) => gate.addChild(picture('game/guard/leaf')).setPosition(side * 23, 29);
    Object.assign(door, { doorId, leftDoor: leaf(-1), rightDoor: leaf(1) });
    Object.assign(gate.addComponent(BoxCollider), { size: { width: 2 * GATEWAY, height: 110 } });
    this.doors.set(doorId, door);
  }

  private init(): void {
    this.limitSpecialNpcNum = cfg.get_security_post_base_config_db(1)!.limitSpecialNpcNum;
    const role = this.enter({ x: -60, y: -96 });
    role.name = GUARD;
    // The gates notice the guard by a collider that doesn't stop people.
    Object.assign(role.addComponent(BoxCollider), { size: { width: 40, height: 20 } });
    const ids = Object.keys(cfg.get_security_post_npc_db_map());
    this.npcPoolInside = randomGotArrayDatas(ids, Math.ceil(ids.length / 2));
    this.npcPoolOut = ids.filter((id) => !this.npcPoolInside.includes(id));
    this.populate();
  }

  protected get duration(): number {
    return cfg.get_security_guard_job_db(GUARD_JOB.post)!.duration;
  }
  protected work(dt: number): void {
    this.dog?.tryUpate(dt);
    this.dogShit?.tryUpate(dt);
    const special: Partial<Record<SpecialNpcType, number>> = {};
    for (const person of [...this.activedNpcOut.values(), ...this.activedNpcInside.values()]) {
      person.tryUpate(dt);
      if (person.specialType !== special_npc_type.normal) special[person.specialType] = (special[person.specialType] ?? 0) + 1;
    }
    this.curSpecialNpcInfo = special;
    this.generateNpc(dt);
  }

  // ——— people

  private generateNpc(dt: number): void {
    this.sinceLastCustomer += dt;
    if (this.sinceLastCustomer < this.generateNpcInterval) return;
    this.sinceLastCustomer = 0;
    const sides = ([true, false] as const).filter((bOut) => this.comers(bOut).length > 0);
    const bOut = randomOne(sides);
    if (bOut !== undefined) this.createNpc(bOut);
  }
  /** Returns the people who may come next: from the street for `bOut`, else from the houses. */
  private comers(bOut: boolean): string[] {
    const [pool, active, most] = bOut
      ? ([this.npcPoolOut, this.activedNpcOut, this.maxNpcOutNum] as const)
      : ([this.npcPoolInside, this.activedNpcInside, this.maxNpcInsideNum] as const);
    if (active.size >= most) return [];
    const away = pool.filter((id) => !active.has(id));
    // People who have just left don't come again at once.
    const fresh = away.filter((id) => !this.gone.includes(id));
    return fresh.length > 0 ? fresh : away;
  }
  /**
   * Whether a nearer person stands so close to this one that their signs would overlap. Then only the nearer one can be questioned, so that a tap
   * hits the right sign.
   */
  isHiddenBy(person: SecurityPostNpc): boolean {
    const far = ({ x, y }: Point) => Math.hypot(x - this.role.node.x, y - this.role.node.y);
    return [...this.activedNpcOut.values(), ...this.activedNpcInside.values()].some(
      (other) =>
        other !== person &&
        other.canBeAsked &&
        Math.abs(other.x - person.x) < SIGN.width &&
        Math.abs(other.y - person.y) < SIGN.height &&
        far(other) < far(person),
    );
  }
  private createNpc(bOut: boolean): SecurityPostNpc {
    const id = randomOne(this.comers(bOut))!;
    const person = new (bOut ? SecurityPostNpcOut : SecurityPostNpcInside)(id, this, this.nodeRoot);
    (bOut ? this.activedNpcOut : this.activedNpcInside).set(id, person);
    return person;
  }
  /** Places some people at the start. */
  private populate(): void {
    for (const bOut of [true, false, true]) this.createNpc(bOut).position = bOut ? this.randomGetOutPos() : this.randomGetInsidePos();
  }
  /** Removes a person. Those who went in come out the next time, and the other way round. */
  removeNpc(id: string): void {
    this.gone = [id, ...this.gone].slice(0, REMEMBERED);
    if (this.activedNpcOut.delete(id)) this.changeSide(id, this.npcPoolOut, this.npcPoolInside);
    else if (this.activedNpcInside.delete(id)) this.changeSide(id, this.npcPoolInside, this.npcPoolOut);
  }
  private changeSide(id: string, from: string[], to: string[]): void {
    const i = from.indexOf(id);
    if (i < 0 || to.includes(id)) return;
    from.splice(i, 1);
    to.push(id);
  }
  isSpecialNpcFull(): boolean {
    return Object.values(this.curSpecialNpcInfo).reduce((sum, count) => sum + count, 0) >= this.limitSpecialNpcNum;
  }
  getCurSpecialNpcInfo(): Partial<Record<SpecialNpcType, number>> {
    return this.curSpecialNpcInfo;
  }

  // ——— places

  randomGetOutPos(): Point {
    return pointIn(this.nodeOutGround);
  }
  randomGetInsidePos(): Point {
    return pointIn(this.nodeInsideGround);
  }
  /** Returns a random point at an end of the street. */
  randomGetOutLeavePos(): Point {
    return { x: ((random() < 0.5 ? -1 : 1) * this.nodeRoot.width) / 2, y: this.randomGetOutPos().y };
  }
  /** Returns the point before a random door of the houses. */
  randomGetInsideLeavePos(): Point {
    return randomOne(HOUSE_DOORS)!;
  }
  /** Returns the points before a gate: on the street, and in the compound. */
  randomGetDoorPos(doorId: number): readonly [Node, Node] {
    return this.doorInfo[doorId]!;
  }
  isNodeDoorOpen(doorId: number): boolean {
    return this.doors.get(doorId)!.bOpen;
  }

  // ——— dogs

  /** Sends a stray dog, or lets the next person bring one. One at a time, and none while a mess lies there. */
  private tryGenerateDog(): void {
    const bWalked = this.canGenerateLeadDog || (this.curSpecialNpcInfo[special_npc_type.leadDog] ?? 0) > 0;
    if (this.dog || this.dogShit || bWalked) return;
    if (random() < this.leadDogRatio) this.canGenerateLeadDog = true;
    else this.dog = new SecurityPostDog(this, this.nodeRoot);
  }
  removeDog(): void {
    this.dog = null;
  }
  generateDogShit(position: Point): void {
    this.dogShit = new SecurityPostDogShit(this, this.nodeRoot, position);
  }
  removeDogShit(): void {
    this.dogShit = null;
  }
  getDogShitPos(): Point | undefined {
    return this.dogShit?.position;
  }
  takeDogShit(): void {
    this.dogShit?.setLeave();
  }

  // ——— money

  /** Pays the guard at once, and adds it to the shift's total. */
  earn(amount: number, reason: ItemReason, whom: Node): void {
    game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, amount, reason);
    this.addTotalPriceUp(amount);
    floatUp(this.nodeMarks, { x: whom.x, y: whom.y + HEAD }, `+${amount}`, color.sun);
  }
  fine(amount: number, reason: ItemReason, whom: Node): void {
    game.mgrBag.charge(amount, reason);
    this.money.fined += amount;
    this.addTotalPriceDown(amount);
    floatUp(this.nodeMarks, { x: whom.x, y: whom.y + HEAD }, `-${amount}`, color.tomato);
  }
  addTotalPriceUp(amount: number): void {
    this.money.totalPriceUp += amount;
    this.keep();
  }
  addTotalPriceDown(amount: number): void {
    this.money.totalPriceDown += amount;
    this.keep();
  }
  private get totals(): PostTotals {
    return { ...this.money, hours: this.hours };
  }
  private keep(): void {
    game.mgrShift.keep('mgrSecurityGuard', { ...game.mgrSecurityGuard.freshShift, post: this.totals });
  }

  // ——— the end

  protected settle(bWhole: boolean): void {
    game.mgrDirector.openDialog('vSecurityPostOverDialog', { ...this.totals, fOnDialogClose: () => this.closeDialog(bWhole) }, true);
  }
}
