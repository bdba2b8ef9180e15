import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';

/** Three things lie in a row, and each row lies on the gaps of the one below. */
const [IN_ROW, ROWS] = [3, 4] as const;
const MAX_THINGS = IN_ROW * ROWS;
const THING = 46;
const place = (i: number) => {
  const row = Math.floor(i / IN_ROW);
  return { x: -26 + (i % IN_ROW) * 32 + (row % 2) * 12, y: 84 + row * 21 + (i % 2) * 5, angle: ((i * 23) % 30) - 14 };
};

/** A trolley with its goods. Its origin is between the wheels, its handle at the left. */
export class Trolley extends Node {
  private readonly things: Node[] = [];

  constructor() {
    super('trolley');
    const half = (which: string, layer: number) => {
      const drawn = this.addChild(picture(`game/flashsale/${which}`), layer);
      drawn.setPosition(0, 50);
    };
    half('trolleyBack', 0);
    half('trolleyFront', MAX_THINGS + 1);
  }

  get count(): number {
    return this.things.length;
  }
  /** Fills the trolley up to `share`, 0 to 1. New things lie on top and show `icon`. */
  fill(share: number, icon: string): void {
    const count = Math.max(0, Math.min(MAX_THINGS, Math.ceil(share * MAX_THINGS)));
    while (this.things.length > count) this.things.pop()!.destroy();
    while (this.things.length < count) {
      const i = this.things.length;
      const thing = this.addChild(picture(icon, { width: THING, height: THING }), 1 + i);
      Object.assign(thing, place(i));
      thing.scale = 0.5;
      tween(thing).to(0.16, { scale: 1 }).start();
      this.things.push(thing);
    }
  }
  /** Lets the trolley give a little under what lands in it. */
  shake(): void {
    const size = Math.abs(this.scaleX);
    this.scaleY = size;
    tween<Node>(this)
      .to(0.06, { scaleY: size * 0.94 })
      .to(0.1, { scaleY: size })
      .start();
  }
}
