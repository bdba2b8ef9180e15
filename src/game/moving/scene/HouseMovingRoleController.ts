import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Sway } from '@/world/carrying/Sway';
import { keepPlace } from '@/world/stage/keepPlace';
import { SecurityPostRoleController } from '@/world/stage/SecurityPostRoleController';
import { ROLE_SKIN } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { random } from '@/zvframework/tools/random';
import { PLAYER, HOUSE_MOVING_ITEM_TYPE as TYPE } from '../mgrHouseMoving';
import type { HouseMovingLevelRow } from '../rows';
import { HOP, type HouseMovingItemEntry, type HouseMovingItemStructure } from './cargo';
import type { HouseMovingController } from './HouseMovingController';
import { endsOfWell, stepAt } from './places';

const SCALE = 0.5;
/** Greatest width of a carried piece. Wider pictures are made smaller. */
const WIDEST = 45;
const MAX_STACK = 5;
/** Places of the four stacks on the cart. */
const CART_PLACES: readonly Point[] = [
  { x: 25, y: -6 },
  { x: -25, y: -6 },
  { x: 15, y: -10 },
  { x: -35, y: -10 },
];
const CART = { load: 9999, aside: -90, above: 20, reach: { width: 180, height: 40 } } as const;
/** Where the player stands in the lift, and the size of the door, through which they are seen. */
export const IN_LIFT = { aside: 22, door: 62, high: 148 } as const;
const TOUCH = { width: 62, height: 40 } as const;
/** Sideways shifts of the pieces in a stack, so that it looks crooked. */
const CROOKED = [0, 2, -2, 3, -1] as const;
const USUAL_SPEED = 240;

/** The player during a move: what they carry, and their strength on the stairs. */
export class HouseMovingRoleController extends SecurityPostRoleController {
  readonly ST_REST = 3;
  readonly workerId = PLAYER;
  private controller!: HouseMovingController;
  private level!: HouseMovingLevelRow;
  /** Whether the player is in the lift. They can't walk then, and only the part behind the door is visible. */
  bInLift = false;
  bUseHandCart = false;
  curPowerValue = 0;
  limitLoad = 0;
  movedItemNum = 0;
  /** The pieces in each stack, from the lowest up. */
  private readonly itemInfos: HouseMovingItemEntry[][] = [];
  private readonly itemParents: Node[] = [];
  private gridNum = 1;
  private readonly itemRoot = new Node('load');
  private readonly cart = picture('game/moving/cart');
  private readonly cat = picture('game/moving/cat');
  private trigger!: BoxCollider;
  private readonly sway = new Sway();

  get maxPowerValue(): number {
    return this.level.maxPower;
  }

  enter(controller: HouseMovingController): void {
    this.controller = controller;
    this.tryStart(SCALE);
    this.spine.trySetSkin(ROLE_SKIN.MOVE_HOUSE);
    game.mgrGame.tryChangeRoleToTall(this.spine);
    game.mgrHaircut.changeRoleHair(this.spine.skeleton);
    this.FSM.rgState(this.ST_REST, null, null, null);
    this.level = cfg.get_house_moving_level_db(game.mgrHouseMoving.curLevel)!;
    this.limitLoad = this.level.limitLoad;
    this.curPowerValue = this.level.maxPower;
    this.setMoveSpeed(this.level.speed);
    this.node.addChild(this.itemRoot, 2);
    this.node.addChild(this.cart, 1).active = false;
    this.cat.active = false;
    this.initGrid();
    // Lights, bells and pieces notice the player by this collider and the name of the node.
    this.trigger = this.node.addComponent(BoxCollider);
    this.trigger.size = { ...TOUCH };
  }

  // ——— each frame

  private get forward(): 1 | -1 {
    return this.spine.scaleX < 0 ? 1 : -1;
  }
  /** Turns the player to this side: −1 is left. */
  face(side: 1 | -1): void {
    this.spine.scaleX = -side * Math.abs(this.spine.scaleX);
  }
  private get bRun(): boolean {
    return this.FSM.curState === this.ST_RUN;
  }
  override tryUpdate(dt: number): void {
    this.anims = this.motions;
    super.tryUpdate(dt);
    if (this.bInLift) this.stopMove();
    else if (this.controller.panel.isInCorridor()) this.climb(dt);
    this.breathe(dt);
    this.holdLoad(dt);
  }
  private get motions(): { run: string; idle: string } {
    if (this.bUseHandCart) return { run: 'banjia_banche_walk_02', idle: 'banjia_banche_idle_02' };
    if (this.isHaveItem()) return { run: 'banjia_bandongxi_walk', idle: 'banjia_bandongxi_idle' };
    return { run: 'banjia_run', idle: 'banjia_idle' };
  }
  /** Leads the player to a tapped place; on the stairs, to the step above or below it. */
  override walkTo(to: Point): void {
    if (this.controller.panel.isInCorridor()) this.follow([{ x: to.x, y: stepAt(to.x) }]);
    else super.walkTo(to);
  }
  /** Moves the player along the stairs. */
  private climb(dt: number): void {
    this.stopMove();
    const { left, right } = endsOfWell(this.controller.panel.floor);
    const { x, y } = this.moveDir;
    // The stairs lead down to the right, so both right and down on the joystick lead down.
    const along = Math.abs(x) > 0.3 ? x : x - y;
    const pace = this.bRun ? Math.sign(along) * Math.min(1, Math.abs(along) * 1.4) * this.level.speed : 0;
    const to = Math.max(left, Math.min(right, this.node.x + pace * dt));
    this.node.setPosition(to, stepAt(to));
  }

