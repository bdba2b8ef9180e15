import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { Speaking } from '@/world/stage/Speaking';
import { pDistance } from '@/zvframework/tools/geometry';

/** `CLASS`: 文老师, the children on the rope, and the animals that follow. `LAST` and `DUCK`: index of the last child and of the first animal. */
const CLASS = ['NPCTeacher', 'p16', 'p15', 'p2', 'p9', 'duck', 'chick', 'chick', 'chick'];
const LAST = 4;
const DUCK = 5;
const APART = 30;
const ROPE = 0xffc53a;
const HANDS = 22;
/** Map units a second: walking, and running when the car comes near. */
const WALKING_SPEED = 74;
const RUNNING_SPEED = 300;
/** `FAR`: map units between the class and a moving car before the class begins to cross. `NEAR`: within this distance it runs. */
const FAR = 620;
const NEAR = 300;
const PAUSE = 6;
const BIG = 0.34;

/** A school class that crosses the road of the driving test. It waits or runs, so that no car can hit it. */
export class ClassOnRope extends Component {
  x = 0;
  from = 0;
  to = 0;
  car!: DrivingTest2Car;
  private people: Node[] = [];
  private rope: Node[] = [];
  /** Map units that the first person has gone since the kerb. */
  private way = 0;
  private direction = 1;
  private wait = 1;

  override onLoad(): void {
    this.people = CLASS.map((who, i) => {
      const node = this.node.addChild(new Node(who));
      const figure = node.addChild(new Node());
      figure.scale = i === 0 || i >= DUCK ? BIG : BIG * 0.74;
      figure.addComponent(Figure).show(who, 'idle');
      return node;
    });
    this.people[LAST]!.addComponent(Speaking).head = 84;
    this.people[DUCK]!.addComponent(Speaking).head = 52;
    this.rope = Array.from({ length: LAST }, () => {
      const piece = this.node.addChild(picture('2d/ui/_common/singleColor', { width: 1, height: 3 }, 'sliced')).setAnchorPoint(0, 0.5);
      return Object.assign(piece, { color: ROPE });
    });
    this.place();
  }

  override update(dt: number): void {
    const { car } = this;
    const distance = Math.abs(car.body.x - this.x);
    const bMoves = Math.abs(car.speedPerHour) > 1;
    const whole = this.from - this.to + CLASS.length * APART;
    if (this.wait > 0) {
      this.wait -= dt;
      return;
    }
    if (this.way === 0) {
      if (bMoves && distance < FAR) return;
      this.act('walk');
    }
    const before = this.way;
    this.way += (bMoves && distance < NEAR ? RUNNING_SPEED : WALKING_SPEED) * dt;
    const comesBy = (share: number) => before < whole * share && this.way >= whole * share;
    if (comesBy(0.5)) this.people[LAST]!.getComponent(Speaking)!.say('等等，鞋带！', 2);
    if (comesBy(0.72)) this.people[DUCK]!.getComponent(Speaking)!.say('嘎。', 1.5);
    if (this.way >= whole) {
      this.way = 0;
      this.direction *= -1;
      this.wait = PAUSE;
      this.act('idle');
    }
    this.place();
  }
  private act(motion: string): void {
    for (const { children } of this.people) children[0]!.getComponent(Figure)?.show(children[0]!.parent!.name, motion);
  }
  private place(): void {
    const [start, end] = this.direction > 0 ? [this.from, this.to] : [this.to, this.from];
    const step = Math.sign(end - start);
    for (const [i, person] of this.people.entries()) {
      const gone = Math.max(0, Math.min(Math.abs(end - start), this.way - i * APART));
      // The class walks in pairs.
      person.setPosition(this.x - 36 + i * 9 + (i % 2 ? 17 : -17), start + step * gone);
      person.zIndex = Math.round(-person.y);
    }
    for (const [i, piece] of this.rope.entries()) {
      const [a, b] = [this.people[i]!, this.people[i + 1]!];
      piece.setPosition(a.x, a.y + HANDS);
      piece.width = pDistance(b, a);
      piece.angle = (Math.atan2(b.y - a.y, b.x - a.x) * 180) / Math.PI;
      piece.zIndex = Math.min(a.zIndex, b.zIndex) + 1;
    }
  }
}
