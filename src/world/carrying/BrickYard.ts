import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { RoundTableProbability } from '@/zvframework/tools/random';
import type { BrickSite } from './BrickSite';
import { basketNode } from './basketNode';
import { beltNode } from './beltNode';
import { HangingBasket } from './HangingBasket';
import { ProductionLine } from './ProductionLine';

/** A kind of basket, with the weight by which it is drawn. */
export interface BasketKind {
  baseketId: number;
  weight: number;
}
/** Seconds between two new baskets. */
const BASKET_PAUSE = 1;

/** A site with belts that make bricks, and baskets that want them. Each site adds its own carriers and pay. */
export abstract class BrickYard extends Component implements BrickSite {
  // Set where the site is built
  nodeRoot!: Node;
  basketPos!: Node[];

  productionLines: ProductionLine[] = [];
  hangingBaskets: HangingBasket[] = [];
  failedOrders: HangingBasket[] = [];
  private freeBeltPlaces: Node[] = [];
  protected basketPosPool: Node[] = [];
  private canUseBasketIds: BasketKind[] = [];
  private generateBasketUsedTime = BASKET_PAUSE;

  abstract finishOrder(basket: HangingBasket): void;
  get largestOrder(): number {
    return Number.POSITIVE_INFINITY;
  }
  payFor(worth: number): number {
    return worth;
  }
  /** Returns the kinds of baskets from which the next basket is drawn. */
  protected nextKinds(all: BasketKind[]): BasketKind[] {
    return all;
  }
  protected newBasket(basketId: number): HangingBasket {
    return new HangingBasket(basketId, this);
  }

  /**
   * Opens the site. `group`: the kinds of baskets that come. `bPatient`: only baskets without a time limit. `store`: bricks that may lie on a belt.
   */
  protected openYard(
    lines: readonly number[],
    beltPlaces: readonly Node[],
    group: number,
    { bPatient = false, store }: { bPatient?: boolean; store?: number } = {},
  ): void {
    this.freeBeltPlaces = [...beltPlaces];
    this.basketPosPool = [...this.basketPos];
    this.productionLines = lines.map((id) => new ProductionLine(id, this, store));
    this.hangingBaskets = [];
    this.canUseBasketIds = Object.values(cfg.get_move_brick_basket_db_map())
      .filter(({ goup, type }) => goup === group && !(bPatient && type === 1))
      .map(({ id, weight }) => ({ baseketId: id, weight }));
    this.generateBasketUsedTime = BASKET_PAUSE;
  }
  /** Brings a new basket after each pause, as long as fewer than `atMost` hang there. */
  protected generateHangingBasket(dt: number, atMost: number): void {
    if (this.basketPosPool.length === 0 || this.hangingBaskets.length >= atMost) return;
    this.generateBasketUsedTime += dt;
    if (this.generateBasketUsedTime < BASKET_PAUSE) return;
    this.generateBasketUsedTime = 0;
    const drawn = RoundTableProbability(this.nextKinds(this.canUseBasketIds), 'weight');
    if (drawn) this.hangingBaskets.push(this.newBasket(drawn.baseketId));
  }

  getNodeRoot(): Node {
    return this.nodeRoot;
  }
  getBasketResource(type: number): Node {
    return basketNode(type);
  }
  /** Places near the belts are taken first. */
  getBasketPosition(_basket: HangingBasket): Node {
    return this.basketPosPool.shift()!;
  }
  removeBasket(basket: HangingBasket): void {
    this.hangingBaskets = this.hangingBaskets.filter((other) => other !== basket);
    this.basketPosPool.push(basket.posNode);
    this.basketPosPool.sort((a, b) => this.basketPos.indexOf(a) - this.basketPos.indexOf(b));
  }
  faildOrder(basket: HangingBasket): void {
    this.failedOrders.push(basket);
  }
  getLineResource(): Node {
    return this.nodeRoot.addChild(beltNode(this.freeBeltPlaces.shift()!));
  }
}