  /** Uses up strength while the player carries something on the stairs, whatever its weight. At any other time strength comes back. */
  private breathe(dt: number): void {
    const bStairs = this.controller.panel.isInCorridor();
    const { maxPower, powerConsumeSpeed, powerRecoverySpeed } = this.level;
    if (this.bRun && bStairs && this.isHaveItem()) {
      this.curPowerValue -= powerConsumeSpeed * dt;
      if (this.curPowerValue <= 0) this.sitDown();
      return;
    }
    this.curPowerValue = Math.min(maxPower, this.curPowerValue + powerRecoverySpeed * dt);
    if (this.FSM.curState === this.ST_REST && (!bStairs || this.curPowerValue >= maxPower)) this.FSM.setNextState(this.ST_IDLE);
  }
  private sitDown(): void {
    this.curPowerValue = 0;
    this.moveDir = { x: 0, y: 0 };
    this.FSM.setNextState(this.ST_REST);
    game.mgrTip.showMsgTip('太累了，得休息一下');
    this.breakFragile();
  }
  /** Breaks fragile pieces when the player's strength is used up. Their weight no longer counts. */
  private breakFragile(): void {
    const broken = this.itemInfos.flat().filter(({ itemStructure: { bFragile, weight } }) => bFragile && weight > 0);
    if (broken.length === 0) return;
    for (const { itemStructure, itemNode } of broken) {
      itemStructure.weight = 0;
      itemNode.color = 0xb9b3c8;
    }
    game.mgrSound.play(SOUND.crash);
    this.controller.panel.playDialogue(this.node, '哗啦。……这件不算数了', 170);
  }

  /** Keeps the load in the player's hands or on the cart, and lets it sway. */
  private holdLoad(dt: number): void {
    const { forward, itemRoot } = this;
    if (this.bUseHandCart) {
      itemRoot.setPosition(-CART.aside * forward, CART.above + 8);
      this.cart.setPosition(-CART.aside * forward, 28);
      this.cart.scaleX = -forward;
      this.trigger.offset = { x: 65 * forward, y: 20 };
    } else {
      const { e, f } = this.spine.skeleton.boneMatrix('handB');
      itemRoot.setPosition(e * this.spine.scaleX + 10 * forward, f * this.spine.scaleY);
    }
    itemRoot.skewX = -this.sway.step(this.bRun ? (this.moveDir.x * this.level.speed) / USUAL_SPEED : 0, dt);
    // In the lift only the part behind the open door is visible.
    const { aside, door, high } = IN_LIFT;
    this.node.clip = this.bInLift ? { x: aside - door, y: -6, width: 2 * door, height: high } : null;
  }

  // ——— the stacks

