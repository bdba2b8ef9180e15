/*
 * Fills the cells of an already built row, finding them by name, so that the same nodes can show
 * one wish after another.
 */
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Gift } from '../letter';
import { thingOf } from '../slots';

/** Shows the items of a wish in the places that `wishItems` has made. */
export function showWish(places: Node, wish: readonly Gift[]): void {
  const cells: Node[] = [];
  places.walk((node) => node.name === 'cell' && cells.push(node));
  for (const [i, cell] of cells.entries()) {
    // A missing entry becomes id 0, which hides its cell: [[5, 2]] puts x2 into the first cell if
    // `thingOf(5)` finds something, and the others disappear.
    const [id, amount] = wish[i] ?? [0, 0];
    const thing = id ? thingOf(id) : null;
    cell.active = thing !== null;
    if (!thing) continue;
    cell.getChildByName('icon')!.getComponent(Sprite)!.loadSpriteFrameAdaptDouble(thing.icon);
    cell.getChildByName('amount')!.getComponent(Label)!.string = `x${amount}`;
  }
}
