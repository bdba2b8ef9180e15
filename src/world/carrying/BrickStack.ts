import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { keepPlace } from '../stage/keepPlace';
import type { Brick } from './Brick';

/** A brick and where it lies in the stack. */
export interface StackedBrick {
  brick: Brick;
  row: number;
  col: number;
  index: number;
}
/** A person or a basket that takes the bricks that it wants. */
export interface Taker {
  tryGetBrick(brick: Brick): boolean;
}

/** The load of a carrier: columns of bricks, `oldLenCount` from front to back and `oldWidthCount` side by side. */
export class BrickStack {
  oldLenCount = 1;
  oldWidthCount = 1;
  /** By row, by column, then from bottom to top. */
  readonly bricks: Brick[][][] = [];

  constructor(readonly root: Node) {}

  get brickAmount(): number {
    return this.all().length;
  }
  private all(): Brick[] {
    return this.bricks.flat(2);
  }
  private column(row: number, col: number): Brick[] {
    const columns = (this.bricks[row] ??= []);
    return (columns[col] ??= []);
  }

  /** Puts a brick onto the lowest column, the first of equal ones. */
  takeBrick(brick: Brick): void {
    game.mgrSound.play(SOUND.brick);
    this.lay(brick);
  }
  private lay(brick: Brick): void {
    let [row, col] = [0, 0];
    for (let r = 0; r < this.oldLenCount; r++)
      for (let c = 0; c < this.oldWidthCount; c++) if (this.column(r, c).length < this.column(row, col).length) [row, col] = [r, c];
    const height = this.column(row, col).push(brick) - 1;
    stopTweens(brick);
    keepPlace(brick, this.root);
    brick.zIndex = row * col * 10000 + height;
    tween(brick)
      .jump(0.2, this.placeOf(brick, row, col, height), 50)
      .start();
  }
  private placeOf({ pileUpWidth, pileUpLen, pileUpHeight }: Brick, row: number, col: number, height: number): { x: number; y: number } {
    return {
      x: (col - (this.oldWidthCount - 1) / 2) * pileUpWidth,
      y: (row - (this.oldLenCount - 1) / 2) * pileUpLen + height * pileUpHeight,
    };
  }

  /** Removes a brick from the stack, and lets the bricks above it down. The caller decides what happens to the brick. */
  downBrick(brick: Brick, row: number, col: number, index: number): void {
    game.mgrSound.play(SOUND.brick);
    const column = this.column(row, col);
    column.splice(index, 1);
    for (let height = index; height < column.length; height++) {
      const above = column[height]!;
      stopTweens(above);
      tween(above)
        .to(0.1, this.placeOf(brick, row, col, height))
        .start();
    }
  }

  /** Offers the bricks to a taker, from the top. Returns the first one that it takes. */
  searchBrick(taker: Taker): StackedBrick | undefined {
    return this.fromTheTop().find(({ brick }) => taker.tryGetBrick(brick));
  }
  /** Returns the top brick of the highest column. */
  searchTopBrick(): StackedBrick | undefined {
    return this.fromTheTop().reduce<StackedBrick | undefined>((top, one) => (top && top.index >= one.index ? top : one), undefined);
  }
  private fromTheTop(): StackedBrick[] {
    return this.bricks.flatMap((columns, row) =>
      columns.flatMap((column, col) => column.map((brick, index) => ({ brick, row, col, index })).reverse()),
    );
  }

  /** Piles all bricks up again in another number of columns. */
  rePileUp(lenCount: number, widthCount: number): void {
    if (lenCount === this.oldLenCount && widthCount === this.oldWidthCount) return;
    const all = this.all();
    this.bricks.length = 0;
    this.oldLenCount = lenCount;
    this.oldWidthCount = widthCount;
    for (const brick of all) this.lay(brick);
  }
}
