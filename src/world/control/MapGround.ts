import { ASSET, assets } from '@/engine/assets';
import type { Point, Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Map units around the screen in which pieces are loaded in advance: a second and a half on the fastest vehicle. */
const MARGIN = 512;
interface Pieces {
  folder: string;
  /** Side of a piece in map units. */
  side: number;
}
const NEAR: Pieces = { folder: 'map/ground', side: 1024 };
/** The whole ground in a few pieces with little detail. */
const FAR: Pieces = { folder: 'map/far', side: 8192 };

type Span = readonly [left: number, right: number, bottom: number, top: number];
/** Columns and rows of the pieces under a view. `right` and `top` are the first that aren't needed. */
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

/** Returns the paths of all ground pictures under a part of the map. */
export const groundPictures = (view: Rect): string[] => [FAR, NEAR].flatMap((pieces) => [...piecesIn(pieces, spanOf(pieces, view)).keys()]);

/** The ground in pieces of one kind. Only those around the screen exist. */
class Layer extends Node {
  private readonly laid = new Map<string, Node>();
  private span: Span = [0, 0, 0, 0];
  /** Pictures that are still being loaded. */
  private coming: string[] = [];

  constructor(private readonly pieces: Pieces) {
    super(pieces.folder);
  }
  /** Updates the pieces for this view. Returns whether all of them are loaded. */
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

/**
 * The painted ground. While detailed pieces are still being loaded, the rough ones are shown, so that there is never a hole and the player can see
 * every road.
 */
export class MapGround extends Node {
  private readonly far = this.addChild(new Layer(FAR));
  private readonly near = this.addChild(new Layer(NEAR));

  show(view: Rect): void {
    const bWhole = this.near.show(view);
    this.far.show(view);
    this.far.active = !bWhole;
  }
}
