/*
 * Mirrors the second-hand manager in a small bar: refresh shows the load against its limit, then
 * either a button naming the next seller or a line telling when new offers come. It keeps no state
 * of its own.
 */
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import type prefab from './vHudSecondHand.prefab';

/** The controls for collecting second-hand items in the street. */
export class vHudSecondHand extends hudPart<typeof prefab>() {
  protected override refresh(): void {
    const { mgrSecondHand } = game;
    this.labelAmount.string = `${mgrSecondHand.getThings().length}/${mgrSecondHand.MOST}`;
    const next = mgrSecondHand.getNextSeller();
    this.buttonNext.node.active = next !== undefined;
    this.labelNext.string = `问问${next?.npcName ?? ''}`;
    this.labelWait.node.active = next === undefined;
    this.labelWait.string = `街坊在翻箱底，${mgrSecondHand.tellNextOffers()}有新的`;
  }
  onTouchButtonNext(): void {
    // Looked up again, because the seller may have changed since the last refresh.
    const next = game.mgrSecondHand.getNextSeller();
    if (next) leadTo(next.npcTag);
  }
  onTouchButtonStop(): void {
    game.mgrSecondHand.changeSecondHandState();
  }
}