  private initGrid(): void {
    for (let grid = 0; grid < this.gridNum; grid++) {
      const parent = (this.itemParents[grid] ??= this.itemRoot.addChild(new Node()));
      this.itemInfos[grid] ??= [];
      const { x, y } = this.gridNum > 1 ? CART_PLACES[grid]! : { x: 0, y: 0 };
      parent.setPosition(x, y);
      parent.zIndex = grid;
    }
  }
  getItemNum(): number {
    return this.itemInfos.reduce((sum, { length }) => sum + length, 0);
  }
  isHaveItem(): boolean {
    return this.getItemNum() > 0;
  }
  private get load(): number {
    return this.itemInfos.flat().reduce((sum, { itemStructure }) => sum + itemStructure.weight, 0);
  }
  isMoveItemOverLoad({ weight }: Pick<HouseMovingItemStructure, 'weight'>): boolean {
    return this.load + weight > this.limitLoad;
  }
  tellOverLoad(): void {
    game.mgrTip.showMsgTip('已超出负重上限！先去放下一些物品吧');
  }
  /** Returns the stack that takes a piece of this kind; −1 if none has room. */
  getTakeItemGridId(itemId: number, bTip = false): number {
    const bStacks = cfg.get_house_moving_item_db(itemId)?.type === TYPE.stackable;
    let bFull = false;
    for (const [grid, entries] of this.itemInfos.entries()) {
      if (entries.length === 0) return grid;
      if (!bStacks || entries[0]!.itemStructure.itemId !== itemId) continue;
      if (entries.length < MAX_STACK) return grid;
      bFull = true;
    }
    if (bTip) game.mgrTip.showMsgTip(bFull ? '该货品已达上限！去放下一些物品吧' : '手上放不下了，先送下去');
    return -1;
  }
  canShowTake(itemId: number): boolean {
    return this.getTakeItemGridId(itemId) >= 0;
  }
  carryItem(item: HouseMovingItemStructure): boolean {
    if (this.getTakeItemGridId(item.itemId, true) < 0) return false;
    if (this.isMoveItemOverLoad(item)) {
      this.tellOverLoad();
      return false;
    }
    this.takeItem(item);
    return true;
  }
  takeItem(itemStructure: HouseMovingItemStructure): void {
    game.mgrTask.commitData('MSG_HOUSE_MOVING_TAKE_ITEM', 1);
    const grid = this.getTakeItemGridId(itemStructure.itemId);
    const icon = itemStructure.iconNode;
    this.itemInfos[grid]!.push({ itemStructure, itemNode: icon });
    keepPlace(icon, this.itemParents[grid]!);
    icon.scale = Math.min(1, WIDEST / icon.width);
    this.sway.nudge(this.forward);
    game.mgrSound.play(SOUND.brick);
    this.arrangeItemPos(grid);
  }
  /** Puts the pieces of a stack on top of each other. The new one jumps up. */
  private arrangeItemPos(grid: number): void {
    let height = 0;
    for (const [i, { itemNode }] of this.itemInfos[grid]!.entries()) {
      const tall = itemNode.height * itemNode.scale * (this.bUseHandCart ? 0.8 : 0.9);
      stopTweens(itemNode);
      itemNode.zIndex = i;
      tween(itemNode)
        .jump(HOP.seconds, { x: CROOKED[i % CROOKED.length]!, y: height + tall / 2 }, i === this.itemInfos[grid]!.length - 1 ? HOP.height : 0)
        .start();
      height += tall;
    }
    this.seatCat(grid, height);
  }
  /** Puts a cat on top of a full stack. It doesn't count as a piece. */
  private seatCat(grid: number, height: number): void {
    if (this.itemInfos[grid]!.length < MAX_STACK) return;
    this.itemParents[grid]!.addChild(this.cat, MAX_STACK);
    this.cat.setPosition(40, height + 70);
    this.cat.active = true;
    tween(this.cat)
      .delay(0.3)
      .jump(0.35, { x: 2, y: height + this.cat.height / 2 - 6 }, 60)
      .start();
  }
  /** Lets the cat jump off. */
  private dropCat(): void {
    if (!this.cat.active) return;
    stopTweens(this.cat);
    keepPlace(this.cat, this.controller.roleRoot);
    this.cat.zIndex = Math.round(-this.node.y) - 2;
    tween(this.cat)
      .jump(0.4, { x: this.node.x - 90, y: this.node.y + 16 }, 60)
      .delay(2.5)
      .to(0.4, { opacity: 0 })
      .call(() => Object.assign(this.cat, { active: false, opacity: 255 }))
      .start();
  }

  /** Puts everything down. The hands are free at once, even before the pieces land. */
  putAllItems(): void {
    if (!this.isHaveItem()) {
      game.mgrTip.showMsgTip('手上已经没有物品了哦');
      return;
    }
    this.dropCat();
    game.mgrSound.play(SOUND.brick);
    const { x, y } = this.node;
    for (const entry of this.itemInfos.flatMap((entries) => entries.splice(0))) {
      this.movedItemNum++;
      this.controller.putDown(entry, this.workerId, { x: x + random(-50, 50), y: y + random(-50, 50) });
    }
  }

  /** Gives the player the cart for the rest of this move. */
  useHandCart(): void {
    if (this.bUseHandCart) return;
    game.mgrTip.showMsgTip('使用手推车');
    this.gridNum = CART_PLACES.length;
    this.limitLoad = CART.load;
    this.bUseHandCart = true;
    this.cart.active = true;
    this.trigger.size = { ...CART.reach };
    this.initGrid();
    for (const grid of this.itemInfos.keys()) this.arrangeItemPos(grid);
  }
}
