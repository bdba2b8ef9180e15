import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Skeleton } from '@/engine/skeleton';
import { color } from '@/kit/style';
import { Carrier } from '@/world/carrying/Carrier';
import type { Room } from '@/world/stage/thought';
import { game } from '@/zvframework/game';
import { SOUND, tone } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import type { PlateBuffRow } from '../rows';
import { DISH_UP_HEIGHT, type PlateDish, restack } from './PlateDish';
import type { EaterGroup } from './PlateEater';
import type { PlateGameCtl } from './PlateGameCtl';
import type { PlateTable } from './PlateTable';
import { rise } from './rise';
import { TO_THE_SINK, whyNothing } from './whyNothing';
import { without } from './without';

/** Seconds between two plates that jump onto the hands. */
const PACE = 0.1;
/** Seconds at the bin or the sink before the hands are emptied. */
const RECYCLING = 0.3;
/** Below this height the waiter has left the belt. */
const IN_THE_ROOM = -40;
/** Design units a second below which the waiter counts as standing. */
const A_PUSH = 20;
/** Seconds between two plates that are thrown away. */
const TOSSING = 0.05;
const APRON = 'normal102';
/** Height of the strip at the top of the screen that the tools on offer may cover. */
const TOOLS = 62;
export const FULL = '端不下了！';
/** Animations for standing and running, by the number of towers of plates. */
const STANDING = ['canting_idle01', 'canting_idle04', 'canting_idle02'] as const;
const RUNNING = ['canting_walk01', 'canting_walk04', 'canting_walk02'] as const;
/**
 * Distance from the middle of a table at which the waiter serves it, so that each table has its own place. `walls`: distance from the middle of the
 * room up to which there is a place.
 */
const AT_TABLE = { beside: 105, walls: 300 };
/** How much further aside each plate of a leaning tower stands than the one below it, and how much more it tilts. */
const LEAN = { aside: 0.16, tilt: 0.5 };

/** The player as a waiter, with a tower of plates on each hand. They load and serve by standing in the right place. */
export class PlateRole extends Carrier<PlateBuffRow> {
  roleSkeletonBack!: Skeleton;
  dishLeftRoot!: Node;
  dishRightRoot!: Node;

