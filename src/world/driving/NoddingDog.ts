import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { clamp } from '@/zvframework/tools/data';
import type { CarBody } from './CarBody';

/** `NOD`: degrees of the head at the hardest braking. `STIFF`: force of the neck's spring. `DAMPING`: how fast the nodding stops. */
const NOD = 30;
const STIFF = 90;
const DAMPING = 2.4;

/** A toy dog on the panel that nods when the car brakes or turns. */
export class NoddingDog extends Component {
  body!: CarBody;
  private head!: Node;
  private speed = 0;

  override onLoad(): void {
    this.node.addChild(picture('game/driving/dogBody')).y = 24;
    this.head = this.node.addChild(picture('game/driving/dogHead')).setPosition(3, 42);
  }
  override lateUpdate(dt: number): void {
    const time = Math.min(dt, 0.033);
    const { ahead, aside } = this.body.pull;
    this.speed += (((ahead + aside) * NOD - this.head.angle) * STIFF - this.speed * DAMPING) * time;
    this.head.angle = clamp(this.head.angle + this.speed * time, -NOD, NOD);
    this.head.y = 42 - Math.abs(this.head.angle) * 0.12;
  }
}
