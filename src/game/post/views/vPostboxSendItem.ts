/*
 * Shows one place for an item, filled or empty, and passes a press on to the owner. Both null and
 * a gift whose id thingOf doesn't know count as empty. Each fill sets both backgrounds, so a cell
 * can change either way.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Gift } from '../letter';
import { thingOf } from '../slots';
import type prefab from './vPostboxSendItem.prefab';

export class vPostboxSendItem extends view<typeof prefab, { fOnClick?(): void }>() {
  @requireResourceLoaded
  fillData(gift: Gift | null): void {
    const thing = gift && thingOf(gift[0]);
    this.nodeBgEmpty.active = !thing;
    this.nodeBgFull.active = Boolean(thing);
    this.spriteIcon.node.active = Boolean(thing);
    if (thing) this.spriteIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.labelCount.string = thing ? `x${gift[1]}` : '';
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.();
  }
}
