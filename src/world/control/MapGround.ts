import { ASSET, assets } from '@/engine/assets';
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { flat } from '@/kit/words';

/** Side of a painted piece of ground. */
const TILE = 1024;
const GRASS = 0xa4d86e;
/** So far beside the screen a piece is kept ready. */
const MARGIN = 320;

const tilesIn = ({ x, y, width, height }: Rect): string[] => {
  const keys: string[] = [];
  for (let column = Math.floor((x - MARGIN) / TILE); column * TILE < x + width + MARGIN; column++)
    for (let row = Math.floor((y - MARGIN) / TILE); row * TILE < y + height + MARGIN; row++) keys.push(`${column}_${row}`);
  return keys;
};
const pictureOf = (key: string): string => `map/ground/${key}`;

/** Pictures of the ground under a part of the map. */
export const groundPictures = (view: Rect): string[] =>
  tilesIn(view)
    .map(pictureOf)
    .filter((path) => assets.exists(path, ASSET.spriteFrame));

/** The painted ground: only the pieces round the screen are there. */
export class MapGround extends Node {
  private readonly tiles = new Map<string, Node>();
  /** Grass for as long as a piece is on its way: nobody walks over a black hole. */
  private readonly meadow = this.addChild(flat(GRASS).build(), -1);

  show(view: Rect): void {
    const near = new Set(tilesIn(view));
    this.meadow.active = [...near].some(
      (key) => assets.exists(pictureOf(key), ASSET.spriteFrame) && !assets.cached(pictureOf(key), ASSET.spriteFrame),
    );
    if (this.meadow.active) this.meadow.setContentSize(view.width, view.height).setPosition(view.x + view.width / 2, view.y + view.height / 2);
    for (const key of near) if (!this.tiles.has(key)) this.tiles.set(key, this.lay(key));
    for (const [key, tile] of this.tiles) {
      if (near.has(key)) continue;
      tile.destroy();
      this.tiles.delete(key);
    }
  }

  private lay(key: string): Node {
    const [column = 0, row = 0] = key.split('_').map(Number);
    const tile = new Node(key).setPosition(column * TILE, row * TILE);
    tile.setAnchorPoint(0, 0);
    if (assets.exists(pictureOf(key), ASSET.spriteFrame)) tile.addComponent(Sprite).loadSpriteFrame(pictureOf(key));
    return this.addChild(tile);
  }
}
