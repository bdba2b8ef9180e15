import { type SubjectGrid, SubjectGridType } from './SubjectGrid';

export interface FoundPath {
  bFind: boolean;
  /** From the start to the end, both included. */
  path: SubjectGrid[];
}
const NO_WAY: FoundPath = { bFind: false, path: [] };
const STEP = 10;
/** Up, right, down, left. */
const DIRS = [
  [-1, 0],
  [0, 1],
  [1, 0],
  [0, -1],
] as const;

/** Finds the shortest way over the board. Equal boards give equal ways: of equally good fields the one that was created first is taken. */
export class SubjectAStar {
  /** Battle → start → end → the first way that was found. */
  static cachedPaths = new Map<string, Map<string, Map<string, FoundPath>>>();
  static openList = new Map<number, SubjectGrid>();
  static closeList = new Map<number, SubjectGrid>();

  /** Returns the way to `end`. Castles block it, unless `bUseStrongPoint` is true or the castle is the end. */
  static findPath(
    key: string,
    grids: readonly (readonly SubjectGrid[])[],
    start: SubjectGrid,
    end: SubjectGrid,
    bUseStrongPoint: boolean,
  ): FoundPath {
    const result = SubjectAStar.search(grids, start, end, bUseStrongPoint);
    const starts = SubjectAStar.cachedPaths.get(key) ?? new Map<string, Map<string, FoundPath>>();
    SubjectAStar.cachedPaths.set(key, starts);
    const ends = starts.get(start.id) ?? new Map<string, FoundPath>();
    starts.set(start.id, ends);
    if (!ends.has(end.id)) ends.set(end.id, result);
    return result;
  }
  static clearCache(key: string): void {
    SubjectAStar.cachedPaths.delete(key);
  }

  private static search(grids: readonly (readonly SubjectGrid[])[], start: SubjectGrid, end: SubjectGrid, bUseStrongPoint: boolean): FoundPath {
    const { openList, closeList } = SubjectAStar;
    openList.clear();
    closeList.clear();
    const estimate = ({ pos }: SubjectGrid): number => STEP * (Math.abs(pos.x - end.pos.x) + Math.abs(pos.y - end.pos.y));
    const mayEnter = (grid: SubjectGrid): boolean =>
      grid.bActive && (grid.type === SubjectGridType.normal || (grid.type === SubjectGridType.strongHolds && (bUseStrongPoint || grid === end)));
    start.G = 0;
    start.H = estimate(start);
    start.parent = null;
    openList.set(start.UUID, start);
    while (openList.size > 0) {
      let best: SubjectGrid | null = null;
      for (const grid of openList.values()) if (!best || grid.F < best.F || (grid.F === best.F && grid.UUID < best.UUID)) best = grid;
      if (best === end) return { bFind: true, path: SubjectAStar.wayTo(end) };
      openList.delete(best!.UUID);
      closeList.set(best!.UUID, best!);
      for (const [row, col] of DIRS) {
        const next = grids[best!.pos.x + row]?.[best!.pos.y + col];
        if (!next || !mayEnter(next) || closeList.has(next.UUID)) continue;
        const cost = best!.G + STEP;
        const bOpen = openList.has(next.UUID);
        if (bOpen && cost >= next.G) continue;
        next.parent = best;
        next.G = cost;
        if (bOpen) continue;
        next.H = estimate(next);
        openList.set(next.UUID, next);
      }
    }
    return NO_WAY;
  }
  private static wayTo(end: SubjectGrid): SubjectGrid[] {
    const path = [end];
    for (let grid = end.parent; grid; grid = grid.parent) path.unshift(grid);
    return path;
  }
}
