import type { Rect } from '@/engine/geometry';
import { platform } from '@/engine/platform/platform';
import { randomOne } from '@/zvframework/tools/random';
import { chainTo, DIRECTIONS, stepCost, wayLeft } from './gridSteps';
import { type PathGrid, PathGridType } from './PathGrid';

export interface GridPath<T> {
  bFind: boolean;
  path: T[];
}

/** Distance between two points of a line that are checked, in cells. */
const CHECK_DISTANCE = 0.1;

/** Finds ways over a grid of cells, within a range. Cells between which the way is straight are left out. */
export class PathAStar {
  static grids: readonly (readonly PathGrid[])[] = [];
  /** Open cells by their F, then by their id. */
  static openList: Record<number, Record<number, PathGrid>> = {};
  static openListLen = 0;
  static closeList: Record<number, PathGrid> = {};
  static start: PathGrid;
  static end: PathGrid;
  static rangeRect: Rect;
  /** Results by key, start and end. */
  static cachedPaths: Record<string, Record<number, Record<number, GridPath<PathGrid>>>> = {};
  static bUseCached = false;

  static findPath(key: string, grids: readonly (readonly PathGrid[])[], start: PathGrid, end: PathGrid, range?: Rect): GridPath<PathGrid> {
    const cached = PathAStar.cachedPaths[key]?.[start.UUID]?.[end.UUID];
    if (PathAStar.bUseCached && cached) return cached;
    Object.assign(PathAStar, { grids, start, end, openList: {}, openListLen: 0, closeList: {} });
    PathAStar.rangeRect = range ?? { x: 0, y: 0, width: 1_000_000, height: 1_000_000 };
    start.G = 0;
    start.H = PathAStar.wayToEnd(start);
    PathAStar.open(start);
    const began = platform.ticks();
    const found = PathAStar.search();
    const took = platform.ticks() - began;
    if (took > 3) console.log(`寻路耗时: ${took}`);
    const byStart = (PathAStar.cachedPaths[key] ??= {});
    const byEnd = (byStart[start.UUID] ??= {});
    byEnd[end.UUID] ??= found;
    return found;
  }

  static clearCache(key: string): void {
    delete PathAStar.cachedPaths[key];
  }

  static __getGrid(row: number, col: number): PathGrid | undefined {
    return PathAStar.grids[row]?.[col];
  }

  /** The range limits rows by its x and columns by its y. */
  static isOutRange({ row, col }: PathGrid): boolean {
    const { x, y, width, height } = PathAStar.rangeRect;
    return row < x || row > x + width || col < y || col > y + height;
  }

  private static search(): GridPath<PathGrid> {
    const { end } = PathAStar;
    if (end.type === PathGridType.obstacle) return { bFind: false, path: [] };
    while (PathAStar.openListLen > 0) {
      // Whole numbers as keys come in ascending order, so the first one is the cheapest.
      const cheapest = Object.values(PathAStar.openList)[0]!;
      const current = randomOne(Object.values(cheapest))!;
      if (current === end) return { bFind: true, path: PathAStar.straighten(chainTo(PathAStar.start, end)) };
      PathAStar.leave(current);
      PathAStar.closeList[current.UUID] = current;
      PathAStar.expand(current);
    }
    return { bFind: false, path: [] };
  }

  private static expand(current: PathGrid): void {
    for (const [rows, columns] of DIRECTIONS) {
      const next = PathAStar.__getGrid(current.row + rows, current.col + columns);
      if (!next || next.type !== PathGridType.normal || next.UUID in PathAStar.closeList || PathAStar.isOutRange(next)) continue;
      const G = current.G + stepCost(rows, columns);
      if (PathAStar.openList[PathAStar.bucketOf(next)]?.[next.UUID] !== next) next.H = PathAStar.wayToEnd(next);
      else if (G < next.G) PathAStar.leave(next);
      else continue;
      next.G = G;
      next.parent = current;
      PathAStar.open(next);
    }
  }

  /** The end of the way gets the lowest key, so that the search takes it as soon as it has found it. */
  private static bucketOf(cell: PathGrid): number {
    return cell === PathAStar.end ? 0 : cell.F;
  }
  private static open(cell: PathGrid): void {
    const bucket = (PathAStar.openList[PathAStar.bucketOf(cell)] ??= {});
    bucket[cell.UUID] = cell;
    PathAStar.openListLen++;
  }
  private static leave(cell: PathGrid): void {
    const F = PathAStar.bucketOf(cell);
    const bucket = PathAStar.openList[F]!;
    delete bucket[cell.UUID];
    if (Object.keys(bucket).length === 0) delete PathAStar.openList[F];
    PathAStar.openListLen--;
  }
  private static wayToEnd({ row, col }: PathGrid): number {
    return wayLeft(row - PathAStar.end.row, col - PathAStar.end.col);
  }

  /** Keeps the cells where the way turns. */
  private static straighten(chain: readonly PathGrid[]): PathGrid[] {
    if (chain.length === 1) return [...chain];
    const path = [chain[0]!];
    for (const [i, cell] of chain.entries()) {
      const before = chain[i - 1];
      // A single step is always free, also past a corner.
      if (before && before !== path.at(-1) && PathAStar.hasObstacleBetweenGrid(path.at(-1)!, cell)) path.push(before);
    }
    return [...path, chain.at(-1)!];
  }

  static hasObstacleBetweenGrid(a: PathGrid, b: PathGrid): boolean {
    const length = Math.hypot(b.row - a.row, b.col - a.col);
    const steps = Math.floor(length / CHECK_DISTANCE);
    for (let i = 1; i <= steps; i++) {
      const t = (i * CHECK_DISTANCE) / length;
      const cell = PathAStar.__getGrid(Math.trunc(a.row + (b.row - a.row) * t), Math.trunc(a.col + (b.col - a.col) * t));
      if (cell !== a && cell?.type === PathGridType.obstacle) return true;
    }
    return false;
  }
}
