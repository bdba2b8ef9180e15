import { cfg } from '@/cfg';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { stopTweens } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { stretchOf } from '../strip';
import type prefab from './vDragonBoatItem.prefab';

const fill = ({ node }: Sprite, width: number): void => {
  node.width = width;
  node.active = width >= 1;
};

/** A gift on the bank, and the piece of river below it. */
export class vDragonBoatItem extends view<typeof prefab, { fOnClick?(id: number): void }>() {
  id = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    CustomTween.rotateForever(this.nodeCanTakeSpecial, 9);
  }
  @requireResourceLoaded
  fillData(id: number): void {
    this.id = id;
    const { mgrDragonBoat: boat } = game;
    const row = cfg.get_dragon_boat_reward_db(id)!;
    const bLast = cfg.get_dragon_boat_reward_db(id + 1) === undefined;
    const { body, begin, end, bReached } = stretchOf(id, boat.getBoatDis());
    fill(this.spriteDisFront, body);
    this.nodeBeginBg.active = id === 1;
    fill(this.nodeBgFront, begin);
    this.nodeEndBg.active = bLast;
    fill(this.nodeBgEnd, end);
    this.nodePointFront.active = bReached;
    this.nodePointBack.active = !bReached;

    const bTaken = boat.isTakedReward(id);
    const bReady = boat.canTakeReward(id);
    this.labelDis.string = String(row.dis);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon ?? cfg.get_item_template_db(row.rewardParams[0]?.[0] ?? 0)?.icon ?? '');
    this.spriteIcon.node.opacity = bTaken ? 110 : 255;
    this.nodeTaked.active = bTaken;
    this.nodeLock.active = !bTaken && !bReady;
    this.nodeCanTakeSpecial.active = Boolean(row.bShowLight);
    this.nodeSpecialBg.active = Boolean(row.bShowLight);
    this.nodeSimpleBg.active = !row.bShowLight;
    // What waits to be taken can't keep still.
    const { node } = this.spriteIcon;
    stopTweens(node);
    node.scale = 1;
    if (bReady) CustomTween.scaleForever(node, 0.5, 0.16);
  }
  onTouchButtonItem(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClick?.(this.id);
  }
}
