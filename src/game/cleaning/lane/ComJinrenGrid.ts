/*
 * Shows one point of the plan as a picture that grows in after a delay and changes between a plain
 * and a lit look. `pointType` must be set before the point is lit, since the picture's name is
 * built from it.
 */
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { point_type } from '../codes';
import type { JinrenPointRow } from '../rows';

/**
 * The start has no picture here, so `TagType` leaves it out.
 */
const names = { [point_type.reward]: 'reward', [point_type.event]: 'event', [point_type.supply]: 'supply', [point_type.task]: 'task' } as const;
export type TagType = keyof typeof names;

/** A point on the plan. It pops up when the wave from the start reaches it, and is lit while the route passes it. */
export class ComJinrenGrid extends Component {
  pointConfig!: JinrenPointRow;
  pointType!: TagType;
  private bActive = false;

  static picture(type: TagType, bActive = false): string {
    return `game/sweeping/${names[type]}${bActive ? 'On' : ''}`;
  }
  private get body(): Node {
    return this.node;
  }
  showTagAnim(seconds: number): void {
    this.body.scale = 0;
    tween(this.body).delay(seconds).to(0.3, { scaleX: 0.9, scaleY: 0.9 }, ease.backOut).start();
  }
  showTagActive(bActive: boolean): void {
    // Repeated calls with the same state must not restart the pop.
    if (bActive === this.bActive) return;
    this.bActive = bActive;
    show(this.node.getComponent(Sprite)!, ComJinrenGrid.picture(this.pointType, bActive));
    // The entrance may still be running and would go on changing the scale set below.
    stopTweens(this.body);
    this.body.scale = bActive ? 1.4 : 0.9;
    if (bActive) tween(this.body).to(0.25, { scaleX: 1.08, scaleY: 1.08 }, ease.backOut).start();
  }
}