  gameCtl!: PlateGameCtl;
  readonly leftDishes: PlateDish[] = [];
  readonly rightDishes: PlateDish[] = [];
  curSkinName = '';
  protected baseSpeed = 150;
  protected baseAmount = 6;
  private brickUsedTime = 0;
  private plateUsedTime = 0;
  private recycleNearTime = 0;
  /** The group that the player wants to be served first. */
  private first: EaterGroup | null = null;
  /** Position in the frame before. */
  private stood: Point = { x: 0, y: 0 };
  private sinkNearTime = 0;

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
    const { baseSpeed, baseAmount } = cfg.get_plate_titlte_db(gameCtl.level)!;
    this.baseSpeed = baseSpeed;
    this.baseAmount = baseAmount;
    const skeleton = this.roleSkeletonBack;
    skeleton.load(game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kspineBase) ?? 'spine/role', () => {
      game.mgrGame.tryChangeRoleToTall(skeleton.node);
      game.mgrHaircut.changeRoleHair(skeleton);
    });
    this.begin(gameCtl);
  }
  protected get figures(): Node[] {
    return [this.roleSkeletonBack.node];
  }
  protected toolOf(buffId: number): PlateBuffRow {
    return cfg.get_plate_buff_db(buffId)!;
  }
  protected buffIconPlace(): Point {
    return this.gameCtl.panel.getBuffIconGPos();
  }

  // ——— effects of the tools

  private sumOf(ratio: 'incomeRatio' | 'waitTimeRatio'): number {
    return this.validRows().reduce((sum, row) => sum + row[ratio], 0);
  }
  getBuffIncomeRatio(): number {
    return this.sumOf('incomeRatio');
  }
  get toolsOfIncome(): PlateBuffRow[] {
    return this.validRows().filter(({ incomeRatio }) => incomeRatio > 0);
  }
  getBuffWaitTimeRatio(): number {
    return this.sumOf('waitTimeRatio');
  }
  isBuffRobotUse(): boolean {
    return this.validRows().some(({ bRobot }) => bRobot);
  }
  getAnyBuffVaild(): PlateBuffRow | undefined {
    return this.validRows().at(-1);
  }

  /**
   * Leads the waiter to a tapped place. A tap on a table, its guests or their order leads to a place beside the table, from where the waiter can
   * serve it and covers nothing.
   */
  override walkTo(to: Point): void {
    const table = this.gameCtl.tables.find((one) => one.isAt(to));
    // The table is served first only if it is in a hurry, or if none of the carried dishes is for it. Otherwise the order of service stays, so that
    // dishes that are ticked for other tables still go there.
    if (table?.isEaterWaitDishes() && (table.bHurries || this.shareOf(table).length === 0)) this.first = table.curEaterGroupInfo;
    if (!table) {
      super.walkTo(to);
      return;
    }
    table.bubble.nod();
    const { x, y } = table.nodeAisle;
    const isFree = (place: number) => Math.abs(place) < AT_TABLE.walls;
    const [nearest = x] = [x - AT_TABLE.beside, x + AT_TABLE.beside]
      .filter(isFree)
      .sort((a, b) => Math.abs(a - this.node.x) - Math.abs(b - this.node.x));
    super.walkTo({ x: nearest, y });
  }

  /** Thoughts appear below the feet before the tables, and above the head at the belt. */
  protected override thoughtAt(): { alone: number; above: number } {
    return this.node.y < IN_THE_ROOM ? { alone: -32, above: -72 } : { alone: 142, above: 180 };
  }
  /** Thoughts must not cover orders. */
  protected override get roomToThink(): Room {
    const orders = this.gameCtl.tables.map(({ bubble }) => bubble.nodeDemandRoot).filter(({ active }) => active);
    return { top: engine.height - TOOLS, words: orders.map(({ worldBounds }) => worldBounds) };
  }

  // ——— carried dishes

  get brickAmount(): number {
    return this.leftDishes.length + this.rightDishes.length;
  }
  /** Number of hands that hold something. */
  getColDishCount(): number {
    return Number(this.leftDishes.length > 0) + Number(this.rightDishes.length > 0);
  }
  /**
   * Whether a tower holds empty plates, or full ones if `empty` is false. The lowest plate decides, because all plates of a tower are of one kind.
   */
  private isOfKind(dishes: readonly PlateDish[], empty: boolean): boolean {
    return dishes.length > 0 && (dishes[0]!.dishId === 0) === empty;
  }
  getDishCount(empty: boolean): number {
    return [this.leftDishes, this.rightDishes].filter((one) => this.isOfKind(one, empty)).reduce((sum, { length }) => sum + length, 0);
  }
  /** The dishes that the waiter carries. */
  get foodIds(): number[] {
    return [...this.leftDishes, ...this.rightDishes].flatMap(({ dishId }) => dishId || []);
  }
  /** Returns the hand for one more plate: 1 left, 2 right, 0 none. */
  getCanUsePos(empty: boolean): 0 | 1 | 2 {
    const grows = (dishes: readonly PlateDish[]) => this.isOfKind(dishes, empty) && dishes.length < this.maxAmount / 2;
    if (grows(this.leftDishes)) return 1;
    if (grows(this.rightDishes)) return 2;
    if (this.leftDishes.length === 0) return 1;
    return this.rightDishes.length === 0 ? 2 : 0;
  }
  private takeBrick(dish: PlateDish, hand: 1 | 2): void {
    const [dishes, root] = hand === 1 ? [this.leftDishes, this.dishLeftRoot] : [this.rightDishes, this.dishRightRoot];
    game.mgrSound.play(SOUND.brick);
    const held = this.brickAmount;
    game.mgrSound.play(held + 1 >= this.maxAmount ? SOUND.platesFull : tone(SOUND.plates, held));
    dish.hopTo(root, { x: 0, y: dishes.length * DISH_UP_HEIGHT }, 0.2);
    dish.zIndex = dishes.push(dish) - 1;
    this.nudge();
  }

  // ——— each frame

  tryUpdate(dt: number): void {
    const speed = this.walk(dt);
    this.roleSkeletonBack.timeScale = this.pace / 100;
    this.tryTakeBrick(dt);
    this.tryRecycleDishes(dt);
    this.tryPutDishToSink(dt);
    this.tryContactTable(dt);
    this.move(this.isMoving() && !this.bStandsStill, this.getAnyBuffVaild());
    this.tryUpdateSkin();
    this.tryUpdateBrickRoot();
    this.leanTowers(this.sway(speed, dt));
    this.think(dt, this.brickUsedTime < PACE || this.plateUsedTime < PACE);
  }
  /** If the hands are full and hold empty plates, the hint says where those go. */
  protected override think(dt: number, busy: boolean): void {
    this.fullWeightLabel.string = this.getDishCount(true) > 0 ? TO_THE_SINK : FULL;
    super.think(dt, busy);
    // At the belt the hint would cover the cook's words.
    if (this.bCookSpeaks && this.node.y >= IN_THE_ROOM) this.fullWeightTip.active = false;
  }
  protected whyNothing(): string {
    return this.bCookSpeaks ? '' : whyNothing(this);
  }
  /** The cook's words appear where the waiter's thoughts would. */
  private get bCookSpeaks(): boolean {
    return this.gameCtl.cook.bSpeaks;
  }

  private tryTakeBrick(dt: number): void {
    this.brickUsedTime += dt;
    if (this.brickUsedTime < PACE || this.brickAmount >= this.maxAmount) return;
    const hand = this.getCanUsePos(false);
    if (!hand) return;
    const { kitchen } = this.gameCtl;
    const id = kitchen.getPosCanTakeDishId(this.node);
    const dish = id === undefined ? undefined : kitchen.tryTakeDish(id, this.node);
    if (!dish) return;
    this.brickUsedTime = 0;
    this.takeBrick(dish, hand);
  }

  /** Throws all full plates away, wanted or not, when the waiter stops at the bin. Walking past it does nothing. */
  private tryRecycleDishes(dt: number): void {
    // A waiter who walks against a wall counts as standing.
    const bWalks = pDistance(this.node, this.stood) > dt * A_PUSH;
    this.stood = this.node.position;
    const point = bWalks ? undefined : this.gameCtl.getNearRecycle(this.node);
    this.recycleNearTime = point ? this.recycleNearTime + dt : 0;
    if (!point || this.recycleNearTime < RECYCLING) return;
    this.recycleNearTime = 0;
    const amount = this.getDishCount(false);
    if (amount > 0) rise(point.nodePoint, `倒了${amount}盘菜`);
    this.unload(false, (dish, after) => point.doRecycleDish(dish, after));
  }
  private tryPutDishToSink(dt: number): void {
    const point = this.gameCtl.getNearSink(this.node);
    this.sinkNearTime = point ? this.sinkNearTime + dt : 0;
    if (!point || this.sinkNearTime < RECYCLING) return;
    this.sinkNearTime = 0;
    this.unload(true, (dish, after) => point.doRecycleDish(dish, after));
  }
  /** Empties the hands of full or of empty plates, from the top. */
  private unload(empty: boolean, take: (dish: PlateDish, after: number) => void): void {
    for (const dishes of [this.leftDishes, this.rightDishes])
      if (this.isOfKind(dishes, empty)) for (const [i, dish] of dishes.splice(0).reverse().entries()) take(dish, i * TOSSING);
  }

  /** Returns the tables that wait for dishes, in the order of service: the one that the player has chosen, then those that have waited longest. */
  get turns(): PlateTable[] {
    const isFirst = ({ curEaterGroupInfo }: PlateTable) => Number(curEaterGroupInfo === this.first);
    return this.gameCtl.tables.filter((one) => one.isEaterWaitDishes()).sort((a, b) => isFirst(b) - isFirst(a) || b.waitUsedTime - a.waitUsedTime);
  }
  /** Returns the carried dishes that are reserved for each table. They stay reserved, whichever table the waiter passes or stands at. */
  shares(): Map<PlateTable, number[]> {
    let left = this.foodIds;
    return new Map(
      this.turns.map((one) => {
        const rest = without(left, one.getEaterAllRemand());
        const share = without(left, rest);
        left = rest;
        return [one, share];
      }),
    );
  }
  shareOf(table: PlateTable): number[] {
    return this.shares().get(table) ?? [];
  }
  /** Serves every table in reach: between two tables the waiter serves both. */
  private tryContactTable(dt: number): void {
    this.plateUsedTime += dt;
    for (const table of this.gameCtl.tables.filter((one) => this.isBeside(one))) {
      this.tryTableServeDishes(dt, table);
      this.tryTakePlate(table);
    }
  }
  /** Whether the waiter can serve a table from where they stand. */
  isBeside({ nodeArea: { x, y, width, height } }: PlateTable): boolean {
    return Math.abs(this.node.x - x) <= width / 2 + this.extendWidth && Math.abs(this.node.y - y) <= height / 2;
  }
  /** Puts the rests of two towers of food onto one hand, so that the other is free for used plates. */
  private putTogether(): void {
    const { leftDishes, rightDishes } = this;
    if (this.getDishCount(false) < this.brickAmount || this.getColDishCount() < 2 || this.brickAmount > this.maxAmount / 2) return;
    for (const dish of rightDishes.splice(0)) this.takeBrick(dish, 1);
    restack(leftDishes);
  }
  /** Takes a used plate, only from a table that waits for new guests. */
  private tryTakePlate({ isUsed, dishesAtEmpty }: PlateTable): void {
    if (this.plateUsedTime < PACE || !isUsed || this.brickAmount >= this.maxAmount) return;
    this.putTogether();
    const hand = this.getCanUsePos(true);
    if (!hand) return;
    this.plateUsedTime = 0;
    this.takeBrick(dishesAtEmpty.pop()!, hand);
  }
  tryTableServeDishes(_dt: number, table: PlateTable): void {
    if (!table.isEaterWaitDishes()) return;
    const piles = [this.leftDishes, this.rightDishes].filter((dishes) => this.isOfKind(dishes, false));
    let served = false;
    for (const wanted of this.shareOf(table))
      for (const dishes of piles) {
        const index = dishes.findIndex((dish) => dish.dishId === wanted && table.doReceiveDish(dish));
        if (index < 0) continue;
        dishes.splice(index, 1);
        served = true;
        break;
      }
    if (!served) return;
    game.mgrSound.play(SOUND.brick);
    for (const dishes of [this.leftDishes, this.rightDishes]) restack(dishes);
    if (!table.isEating()) return;
    game.mgrSound.play(SOUND.right);
    rise(table.getCoinFlyNode(), '上齐了!', color.paper);
  }

  // ——— look

  protected move(moving: boolean, tool: PlateBuffRow | undefined): void {
    const towers = this.getColDishCount();
    const standing = tool && [tool.backIdleEmptyAnim, tool.backIdleWeightAnim, tool.backIdleWeight2Anim][towers];
    const name = moving ? RUNNING[towers]! : standing || STANDING[towers]!;
    if (this.roleSkeletonBack.animation !== name) this.roleSkeletonBack.setAnimation(name);
  }
  private tryUpdateSkin(): void {
    const dressed = this.validRows().filter(({ skinPriority }) => skinPriority > 0);
    const best = dressed.reduce<PlateBuffRow | undefined>((top, row) => (top && top.skinPriority >= row.skinPriority ? top : row), undefined);
    const skin = best?.skinName ?? APRON;
    if (skin === this.curSkinName) return;
    this.curSkinName = skin;
    this.roleSkeletonBack.setSkin(skin);
  }
  /** Puts the towers onto the hands. A single tower stands on the first. */
  private tryUpdateBrickRoot(): void {
    const towers = this.getColDishCount();
    if (towers === 0) return;
    const tool = this.getAnyBuffVaild();
    const first = this.handPlace(tool?.linkBone1 ?? 'shou_zuo', tool?.[towers === 1 ? 'linkOffset1_1' : 'linkOffset1_2']);
    this.dishLeftRoot.position = first;
    this.dishRightRoot.position = towers === 1 ? first : this.handPlace(tool?.linkBone2 ?? 'shou_you', tool?.linkOffset2);
  }
  private handPlace(bone: string, [x = 0, y = 0]: readonly number[] = []): Point {
    const { e, f } = this.roleSkeletonBack.boneMatrix(bone);
    const { scaleX, scaleY } = this.roleSkeletonBack.node;
    return { x: e * scaleX + x * Math.sign(scaleX), y: f * scaleY + y };
  }
  /** Lets the towers lean against the direction of the walk, high ones more. They never fall. */
  private leanTowers(aside: number): void {
    for (const dishes of [this.leftDishes, this.rightDishes])
      for (const [i, dish] of dishes.entries()) {
        if (dish.bFlying) continue;
        dish.x = -aside * i * i * LEAN.aside;
        dish.angle = aside * i * LEAN.tilt;
      }
  }
}
