import type { Point } from '@/engine/geometry';
import { picture } from '@/kit/build';
import type { ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { theWorld } from '@/world/actors/theWorld';
import { BuildGround } from '@/world/building/BuildGround';
import type { Placeable } from '@/world/building/Placeable';
import { game } from '@/zvframework/game';
import { MANOR_BLOCK as BLOCK, MANOR_GRID_W } from '../rows';

/** From the middle of the land's upper edge to the cell 0 | 0; columns and rows are counted from there to both sides. */
const CENTRE: Point = { x: 0, y: -820 };
/** The first and the one after the last. */
const COLUMNS = [-12, 12] as const;
const ROWS = [-6, 9] as const;
/** Cleared from the beginning, by the first cells of its blocks; the cottage stands at its upper edge. */
const CLEARED: readonly (readonly [number, number])[] = [
  [-3, 0],
  [0, 0],
  [-3, 3],
  [0, 3],
];
const COTTAGE = { col: -2, row: 3, cols: 4, rows: 3 } as const;

const blockOf = (cell: number): number => BLOCK * Math.floor(cell / BLOCK);

/** The land in the country: a wood with a clearing, in which one builds on what has been cleared. */
export class ManorAreas extends BuildGround {
  protected override readonly side = MANOR_GRID_W;

  protected override get origin(): Point {
    return { x: this.x + CENTRE.x, y: this.y + CENTRE.y };
  }
  protected override hasCell(col: number, row: number): boolean {
    return col >= COLUMNS[0] && col < COLUMNS[1] && row >= ROWS[0] && row < ROWS[1];
  }
  protected override isFree(col: number, row: number): boolean {
    return this.isCanShowFoundation(blockOf(col), blockOf(row));
  }
  protected override isTaken({ colLen, rowLen }: Placeable, col: number, row: number): boolean {
    return col < COTTAGE.col + COTTAGE.cols && COTTAGE.col < col + colLen && row < COTTAGE.row + COTTAGE.rows && COTTAGE.row < row + rowLen;
  }

  /** Both ask for a block by its first cell. */
  isDefaultFoundation(col: number, row: number): boolean {
    return CLEARED.some(([first, lowest]) => first === col && lowest === row);
  }
  isCanShowFoundation(col: number, row: number): boolean {
    return this.isDefaultFoundation(col, row) || game.mgrHouseManor.isFoundationChanged(col, row);
  }

  /** Who builds sees which ground is cleared. */
  override loadRes(): void {
    super.loadRes();
    if (theWorld.current?.bGameMode !== false) return;
    const node = this.resNode as ActorResNode;
    const size = BLOCK * this.side;
    for (let col = COLUMNS[0]; col < COLUMNS[1]; col += BLOCK)
      for (let row = ROWS[0]; row < ROWS[1]; row += BLOCK) {
        if (!this.isCanShowFoundation(col, row)) continue;
        const cells = node.addChild(picture('game/building/cell', { width: size, height: size }, 'tiled'), 1);
        cells.setAnchorPoint(0, 0);
        cells.setPosition(CENTRE.x + col * this.side, CENTRE.y + row * this.side);
      }
  }
}
BuildingBase.registerNpcLogicEntity('ManorAreas', ManorAreas);
