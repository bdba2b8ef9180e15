import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Speaking } from '@/world/stage/Speaking';
import { DISH_UP_HEIGHT, type PlateDish, restack } from './PlateDish';
import type { DishWish, EaterGroup } from './PlateEater';
import type { PlateGameCtl } from './PlateGameCtl';
import type { WishBubble } from './WishBubble';

/** Seconds. */
const SAYING = 2.5;
/** For which somebody waits who has to go, without the patience that titles bring. */
const HURRIED = 12;
/** What one sees of a table, above its feet and to its sides; of a guest, his middle, how far he reaches to both sides of it, and his height. */
const SEEN = { low: -12, top: 46, half: 56, guest: 62, wide: 36, head: 104 };

/** A table for two: its guests, its dishes, and the guests' patience. */
export class PlateTable extends Component {
  nodeSeat1!: Node;
  nodeSeat2!: Node;
  nodeDishP1!: Node;
  nodeDishP2!: Node;
  nodeDishEmptyP!: Node;
  /** Where the waiter stands at the table: a part of the floor. */
  nodeArea!: Node;
  /** Where he comes when somebody points at the table: in the aisle before it. */
  nodeAisle!: Node;
  nodeRobotPoint!: Node;
  nodeCoinFly!: Node;
  bubble!: WishBubble;
  /** Tells that nobody sits down before used plates. */
  nodeUsed!: Node;
  /** Tells with which title it opens. */
  nodeKept!: Node;
  labelKept!: Label;
  /** What guests say who leave: they take a while, and their table is free for it. */
  speaking!: Speaking;

  gameCtl!: PlateGameCtl;
  tableIdx = -1;
  /** Guests may sit down here. */
  bOpen = true;
  curEaterGroupInfo: EaterGroup | null = null;
  readonly dishesAtP1: PlateDish[] = [];
  readonly dishesAtP2: PlateDish[] = [];
  readonly dishesAtEmpty: PlateDish[] = [];
  waitUsedTime = 0;
  /** What those who have to go still want to say. */
  private untold: string | undefined;

  tryStart(gameCtl: PlateGameCtl, index: number): void {
    this.gameCtl = gameCtl;
    this.tableIdx = index;
    const { id, name } = Object.values(cfg.get_plate_titlte_db_map()).find(({ tables }) => tables > index)!;
    this.bOpen = id <= gameCtl.level;
    this.nodeKept.active = !this.bOpen;
    this.labelKept.string = `升${name}，开这桌`;
  }
  tryUpdate(dt: number): void {
    this.tryUpdateWaitDish(dt);
    if (this.curEaterGroupInfo?.eaters.every((eater) => eater.isEatOver())) this.doResultGroup(true);
    this.nodeUsed.active = this.isUsed;
  }

  // ——— guests

  doSetNewEaterGroup(group: EaterGroup): void {
    this.curEaterGroupInfo = group;
    this.waitUsedTime = 0;
    this.untold = group.hurry?.[0];
  }
  /** Free, but for the plates of those who have left. */
  get isUsed(): boolean {
    return !this.curEaterGroupInfo && this.dishesAtEmpty.length > 0;
  }
  /** Whether a finger there means this table, its guests or what hangs before it. What one sees of floor and belt behind it is floor and belt. */
  isAt(place: Point): boolean {
    const signs = [this.bubble.nodeDemandRoot, this.nodeUsed, this.nodeKept];
    if (signs.some((sign) => sign.active && sign.hitTest(sign.parent!.toWorld(place)))) return true;
    const [x, up] = [place.x - this.node.x, place.y - this.node.y];
    if (up < SEEN.low) return false;
    const bGuest = this.curEaterGroupInfo?.eaters.some((eater) => eater.isSeated() && eater.getSeatIdx() === (x < 0 ? 0 : 1));
    return (Math.abs(x) < SEEN.half && up < SEEN.top) || (bGuest === true && Math.abs(Math.abs(x) - SEEN.guest) < SEEN.wide && up < SEEN.head);
  }
  getSeatWpByIdx(seat: number): Point {
    return (seat === 0 ? this.nodeSeat1 : this.nodeSeat2).position;
  }
  getRobotWp(): Point {
    return this.nodeRobotPoint.position;
  }
  getCoinFlyNode(): Node {
    return this.nodeCoinFly;
  }
  isEaterAllSeated(): boolean {
    return this.curEaterGroupInfo?.eaters.every((eater) => eater.isSeated()) ?? false;
  }
  isEaterWaitDishes(): boolean {
    return this.curEaterGroupInfo?.eaters.some((eater) => eater.isWaitDishes()) ?? false;
  }
  /** The guests have got everything, and not finished it. */
  isEating(): boolean {
    return this.curEaterGroupInfo !== null && this.getEaterAllRemand().length === 0;
  }
  /** Something stands before them, or has. */
  isServed(): boolean {
    return this.wishes.some(({ bGet }) => bGet);
  }
  private get wishes(): DishWish[] {
    return this.curEaterGroupInfo?.eaters.flatMap((eater) => eater.getAllRemand()) ?? [];
  }
  /** What they still want, one after the other. */
  getEaterAllRemand(): number[] {
    return this.curEaterGroupInfo?.eaters.flatMap((eater) => eater.getAllDemandNotGet()) ?? [];
  }
  getWaitDishUsedTime(): number {
    return this.waitUsedTime;
  }
  /** Seconds for which the guests wait for their dishes, in all. */
  get waitTime(): number {
    const { hurry, config } = this.curEaterGroupInfo ?? {};
    return hurry ? HURRIED : (config?.waitTime ?? 0);
  }
  /** Seconds that they will still wait. */
  get patience(): number {
    return this.waitTime - this.waitUsedTime;
  }
  /** They have to go, and still wait. */
  get bHurries(): boolean {
    return this.curEaterGroupInfo?.hurry !== undefined && this.isEaterWaitDishes();
  }

