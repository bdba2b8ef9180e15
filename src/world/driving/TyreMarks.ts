import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { CarBody } from './CarBody';

/** Forces from which on tyres leave marks, when braking and in bends. See `CarBody.pull`. */
const BRAKING = 0.7;
const SLIDING = 0.75;
/** `MARK_GAP`: units between two marks. `MAX_MARKS`: marks at a time; the oldest are used again. */
const MARK_GAP = 9;
const MAX_MARKS = 70;
const MARK = { width: 7, height: 12, color: 0x4a4268, opacity: 76 } as const;
/** Above the ground and its paint, below all that stands on it. */
const LAYER = -17_000;
const SECONDS = 4;

/** Leaves tyre marks after hard braking and in fast bends. They fade. */
export class TyreMarks extends Component {
  body!: CarBody;
  ground!: Node;
  private readonly marks: Node[] = [];
  private next = 0;
  private way = 0;

  override lateUpdate(dt: number): void {
    const { car, pull } = this.body;
    this.way += Math.abs(car.curSpeed) * dt;
    const bHeld = (car.bActiveBrake && Math.abs(pull.ahead) > BRAKING) || Math.abs(pull.aside) > SLIDING;
    if (!bHeld || this.way < MARK_GAP) return;
    this.way = 0;
    for (const wheel of [car.backWheelLeft, car.backWheelRight]) this.leave(wheel);
  }
  private leave({ x, y, angle }: Node): void {
    const mark = (this.marks[this.next] ??= this.ground.addChild(picture('2d/ui/_common/singleColor', MARK, 'sliced'), LAYER));
    this.next = (this.next + 1) % MAX_MARKS;
    stopTweens(mark);
    Object.assign(mark, { x, y, angle, color: MARK.color, opacity: MARK.opacity });
    tween(mark)
      .delay(SECONDS / 2)
      .to(SECONDS / 2, { opacity: 0 })
      .start();
  }
}
