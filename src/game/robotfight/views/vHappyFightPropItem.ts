import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { skin } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { boundsOf } from '../props';
import type prefab from './vHappyFightPropItem.prefab';

interface Context {
  /** `gridW`: width of a cell. `gridSpacing`: gap between two cells. */
  gridW?: number;
  gridSpacing?: number;
  /** 1 for the prop's own colour, 2 for a paler one in lists. */
  bgIdx?: number;
}
/** How far a joint reaches into two neighbouring cells, because their corners are round. */
const ROUND = 14;
const hex = (color: string): number => Number.parseInt(color.slice(1), 16);

/** A prop with its cells, drawn as one solid block around the middle of the view. */
export class vHappyFightPropItem extends view<typeof prefab, Context>() {
  propId = 0;
  /** The middle of its first cell, seen from the middle of the view. */
  offsetX = 0;
  offsetY = 0;

  @requireResourceLoaded
  fillData(propId: number): void {
    const row = cfg.get_happy_fight_prop_db(propId);
    if (!row || this.propId === propId) return;
    this.propId = propId;
    const { gridW: w = 90, gridSpacing: s = 0 } = this.context;
    const { grids, tint, icon, bagTurn = 0 } = row;
    const { gridMinX, gridMinY, gridMaxX, gridMaxY } = boundsOf(row);
    const [columns, rows] = [gridMaxX - gridMinX + 1, gridMaxY - gridMinY + 1];
    const [width, height] = [columns * (w + s) - s, rows * (w + s) - s];
    this.nodeBgRoot.setPosition(-width / 2, -height / 2);
    this.offsetX = -width / 2 + w / 2;
    this.offsetY = -height / 2 + w / 2;

    const has = (x: number, y: number): boolean => grids.some(([gx, gy]) => gx === x && gy === y);
    const pieces: [x: number, y: number, width: number, height: number, bJoint: boolean][] = [];
    for (const [x, y] of grids) {
      const [left, low] = [(x - gridMinX) * (w + s), (y - gridMinY) * (w + s)];
      const round = Math.min(ROUND, w / 3);
      pieces.push([left, low, w, w, false]);
      if (has(x + 1, y)) pieces.push([left + w - round, low, s + 2 * round, w, true]);
      if (has(x, y + 1)) pieces.push([left, low + w - round, w, s + 2 * round, true]);
      if (has(x + 1, y) && has(x, y + 1) && has(x + 1, y + 1)) pieces.push([left + w - round, low + w - round, s + 2 * round, s + 2 * round, true]);
    }
    this.draw(pieces, hex(tint));

    const size = (bagTurn ? Math.max(width, height) : columns === rows ? width : (width + height) / 2) * 0.92;
    this.spriteIcon.loadSpriteFrame(icon);
    this.spriteIcon.node.setContentSize(size, size);
    this.spriteIcon.node.angle = bagTurn;
  }
  private draw(pieces: readonly [x: number, y: number, width: number, height: number, bJoint: boolean][], tint: number): void {
    const root: Node = this.nodeBgRoot;
    root.removeAllChildren();
    for (const [x, y, width, height, bJoint] of pieces) {
      const piece = root.addChild(skin(bJoint ? 'pixel' : 'insetLight', width, height));
      piece.setAnchorPoint(0, 0).setPosition(x, y);
      piece.color = tint;
      piece.opacity = this.context.bgIdx === 2 ? 190 : 255;
    }
  }
}
