import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { picture, skin } from '@/kit/build';
import type { WoodShape } from '../mgrMaterialsFactory';

interface Kind {
  woodName: string;
  /** 元 for each unit of weight. */
  unitPrice: number;
  look: string;
}
/** Kinds of logs, by the prefab in their rows. */
const kinds: Record<string, Kind> = {
  woodPoplar: { woodName: '白杨', unitPrice: 0.42, look: 'poplar' },
  woodPine: { woodName: '老红松', unitPrice: 0.56, look: 'pine' },
  woodElm: { woodName: '榆木', unitPrice: 0.75, look: 'elm' },
  woodWalnut: { woodName: '黑胡桃', unitPrice: 1.03, look: 'walnut' },
};
/** Weight of a piece: length times height, divided by this. */
const LIGHTNESS = 250;
const KNOT = { width: 52, height: 40 } as const;
/** Pieces shorter than this are waste. */
const WASTE = 10;
/** The end of a log with its rings: width as a part of the height, and distance of its middle from the end. */
const RINGS = { width: 0.32, inside: 3 } as const;
/** Least visible width of a knot that counts. */
const SLIVER = 3;
/** Heights at which a knot is checked, as parts of its half height. */
const ROWS = [-0.8, -0.4, 0, 0.4, 0.8] as const;

/** A piece cut off the log. x is its middle, from the middle of the whole log. */
export interface Piece {
  bFlaw: boolean;
  resource: Node;
  weight: number;
  width: number;
  x: number;
}

/** A log with its knots. It is cut from the right end; `leftMask` shows the rest. */
export class ComWood extends Component {
  woodIdx = -1;
  woodName = '';
  unitPrice = 0;
  leftMask!: Node;
  woodActive!: Node;
  private look = '';
  private shape!: WoodShape;
  /** The length that is left, and the place of the last cut. */
  private rest = 0;
  private cut = 0;

  /** The node's middle is that of the whole log, also after cuts. */
  initData(shape: WoodShape): void {
    const { woodName, unitPrice, look } = kinds[shape.prefabUrl] ?? kinds.woodPoplar!;
    Object.assign(this, { shape, woodName, unitPrice, look, rest: shape.width });
    this.node.setContentSize(shape.width, shape.height);
    this.woodActive = this.node.addChild(skin('inset', shape.width + 46, shape.height + 34));
    this.woodActive.color = 0xffd65c;
    this.woodActive.active = false;
    this.leave(shape.width);
  }
  setWoodActive(bActive: boolean): void {
    this.woodActive.active = bActive;
  }

  /** Sets the cut at a distance from the middle. False when the saw misses the log. */
  cutting(sawX: number): boolean {
    this.cut = sawX + this.shape.width / 2;
    return this.cut > 1 && this.cut < this.rest - 1;
  }
  /** Cuts off the part on the right. */
  moveRightMask(): Piece {
    const piece = this.piece(this.cut, this.rest);
    this.leave(this.cut);
    return piece;
  }
  /** Takes the whole rest. */
  moveLeftMask(): Piece {
    const piece = this.piece(0, this.rest);
    this.leave(0);
    return piece;
  }
  checkLeftHaveFlaw(): boolean {
    return this.rest >= WASTE && this.hasFlaw(0, this.rest);
  }
  tryDestroy(): void {
    if (this.node.isValid) this.node.destroy();
  }

  /** Whether a knot is visible in a stretch. The part hidden by the rings at the end doesn't count. */
  private hasFlaw(from: number, to: number): boolean {
    const { flaws, height } = this.shape;
    const chord = (part: number) => Math.sqrt(Math.max(0, 1 - part ** 2));
    return flaws.some(({ x, y, scale }) =>
      ROWS.some((row) => {
        const half = (KNOT.width / 2) * scale * chord(row);
        const bark = to - RINGS.inside - (RINGS.width / 2) * height * chord((y + (row * KNOT.height * scale) / 2) / (height / 2));
        return Math.min(x + half, bark) - Math.max(x - half, from) > SLIVER;
      }),
    );
  }
  private piece(from: number, to: number): Piece {
    const width = to - from;
    return {
      bFlaw: width >= WASTE && this.hasFlaw(from, to),
      resource: this.section(from, to),
      weight: width < WASTE ? 0 : (width * this.shape.height) / LIGHTNESS,
      width,
      x: (from + to - this.shape.width) / 2,
    };
  }
  private leave(length: number): void {
    this.leftMask?.destroy();
    this.rest = length;
    this.leftMask = this.section(0, length);
    this.leftMask.name = 'leftMask';
    this.leftMask.x = (length - this.shape.width) / 2;
    this.node.addChild(this.leftMask, 1);
  }
  /** The picture of a stretch: wood, knots, and the rings at its end. */
  private section(from: number, to: number): Node {
    const width = Math.max(0, to - from);
    const { height, flaws } = this.shape;
    const node = new Node().setContentSize(width, height);
    if (width < 1) return node;
    node.addChild(picture(`game/woodworks/log-${this.look}`, { width: Math.max(width, 44), height }, 'sliced'));
    const inside = node.addChild(new Node()).setContentSize(width, height);
    inside.clip = inside.localBounds;
    for (const { icon, x, y, scale } of flaws) {
      const knot = picture(icon, { width: KNOT.width * scale, height: KNOT.height * scale });
      inside.addChild(knot).setPosition(x - (from + to) / 2, y);
    }
    node
      .addChild(picture(`game/woodworks/end-${this.look}`, { width: height * RINGS.width, height: height - 5 }))
      .setPosition(width / 2 - RINGS.inside, 1);
    return node;
  }
}
