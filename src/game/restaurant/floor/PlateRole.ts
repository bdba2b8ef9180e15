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

/** Seconds between two plates that hop onto the hands. */
const PACE = 0.1;
/** Seconds at the bin or the sink before the hands are empty. */
const RECYCLING = 0.3;
/** Where he has left the belt. */
const IN_THE_ROOM = -40;
/** Units a second that are no walk. */
const A_PUSH = 20;
/** Seconds between two plates that go there. */
const TOSSING = 0.05;
const APRON = 'normal102';
/** How much of the screen the tools on offer may cover, from the top. */
const TOOLS = 62;
export const FULL = '端不下了！';
/** By the number of towers. */
const STANDING = ['canting_idle01', 'canting_idle04', 'canting_idle02'] as const;
const RUNNING = ['canting_walk01', 'canting_walk04', 'canting_walk02'] as const;
/** How far beside a table he comes to serve it, so that each has its own place, and how far from the middle of the room he finds none. */
const AT_TABLE = { beside: 105, walls: 300 };
/** How much further aside each plate of a leaning tower stands than the one below it, and how it tilts. */
const LEAN = { aside: 0.16, tilt: 0.5 };

/** The player as a waiter: a tower of plates on each hand. Standing in the right place is all that it takes. */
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
  /** Whom the player wants to be served before all others. */
  private first: EaterGroup | null = null;
  /** Where he was a frame ago. */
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

  // ——— what its tools do for the room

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

  /** A tap on a table, its guests or what they want leads beside it, to where he serves it and hides nothing. */
  override walkTo(to: Point): void {
    const table = this.gameCtl.tables.find((one) => one.isAt(to));
    // What is ticked for others stays theirs, unless he has nothing for this table, or it can't wait.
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

  /** Before the tables under his feet, at the belt over his head. */
  protected override thoughtAt(): { alone: number; above: number } {
    return this.node.y < IN_THE_ROOM ? { alone: -32, above: -72 } : { alone: 142, above: 180 };
  }
  /** No order lies under them. */
  protected override get roomToThink(): Room {
    const orders = this.gameCtl.tables.map(({ bubble }) => bubble.nodeDemandRoot).filter(({ active }) => active);
    return { top: engine.height - TOOLS, words: orders.map(({ worldBounds }) => worldBounds) };
  }

  // ——— hands

  get brickAmount(): number {
    return this.leftDishes.length + this.rightDishes.length;
  }
  /** How many hands hold something. */
  getColDishCount(): number {
    return Number(this.leftDishes.length > 0) + Number(this.rightDishes.length > 0);
  }
  /** A tower is of one kind: of full plates or of empty ones. The plate at its foot tells. */
  private isOfKind(dishes: readonly PlateDish[], empty: boolean): boolean {
    return dishes.length > 0 && (dishes[0]!.dishId === 0) === empty;
  }
  getDishCount(empty: boolean): number {
    return [this.leftDishes, this.rightDishes].filter((one) => this.isOfKind(one, empty)).reduce((sum, { length }) => sum + length, 0);
  }
  /** The dishes that he can serve. */
  get foodIds(): number[] {
    return [...this.leftDishes, ...this.rightDishes].flatMap(({ dishId }) => dishId || []);
  }
  /** The hand for one more plate: 1 left, 2 right, 0 none. */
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
  /** With his hands full of empty plates, the player is told where they go. */
  protected override think(dt: number, busy: boolean): void {
    this.fullWeightLabel.string = this.getDishCount(true) > 0 ? TO_THE_SINK : FULL;
    super.think(dt, busy);
    // At the belt both would stand at the same place.
    if (this.bCookSpeaks && this.node.y >= IN_THE_ROOM) this.fullWeightTip.active = false;
  }
  protected whyNothing(): string {
    return this.bCookSpeaks ? '' : whyNothing(this);
  }
  /** What the cook calls stands where he would read his thoughts. */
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

  /** All full plates, wanted or not, and only from somebody who stops there: walking past costs nothing. */
  private tryRecycleDishes(dt: number): void {
    // Whoever leans against a wall stands, too.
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
  /** The topmost first. */
  private unload(empty: boolean, take: (dish: PlateDish, after: number) => void): void {
    for (const dishes of [this.leftDishes, this.rightDishes])
      if (this.isOfKind(dishes, empty)) for (const [i, dish] of dishes.splice(0).reverse().entries()) take(dish, i * TOSSING);
  }

  /** Who waits for dishes, in the order in which they are served: whom the player has chosen, then who has waited longest. Nobody who comes later moves up. */
  get turns(): PlateTable[] {
    const isFirst = ({ curEaterGroupInfo }: PlateTable) => Number(curEaterGroupInfo === this.first);
    return this.gameCtl.tables.filter((one) => one.isEaterWaitDishes()).sort((a, b) => isFirst(b) - isFirst(a) || b.waitUsedTime - a.waitUsedTime);
  }
  /** For which tables the dishes on his hands are: each is for one alone, whoever he passes or stands before. */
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
  /** Every table in reach: between two of them one serves both. */
  private tryContactTable(dt: number): void {
    this.plateUsedTime += dt;
    for (const table of this.gameCtl.tables.filter((one) => this.isBeside(one))) {
      this.tryTableServeDishes(dt, table);
      this.tryTakePlate(table);
    }
  }
  /** Whether he can serve that table from where he stands. */
  isBeside({ nodeArea: { x, y, width, height } }: PlateTable): boolean {
    return Math.abs(this.node.x - x) <= width / 2 + this.extendWidth && Math.abs(this.node.y - y) <= height / 2;
  }
  /** What is left of two towers of food fits on one hand, and the other is free for plates. */
  private putTogether(): void {
    const { leftDishes, rightDishes } = this;
    if (this.getDishCount(false) < this.brickAmount || this.getColDishCount() < 2 || this.brickAmount > this.maxAmount / 2) return;
    for (const dish of rightDishes.splice(0)) this.takeBrick(dish, 1);
    restack(leftDishes);
  }
  /** Only where somebody could sit down for it. */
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

  // ——— how it looks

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
  /** The towers stand on the hands; one alone on the first. */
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
  /** Towers lean against the way one goes, the higher the more, and never fall. */
  private leanTowers(aside: number): void {
    for (const dishes of [this.leftDishes, this.rightDishes])
      for (const [i, dish] of dishes.entries()) {
        if (dish.bFlying) continue;
        dish.x = -aside * i * i * LEAN.aside;
        dish.angle = aside * i * LEAN.tilt;
      }
  }
}
