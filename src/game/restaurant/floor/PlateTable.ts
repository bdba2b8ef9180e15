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

const SPEECH_TIME = 2.5;
/** Seconds for which guests in a hurry wait. Higher titles make this time longer. */
const HURRIED = 12;
/**
 * The parts of a table and its guests that a tap can hit, in design units. `guest`: middle of a guest, `wide`: half their width, `head`: their
 * height.
 */
const SEEN = { low: -12, top: 46, half: 56, guest: 62, wide: 36, head: 104 };

/** A table for two: its guests, its dishes, and the guests' patience. */
export class PlateTable extends Component {
  nodeSeat1!: Node;
  nodeSeat2!: Node;
  nodeDishP1!: Node;
  nodeDishP2!: Node;
  nodeDishEmptyP!: Node;
  /** The part of the floor from which the waiter serves the table. */
  nodeArea!: Node;
  /** The point in the aisle before the table to which a tap on it leads. */
  nodeAisle!: Node;
  nodeRobotPoint!: Node;
  nodeCoinFly!: Node;
  bubble!: WishBubble;
  /** Shown while used plates keep new guests away. */
  nodeUsed!: Node;
  /** Shown on a closed table: names the title that opens it. */
  nodeKept!: Node;
  labelKept!: Label;
  /** Shows words of guests. It belongs to the table, because guests who leave are heard for a while. */
  speaking!: Speaking;

  gameCtl!: PlateGameCtl;
  tableIdx = -1;
  /** Whether guests can sit here. */
  bOpen = true;
  curEaterGroupInfo: EaterGroup | null = null;
  readonly dishesAtP1: PlateDish[] = [];
  readonly dishesAtP2: PlateDish[] = [];
  readonly dishesAtEmpty: PlateDish[] = [];
  waitUsedTime = 0;
  /** Words of guests in a hurry that weren't said yet. */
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
  /** Whether the table is free except for used plates. */
  get isUsed(): boolean {
    return !this.curEaterGroupInfo && this.dishesAtEmpty.length > 0;
  }
  /** Whether a tap means this table, its guests or the signs before it. Floor and belt that are seen behind it don't belong to it. */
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
  /** Whether the guests have got everything and are still eating. */
  isEating(): boolean {
    return this.curEaterGroupInfo !== null && this.getEaterAllRemand().length === 0;
  }
  /** Whether the guests have got at least one dish. */
  isServed(): boolean {
    return this.wishes.some(({ bGet }) => bGet);
  }
  private get wishes(): DishWish[] {
    return this.curEaterGroupInfo?.eaters.flatMap((eater) => eater.getAllRemand()) ?? [];
  }
  /** Returns the dishes that the guests still want. */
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
  /** Seconds that the guests will still wait. */
  get patience(): number {
    return this.waitTime - this.waitUsedTime;
  }
  /** Whether the guests are in a hurry and still wait for dishes. */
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
    if (asks && this.waitUsedTime === 0 && !this.gameCtl.bSomebodySpeaks) this.speaking.say(asks, SPEECH_TIME);
    const slower = Math.max(0, Math.min(1, this.gameCtl.player.getBuffWaitTimeRatio()));
    this.waitUsedTime += (dt * (1 - slower)) / cfg.get_plate_titlte_db(this.gameCtl.level)!.patience;
    this.tellHurry(group);
    if (this.waitUsedTime < this.waitTime) {
      this.bubble.show(1 - this.waitUsedTime / this.waitTime, this.getEaterAllRemand(), this.bHurries, slower === 1);
      return;
    }
    this.bubble.hide();
    this.doResultGroup(false);
    // Dishes that these guests leave are cleared away, so that no other guests get them.
    for (const [seat, pile] of [this.dishesAtP1, this.dishesAtP2].entries()) for (const { dishId } of [...pile]) this.doEatOverDish(seat, dishId);
  }

  /** Lets guests in a hurry say that they have to go soon, and say so again when it is too late. Then they stay, with the usual patience. */
  private tellHurry(group: EaterGroup): void {
    if (group.hurry && this.waitUsedTime >= HURRIED) {
      this.untold = group.hurry[2];
      group.hurry = undefined;
    }
    if (!this.untold || this.gameCtl.bSomebodySpeaks) return;
    this.speaking.say(this.untold, SPEECH_TIME);
    this.untold = undefined;
  }

  /** Lets the guests pay and go. */
  doResultGroup(served: boolean): void {
    const group = this.curEaterGroupInfo;
    if (!group) return;
    this.curEaterGroupInfo = null;
    this.gameCtl.doServiceOverGroup(group, this, served);
    group.tableIdx = -1;
    const [, made] = (served && group.hurry) || [];
    if (!this.gameCtl.bSomebodySpeaks) this.speaking.say(made ?? this.gameCtl.sayOnce(group.config[served ? 'full' : 'hungry']), SPEECH_TIME);
  }

  /** Called at the end of the shift: the guests pay at once for all that they have got, also for what they haven't eaten. */
  payAtOnce(): void {
    if (!this.isServed()) return;
    const { wishes } = this;
    for (const wish of wishes) wish.bEatOver = wish.bGet;
    this.doResultGroup(wishes.every(({ bGet }) => bGet));
    this.speaking.hush();
  }

  // ——— dishes on the table

  private pileOf(seat: number): [Node, PlateDish[]] {
    return seat === 0 ? [this.nodeDishP1, this.dishesAtP1] : [this.nodeDishP2, this.dishesAtP2];
  }
  /** Gives a dish to the guest who ordered it. Returns false if nobody did; then the dish stays where it is. */
  doReceiveDish(dish: PlateDish): boolean {
    for (const [seat, eater] of (this.curEaterGroupInfo?.eaters ?? []).entries()) {
      const index = eater.tryReceiveDish(dish);
      if (index < 0) continue;
      // The guest is told and not the seat, because other guests may sit there when the dish lands.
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
  /** Turns a dish into an empty plate, and puts it on the pile of empty plates. */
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