  private tryUpdateWaitDish(dt: number): void {
    const group = this.curEaterGroupInfo;
    if (!group || !this.isEaterWaitDishes()) {
      this.bubble.hide();
      return;
    }
    const { asks } = group.config;
    if (asks && this.waitUsedTime === 0 && !this.gameCtl.bSomebodySpeaks) this.speaking.say(asks, SAYING);
    const slower = Math.max(0, Math.min(1, this.gameCtl.player.getBuffWaitTimeRatio()));
    this.waitUsedTime += (dt * (1 - slower)) / cfg.get_plate_titlte_db(this.gameCtl.level)!.patience;
    this.tellHurry(group);
    if (this.waitUsedTime < this.waitTime) {
      this.bubble.show(1 - this.waitUsedTime / this.waitTime, this.getEaterAllRemand(), this.bHurries, slower === 1);
      return;
    }
    this.bubble.hide();
    this.doResultGroup(false);
    // What they leave behind nobody else gets.
    for (const [seat, pile] of [this.dishesAtP1, this.dishesAtP2].entries()) for (const { dishId } of [...pile]) this.doEatOverDish(seat, dishId);
  }

  /** Whoever has to go says so as soon as he is heard, and again when it is too late: then he stays, as patient as all others. */
  private tellHurry(group: EaterGroup): void {
    if (group.hurry && this.waitUsedTime >= HURRIED) {
      this.untold = group.hurry[2];
      group.hurry = undefined;
    }
    if (!this.untold || this.gameCtl.bSomebodySpeaks) return;
    this.speaking.say(this.untold, SAYING);
    this.untold = undefined;
  }

  /** The guests pay and go. */
  doResultGroup(served: boolean): void {
    const group = this.curEaterGroupInfo;
    if (!group) return;
    this.curEaterGroupInfo = null;
    this.gameCtl.doServiceOverGroup(group, this, served);
    group.tableIdx = -1;
    const [, made] = (served && group.hurry) || [];
    if (!this.gameCtl.bSomebodySpeaks) this.speaking.say(made ?? this.gameCtl.sayOnce(group.config[served ? 'full' : 'hungry']), SAYING);
  }

  /** The waiter goes: everybody pays now for what he has brought, also for what is still on the table. */
  payAtOnce(): void {
    if (!this.isServed()) return;
    const { wishes } = this;
    for (const wish of wishes) wish.bEatOver = wish.bGet;
    this.doResultGroup(wishes.every(({ bGet }) => bGet));
    this.speaking.hush();
  }

  // ——— what stands here

  private pileOf(seat: number): [Node, PlateDish[]] {
    return seat === 0 ? [this.nodeDishP1, this.dishesAtP1] : [this.nodeDishP2, this.dishesAtP2];
  }
  /** Gives a dish to the guest who ordered it. Answers false when nobody did: it stays where it is. */
  doReceiveDish(dish: PlateDish): boolean {
    for (const [seat, eater] of (this.curEaterGroupInfo?.eaters ?? []).entries()) {
      const index = eater.tryReceiveDish(dish);
      if (index < 0) continue;
      // The guest is told, not the seat: by the time it lands others may sit there.
      const [place, pile] = this.pileOf(seat);
      dish.hopTo(place, { x: 0, y: pile.length * DISH_UP_HEIGHT }, 0.3, () => {
        eater.flyOverDish(index);
        restack(pile);
      });
      dish.zIndex = pile.push(dish) - 1;
      return true;
    }
    return false;
  }
  /** One plate of that kind is empty now, and goes to the others. */
  doEatOverDish(seat: number, dishId: number): void {
    const [, pile] = this.pileOf(seat);
    const index = pile.findIndex((dish) => dish.dishId === dishId);
    const [dish] = index < 0 ? [] : pile.splice(index, 1);
    if (!dish) return;
    restack(pile);
    dish.fillDishId(0);
    dish.hopTo(this.nodeDishEmptyP, { x: 0, y: this.dishesAtEmpty.length * DISH_UP_HEIGHT }, 0.25);
    dish.zIndex = this.dishesAtEmpty.push(dish) - 1;
  }
}
