import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { Figure } from '@/kit/figure';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { Speaking } from '@/world/stage/Speaking';

const SCALE = 0.4;
/** Map units along and across the road within which a person speaks to the car. */
const NEAR = { x: 240, y: 200 } as const;

/** A neighbour on the pavement who looks at the learner's car, and comments on it once. */
export class Onlooker extends Component {
  who = '';
  says = '';
  car!: DrivingTest2Car;
  private readonly figure = new Node();

  override onLoad(): void {
    this.node.addChild(this.figure).addComponent(Figure).show(this.who, 'idle');
    this.figure.scale = SCALE;
    this.node.addComponent(Speaking).head = 112;
  }
  override update(): void {
    const { body } = this.car;
    const way = body.x - this.node.x;
    this.figure.scaleX = way > 0 ? -SCALE : SCALE;
    if (!this.says || Math.abs(way) > NEAR.x || Math.abs(body.y - this.node.y) > NEAR.y) return;
    this.node.getComponent(Speaking)!.say(this.says, 2.6);
    this.says = '';
  }
}
