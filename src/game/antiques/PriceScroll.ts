import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { name, type Place, settle } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { QUESTIONS } from './deals';

const INK = 0x33404f;
const WASH = 0x6d7a88;
const [LINE, DOT, NEWEST] = [5, 5.5, 8];
/** Steps in which the newest line is drawn. */
const STEPS = 15;
const STEP = 1 / 30;

/** Draws a price that rises and falls as a ridge of hills, from the fee to the last answer. */
export class PriceScroll extends Component {
  /** Called with the place of the newest price, measured from the lower left corner: the figure of the player walks there. */
  fOnStep: ((at: Point) => void) | null = null;
  private readonly wash = this.layer();
  private readonly ink = this.layer();

  private layer(): Graphics {
    const graphics = new Node().addComponent(Graphics);
    Object.assign(graphics, { strokeColor: INK, lineWidth: LINE });
    return graphics;
  }
  /** Adds the layers, once the node has its size. */
  unroll(): void {
    for (const { node } of [this.wash, this.ink]) {
      this.node.addChild(node);
      node.setPosition(-this.node.width / 2, -this.node.height / 2);
    }
  }

  /** Draws all prices, the newest as a growing line. `painted` is called when that line is complete. */
  draw(prices: readonly number[], painted?: () => void): void {
    const { width, height } = this.node;
    const fee = prices[0]!;
    const low = Math.min(fee / 2, ...prices);
    const high = Math.max(fee * 1.5, ...prices);
    const points = prices.map((price, i) => ({ x: (i * width) / QUESTIONS, y: ((price - low) * height) / (high - low) }));
    const last = points.at(-1)!;
    const before = points.at(-2);
    if (!before) {
      this.paint([], last);
      return;
    }
    let steps = 0;
    const stroke = (): void => {
      steps++;
      const part = steps / STEPS;
      this.paint(points.slice(0, -1), { x: before.x + (last.x - before.x) * part, y: before.y + (last.y - before.y) * part }, part === 1);
      if (part === 1) painted?.();
    };
    tween(this.node).delay(STEP).call(stroke).repeat(STEPS).start();
  }
  private paint(done: readonly Point[], at: Point, bMark = true): void {
    const ridge = [...done, at];
    this.wash.clear();
    this.ink.clear();
    if (done.length > 0) {
      Object.assign(this.wash, { fillColor: WASH, fillAlpha: 0.38 });
      this.wash.polygon([{ x: 0, y: 0 }, ...ridge, { x: at.x, y: 0 }]).fill();
      this.ink.moveTo(ridge[0]!.x, ridge[0]!.y);
      for (const { x, y } of ridge.slice(1)) this.ink.lineTo(x, y);
      this.ink.stroke();
      this.ink.fillColor = INK;
      for (const { x, y } of done) this.ink.circle(x, y, DOT);
      this.ink.fill();
    }
    if (bMark) {
      this.ink.fillColor = color.leaf;
      this.ink.circle(at.x, at.y, NEWEST).fill();
    }
    this.fOnStep?.(at);
  }
}

export const priceScroll = <const N extends string>(field: N, place: Place & { width: number; height: number }): Piece<{ [K in N]: PriceScroll }> =>
  piece(() => {
    const node = settle(new Node(), place);
    const control = node.addComponent(PriceScroll);
    control.unroll();
    return name(node, field, control, place);
  });
