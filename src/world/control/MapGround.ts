import { ASSET, assets } from '@/engine/assets';
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** So far beside the screen a piece is kept ready: a second and a half on the quickest wheels. */
const MARGIN = 512;
interface Pieces {
  folder: string;
  /** Side of a piece in map units. */
  side: number;
}
const NEAR: Pieces = { folder: 'map/ground', side: 1024 };
/** The same from far above, in a few pieces. */
const FAR: Pieces = { folder: 'map/far', side: 8192 };

function piecesIn({ folder, side }: Pieces, { x, y, width, height }: Rect): Map<string, Rect> {
  const found = new Map<string, Rect>();
  for (let column = Math.floor((x - MARGIN) / side); column * side < x + width + MARGIN; column++)
    for (let row = Math.floor((y - MARGIN) / side); row * side < y + height + MARGIN; row++) {
      const path = `${folder}/${column}_${row}`;
      if (assets.exists(path, ASSET.spriteFrame)) found.set(path, { x: column * side, y: row * side, width: side, height: side });
    }
  return found;
}

/** Pictures of the ground under a part of the map. */
export const groundPictures = (view: Rect): string[] => [FAR, NEAR].flatMap((pieces) => [...piecesIn(pieces, view).keys()]);

/** One kind of pieces; only those round the screen are there. */
class Layer extends Node {
  private readonly laid = new Map<string, Node>();

  constructor(private readonly pieces: Pieces) {
    super(pieces.folder);
  }
  /** Whether all that can be seen is there. */
  show(view: Rect): boolean {
    const near = piecesIn(this.pieces, view);
    for (const [path, place] of near) if (!this.laid.has(path)) this.laid.set(path, this.lay(path, place));
    for (const [path, node] of this.laid) {
      if (near.has(path)) continue;
      node.destroy();
      this.laid.delete(path);
    }
    return [...near.keys()].every((path) => assets.cached(path, ASSET.spriteFrame));
  }
  private lay(path: string, { x, y }: Rect): Node {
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
