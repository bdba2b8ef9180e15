import { ASSET, assets } from '@/engine/assets';
import type { Point, Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Map units beside the screen in which pieces are kept ready: a second and a half on the quickest wheels. */
const MARGIN = 512;
interface Pieces {
  folder: string;
  /** Side of a piece in map units. */
  side: number;
}
const NEAR: Pieces = { folder: 'map/ground', side: 1024 };
/** The ground from far above, in a few pieces. */
const FAR: Pieces = { folder: 'map/far', side: 8192 };

type Span = readonly [left: number, right: number, bottom: number, top: number];
/** The columns and rows under a view; the last ones are the first that are not needed. */
const spanOf = ({ side }: Pieces, { x, y, width, height }: Rect): Span => [
  Math.floor((x - MARGIN) / side),
  Math.ceil((x + width + MARGIN) / side),
  Math.floor((y - MARGIN) / side),
  Math.ceil((y + height + MARGIN) / side),
];
function piecesIn({ folder, side }: Pieces, [left, right, bottom, top]: Span): Map<string, Point> {
  const found = new Map<string, Point>();
  for (let column = left; column < right; column++)
    for (let row = bottom; row < top; row++) {
      const path = `${folder}/${column}_${row}`;
      if (assets.exists(path, ASSET.spriteFrame)) found.set(path, { x: column * side, y: row * side });
    }
  return found;
}

/** Pictures of the ground under a part of the map. */
export const groundPictures = (view: Rect): string[] => [FAR, NEAR].flatMap((pieces) => [...piecesIn(pieces, spanOf(pieces, view)).keys()]);

/** One kind of pieces; only those round the screen are there. */
class Layer extends Node {
  private readonly laid = new Map<string, Node>();
  private span: Span = [0, 0, 0, 0];
  /** Pictures that are still on their way. */
  private coming: string[] = [];

  constructor(private readonly pieces: Pieces) {
    super(pieces.folder);
  }
  /** Whether all that can be seen is there. */
  show(view: Rect): boolean {
    const span = spanOf(this.pieces, view);
    if (span.some((edge, i) => edge !== this.span[i])) this.change(span);
    if (this.coming.length > 0) this.coming = this.coming.filter((path) => !assets.cached(path, ASSET.spriteFrame));
    return this.coming.length === 0;
  }
  private change(span: Span): void {
    this.span = span;
    const near = piecesIn(this.pieces, span);
    for (const [path, place] of near) if (!this.laid.has(path)) this.laid.set(path, this.lay(path, place));
    for (const [path, node] of this.laid) {
      if (near.has(path)) continue;
      node.destroy();
      this.laid.delete(path);
    }
    this.coming = [...near.keys()];
  }
  private lay(path: string, { x, y }: Point): Node {
    const node = new Node(path).setPosition(x, y);
    node.setAnchorPoint(0, 0);
    node.addComponent(Sprite).loadSpriteFrame(path);
    return this.addChild(node);
  }
}

/** The painted ground. For as long as a piece is on its way one sees it as from far above: nobody walks over a hole, or over grass where a road is. */
export class MapGround extends Node {
  private readonly far = this.addChild(new Layer(FAR));
  private readonly near = this.addChild(new Layer(NEAR));

  show(view: Rect): void {
    const bWhole = this.near.show(view);
    this.far.show(view);
    this.far.active = !bWhole;
  }
}
