/*
 * Runs an A* search over cells indexed by `pos.x`, then `pos.y`. `findPath` opens the start, then
 * repeatedly closes the cheapest open cell and lets `expand` open or improve its neighbours, until
 * the end is cheapest. The lists are static, so each search replaces them, and one search must
 * finish before another begins.
 */
import { chainTo, DIRECTIONS, stepCost, wayLeft } from './gridSteps';
import type { GridPath } from './PathAStar';
import { type SEGrid, SEGridType } from './SEGrid';

/** Highest cost of a way. Longer ways aren't found. */
const MAX_COST = 100_000;

/** Finds a way over a small grid. The result contains every cell of the way. */
export class SEAStar {
  static grids: readonly (readonly SEGrid[])[] = [];
  static openList: Record<number, SEGrid> = {};
  static openListLen = 0;
  static closeList: Record<number, SEGrid> = {};
  static start: SEGrid;
  static end: SEGrid;

  static findPath(grids: readonly (readonly SEGrid[])[], start: SEGrid, end: SEGrid): GridPath<SEGrid> {
    Object.assign(SEAStar, { grids, start, end, openList: {}, openListLen: 0, closeList: {} });
    start.G = 0;
    start.H = SEAStar.wayToEnd(start);
    SEAStar.open(start);
    while (SEAStar.openListLen > 0) {
      const current = SEAStar.cheapest();
      // Null means that each open cell has an F of at least `MAX_COST`, so the search gives up.
      if (!current) break;
      if (current === end) return { bFind: true, path: chainTo(start, end) };
      delete SEAStar.openList[current.UUID];
      SEAStar.openListLen--;
      SEAStar.closeList[current.UUID] = current;
      SEAStar.expand(current);
    }
    return { bFind: false, path: [] };
  }

  /** Returns the cheapest open cell; among equal ones that with the lowest id. */
  private static cheapest(): SEGrid | null {
    let best: SEGrid | null = null;
    // Whole-number keys come in ascending order, and the strict comparison keeps the first of
    // equal cells.
    for (const cell of Object.values(SEAStar.openList)) if (cell.F < (best?.F ?? MAX_COST)) best = cell;
    return best;
  }

  private static expand(current: SEGrid): void {
    for (const [dx, dy] of DIRECTIONS) {
      const next = SEAStar.grids[current.pos.x + dx]?.[current.pos.y + dy];
      // The end must be `normal` too, unless it is also the start.
      if (!next || next.type !== SEGridType.normal || next.UUID in SEAStar.closeList) continue;
      const G = current.G + stepCost(dx, dy);
      const isOpen = next.UUID in SEAStar.openList;
      if (isOpen && G >= next.G) continue;
      next.G = G;
      next.parent = current;
      // An improved cell needs no reordering, since `cheapest` reads each F afresh, and opening it
      // again would count it twice.
      if (isOpen) continue;
      next.H = SEAStar.wayToEnd(next);
      SEAStar.open(next);
    }
  }

  private static open(cell: SEGrid): void {
    SEAStar.openList[cell.UUID] = cell;
    SEAStar.openListLen++;
  }
  private static wayToEnd({ pos }: SEGrid): number {
    return wayLeft(pos.x - SEAStar.end.pos.x, pos.y - SEAStar.end.pos.y);
  }
}
