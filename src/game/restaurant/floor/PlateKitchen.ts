import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { random, randomOne } from '@/zvframework/tools/random';
import type { PlateDish } from './PlateDish';
import type { PlateGameCtl } from './PlateGameCtl';
import { without } from './without';

/** `speed`: design units a second; with quick cooks the belt runs faster. `gap`: design units between two plates. */
const BELT = { speed: 60, gap: 54 };
/** Chance that the cooks make a dish that guests want. */
const WANTED_CHANCE = 0.8;
/** Distance along and across the belt within which the waiter can take a plate. */
const REACH = { x: 80, y: 104 };
const UNWANTED_OPACITY = 96;
/** Plates on the belt when the doors open. */
const READY = 7;

/** The belt on which the cooks put ready dishes. Dishes that nobody takes disappear at its end. */
export class PlateKitchen extends Component {
  nodeMoveParent!: Node;
  nodeMoveBegin!: Node;
  nodeMoveEnd!: Node;
  /** Red light on the belt. */
  nodeAlarm!: Node;
  gameCtl!: PlateGameCtl;
  /** Dishes on the belt. The first is farthest along. */
  private dishes: PlateDish[] = [];
  private pause = 0;
  private pace = 1;
  private speed = BELT.speed;

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
    this.pace = cfg.get_plate_titlte_db(gameCtl.level)!.dishPace;
    this.speed = Math.max(BELT.speed, BELT.gap / this.pace);
    for (let place = READY; place > 0; place--) this.cook(place * this.pace * this.speed);
  }

  tryUpdate(dt: number): void {
    this.pause += dt;
    if (this.pause >= this.pace) {
      this.pause -= this.pace;
      this.cook(0);
    }
    const asked = this.askedFor;
    for (const dish of this.dishes) {
      dish.x += this.speed * dt;
      dish.opacity = asked.includes(dish) ? 255 : UNWANTED_OPACITY;
    }
    const [first] = this.dishes;
    if (first && first.x > this.nodeMoveEnd.x) this.gameCtl.putDishToPool(this.dishes.shift()!);
  }
  /** Switches the alarm light on for the last seconds, and off again. */
  hurry(bHurries: boolean): void {
    if (bHurries === this.nodeAlarm.active) return;
    this.nodeAlarm.active = bHurries;
    if (bHurries) tween(this.nodeAlarm).to(0.5, { opacity: 90 }, ease.sineInOut).to(0.5, { opacity: 255 }, ease.sineInOut).repeat().start();
  }
  private cook(way: number): void {
    const dish = this.gameCtl.getDishFromPool();
    dish.fillDishId(this.chooseDish());
    this.nodeMoveParent.addChild(dish, 0);
    dish.setPosition(this.nodeMoveBegin.x + way, this.nodeMoveBegin.y);
    this.dishes.push(dish);
  }
  /** Returns the next dish: mostly one that is wanted and not on its way yet, first by the tables in their turn, then by the queue. */
  private chooseDish(): number {
    const cooked = [...this.dishes.map(({ dishId }) => dishId), ...this.gameCtl.player.foodIds];
    const missing = [this.hungerOfTables, this.gameCtl.getAllWishes()].map((wishes) => without(wishes, cooked)).find(({ length }) => length > 0);
    const wanted = random() < WANTED_CHANCE ? missing?.[0] : undefined;
    return wanted ?? randomOne(Object.values(cfg.get_plate_dish_db_map()))!.id;
  }
  private get hungerOfTables(): number[] {
    return this.gameCtl.player.turns.flatMap((table) => table.getEaterAllRemand());
  }

  isInReach({ y }: Pick<Point, 'y'>): boolean {
    return Math.abs(y - this.nodeMoveBegin.y) <= REACH.y;
  }
  /** Dishes on the belt that the waiter still needs for the next tables, as many as fit on their hands. */
  private get askedFor(): PlateDish[] {
    const { player } = this.gameCtl;
    const asked = without(this.hungerOfTables, player.foodIds).slice(0, player.maxAmount - player.brickAmount);
    return this.dishes.filter(({ dishId }) => asked.includes(dishId));
  }
  private nearest({ x, y }: Point): PlateDish | undefined {
    if (!this.isInReach({ y })) return undefined;
    const away = (dish: PlateDish) => Math.abs(dish.x - x);
    return this.askedFor.filter((dish) => away(dish) < REACH.x).sort((a, b) => away(a) - away(b))[0];
  }
  /** Returns the dish that the waiter can take from a position. */
  getPosCanTakeDishId(position: Point): number | undefined {
    return this.nearest(position)?.dishId;
  }
  tryTakeDish(dishId: number, position: Point): PlateDish | undefined {
    const dish = this.nearest(position);
    if (dish?.dishId !== dishId) return undefined;
    this.dishes.splice(this.dishes.indexOf(dish), 1);
    dish.opacity = 255;
    return dish;
  }
}
