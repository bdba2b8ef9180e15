import type { Node } from '@/engine/node';
import type { HangingBasket } from './HangingBasket';

/** What baskets and belts need of the site on which they are. */
export interface BrickSite {
  /** Everything that stands on the site hangs here. */
  getNodeRoot(): Node;
  /** A fresh basket: 0 waits, 1 has a clock. */
  getBasketResource(type: number): Node;
  /** Takes a free place out of the site's; `removeBasket` gives it back. */
  getBasketPosition(basket: HangingBasket): Node;
  /** Most bricks of a kind that a basket may want. */
  readonly largestOrder: number;
  /** 元 for a full basket whose bricks are worth so much. */
  payFor(worth: number): number;
  finishOrder(basket: HangingBasket): void;
  faildOrder(basket: HangingBasket): void;
  removeBasket(basket: HangingBasket): void;
  /** A fresh belt, at the next free place. */
  getLineResource(): Node;
}
