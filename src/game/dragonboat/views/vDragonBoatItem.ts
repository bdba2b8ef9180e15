/*
 * Fills a cell from the id of a reward. The config gives the distance and the icon, the boat
 * manager tells how far the boat is and whether the gift is ready or taken, and showStrip gets
 * these states for the strip. A tap only passes the id on to the callback in the context.
 */
import { cfg } from '@/cfg';
import { stopTweens } from '@/engine/tween';
import { showStrip } from '@/kit/strip';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { stretchOf } from '../strip';
import type prefab from './vDragonBoatItem.prefab';

/** A cell of the way: a gift, and its stretch of the river. */
export class vDragonBoatItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  id = 0;

  override onResourceLoaded(): void {
    CustomTween.rotateForever(this.nodeCanTakeSpecial, 9);
  }
  @requireResourceLoaded
  fillData(id: number): void {
    this.id = id;
    const { mgrDragonBoat: boat } = game;
    const row = cfg.get_dragon_boat_reward_db(id)!;
    const { bReached, ...stretch } = stretchOf(id, boat.getBoatDis());
    // Relies on ids without gaps: the first id that has no successor in the table counts as the
    // end of the way.
    const bLast = cfg.get_dragon_boat_reward_db(id + 1) === undefined;
    const bTaken = boat.isTakedReward(id);
    const bReady = boat.canTakeReward(id);
    const bSpecial = Boolean(row.bShowLight);
    showStrip(this, { stretch, bFirst: id === 1, bLast, bReached, bTaken, bReady, bSpecial });
    this.nodePointBack.active = !bReached;
    this.labelDis.string = String(row.dis);
    // The row's own icon comes first, then that of its first reward item.
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon ?? cfg.get_item_template_db(row.rewardParams[0]?.[0] ?? 0)?.icon ?? '');
    this.spriteIcon.node.opacity = bTaken ? 110 : 255;
    this.nodeCanTakeSpecial.active = bSpecial;
    // A gift that can be taken swells and shrinks.
    const { node } = this.spriteIcon;
    // A former fill may have left an endless tween and a changed scale on this node, so both are
    // reset before a new tween can start.
    stopTweens(node);
    node.scale = 1;
    if (bReady) CustomTween.scaleForever(node, 0.5, 0.16);
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.id);
  }
}
