import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';

/** The mark on the ground at the place to which the player is going. */
export class GoalMark extends Node {
  private readonly ring = this.addChild(new Node('ring'));

  constructor() {
    super('goal');
    this.ring.addComponent(Sprite).loadSpriteFrame('map/roleRing');
    this.active = false;
  }

  show({ x, y }: Point): void {
    this.setPosition(x, y);
    this.active = true;
    stopTweens(this.ring);
    Object.assign(this.ring, { scale: 1.5, opacity: 0 });
    tween(this.ring)
      .to(0.2, { scale: 0.7, opacity: 230 }, ease.quadOut)
      .call(() => tween(this.ring).to(0.5, { scale: 0.82 }, ease.sineInOut).to(0.5, { scale: 0.7 }, ease.sineInOut).repeat().start())
      .start();
  }
  hide(): void {
    if (!this.active) return;
    stopTweens(this.ring);
    this.active = false;
  }
}
