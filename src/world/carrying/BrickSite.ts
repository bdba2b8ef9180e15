import type { Node } from '@/engine/node';
import type { HangingBasket } from './HangingBasket';

/** What baskets and belts need from the site on which they are. */
export interface BrickSite {
  /** Returns the parent of everything that stands on the site. */
  getNodeRoot(): Node;
  /** Returns a new basket. `type`: 0 waits for as long as it takes, 1 has a time limit. */
  getBasketResource(type: number): Node;
  /** Takes one of the site's free places; `removeBasket` gives it back. */
  getBasketPosition(basket: HangingBasket): Node;
  /** Most bricks of a kind that a basket may want. */
  readonly largestOrder: number;
  /** Returns the 元 for a full basket whose bricks are worth `worth`. */
  payFor(worth: number): number;
  finishOrder(basket: HangingBasket): void;
  faildOrder(basket: HangingBasket): void;
  removeBasket(basket: HangingBasket): void;
  /** Returns a new belt at the next free place. */
  getLineResource(): Node;
}
