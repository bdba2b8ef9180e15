/*
 * Stands up to eight figures in each of two rows, one repeating the first figure and the other
 * using different ones, and shows how many pictures and sheets the asset manifest lists. Tiles of
 * the ground are added on request through `tryShowMap`, which remembers them so that a second
 * request only makes the tile visible again.
 */
import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { scene } from '@/zvframework/view/view';
import type prefab from './TestDrawcall.prefab';

const TILE = 512;
const FIGURES = 8;

/** Compares drawing the same figure many times with drawing many different ones. */
export class TestDrawcall extends scene<typeof prefab>() {
  private readonly tiles = new Map<string, Node>();

  override onResourceLoaded(): void {
    // Makes the scene reachable from the console, for example for `testRoot.tryShowMap(0, 1)`.
    Reflect.set(globalThis, 'testRoot', this);
    const figures = Object.keys(cfg.get_spine_db_map()).slice(0, FIGURES);
    for (const [i, id] of figures.entries()) {
      this.stand(this.sameSpines, figures[0]!, i);
      this.stand(this.differentSpines, id, i);
    }
    const pictures = Object.keys(assets.manifest.pictures).length;
    this.labelTitle.string = `${pictures} 张图，${Object.keys(assets.manifest.sheets).length} 张图集`;
  }

  private stand(place: Node, id: string, at: number): void {
    const spine = game.mgrPool.get('spine', id);
    if (!spine) return;
    spine.scale = 0.5;
    // Spreads the figures evenly around the middle: a place 480 wide gives each 60, so eight stand
    // from -210 to 210.
    spine.setPosition((at + 0.5 - FIGURES / 2) * (place.width / FIGURES), -place.height / 2);
    place.addChild(spine);
    spine.play('idle');
  }

  /** Shows a tile of the ground, loading it at first. `row` and `column` count from the lower left corner. */
  tryShowMap(row: number, column: number): void {
    const key = `${column}_${row}`;
    const there = this.tiles.get(key);
    if (there) {
      there.active = true;
      return;
    }
    const { width, height } = this.nodeMap;
    const path = `map/ground/${key}`;
    if (column * TILE >= width || row * TILE >= height || !assets.exists(path, ASSET.spriteFrame)) return;
    // Tiles at the right and upper edges are cut to what is left: with a height of 576, row 1 is
    // only 64 high.
    const tile = new Node(key).setContentSize(Math.min(TILE, width - column * TILE), Math.min(TILE, height - row * TILE));
    tile.setAnchorPoint(0, 0);
    tile.setPosition(column * TILE - width / 2, row * TILE - height / 2);
    tile.addComponent(Sprite).loadSpriteFrameAndKeepSize(path);
    tile.opacity = 0;
    tween(tile).to(1.5, { opacity: 255 }).start();
    this.tiles.set(key, this.nodeMap.addChild(tile));
  }
}
