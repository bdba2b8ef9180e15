import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';

/** The conveyor belt: two pictures that follow each other in a loop. */
export class ComSubwayTransportBelt extends Component {
  belt1!: Node;
  belt2!: Node;
  /** Units a second. */
  speed = 50;

  tryUpdate(dt: number): void {
    const { belt1, belt2 } = this;
    for (const belt of [belt1, belt2]) belt.x += this.speed * dt;
    for (const [belt, other] of [
      [belt1, belt2],
      [belt2, belt1],
    ] as const)
      if (belt.x >= this.node.width) belt.x = other.x - belt1.width;
  }
}
