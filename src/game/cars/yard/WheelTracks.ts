import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { LAYER, PAINT } from '@/world/driving/ground';
import { partAt } from '@/world/driving/pose';

/** Dots of each wheel. */
const DOTS = 7;
/** Units between two dots. */
const STEP = 21;
/** Units between a dot and a line within which the line lights up. */
const NEAR = 9;
/** Colours of the left and the right wheel's dots. */
const INKS = [0x7dffb0, 0xffe08a] as const;
const LIT = 0xffc53a;

/** Dots where the leading wheels will roll if the steering wheel stays as it is. A line in their way lights up before it is touched. */
export class WheelTracks extends Component {
  car!: DrivingTest2Car;
  lines: readonly Node[] = [];
  private dots: Node[] = [];

  override onLoad(): void {
    this.dots = Array.from({ length: INKS.length * DOTS }, (_, i) => {
      const dot = this.node.addChild(picture('game/driving/dot'), LAYER.flat + 1);
      return Object.assign(dot, { color: INKS[i % INKS.length], opacity: 230 - 13 * i });
    });
  }
  override lateUpdate(): void {
    const { car, dots } = this;
    const { axle, gearState } = car;
    const bRolls = gearState !== 'P';
    const [way, end] = gearState === 'R' ? [-STEP, axle.back] : [STEP, axle.front];
    const poses = bRolls ? Array.from({ length: DOTS }, (_, i) => car.poseAfter(way * (1.5 + i))) : [];
    for (const [i, dot] of dots.entries()) {
      dot.active = bRolls;
      if (bRolls) Object.assign(dot, partAt(poses[Math.floor(i / 2)]!, end, i % 2 ? axle.side : -axle.side));
    }
    for (const line of this.lines) {
      // A red line has already been touched.
      if (line.color !== color.tomato) line.color = bRolls && this.leadsOver(line) ? LIT : PAINT;
    }
  }
  private leadsOver(line: Node): boolean {
    const turn = (line.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    return this.dots.some(({ x, y }) => {
      const [dx, dy] = [x - line.x, y - line.y];
      return Math.abs(dy * cos - dx * sin) < NEAR && Math.abs(dx * cos + dy * sin) < line.width / 2 + NEAR;
    });
  }
}
