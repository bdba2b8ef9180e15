import type { Point } from '@/engine/geometry';

interface Size {
  width: number;
  height: number;
}

/** Places the cells of a list. Positions count from the content's upper left corner, to the right and down. */
export abstract class ReuseLayouter {
  protected cell: Size = { width: 100, height: 100 };
  protected gap: Point = { x: 0, y: 0 };
  protected pending = 0;
  /** Value of `pending` before a short list was centred; null if short lists aren't centred. */
  private least: number | null = null;
  /** Cells side by side, across the direction in which the list scrolls. */
  protected lanes = 1;

  constructor(readonly vertical: boolean) {}

  setCellSize(width: number, height: number): this {
    this.cell = { width, height };
    return this;
  }
  /** Sets the distance between neighbours; negative values make them overlap. */
  setGap(x: number, y = x): this {
    this.gap = { x, y };
    return this;
  }
  /** Sets the room before the first and after the last cell. */
  setPending(pending: number): this {
    this.pending = pending;
    return this;
  }

  /** Centres the cells if they are too few to scroll. Call this after `setPending`. */
  setMiddle(): this {
    this.least = this.pending;
    return this;
  }
  /** Adapts the room at both ends to the number of cells. */
  fit(count: number, view: Size): void {
    if (this.least === null) return;
    this.pending = this.least;
    const { width, height } = this.contentSize(count, view);
    this.pending += Math.max(0, this.vertical ? view.height - height : view.width - width) / 2;
  }

  get cellSize(): Size {
    return this.cell;
  }

  contentSize(count: number, view: Size): Size {
    const lines = Math.ceil(count / this.lanes);
    const length = lines === 0 ? 0 : 2 * this.pending + lines * this.step - this.gapAlong;
    return this.vertical ? { width: view.width, height: length } : { width: length, height: view.height };
  }

  /** Returns the middle of a cell. Lanes are centred in the window. */
  placeOf(index: number, view: Size): Point {
    const { width, height } = this.cell;
    const line = Math.floor(index / this.lanes);
    const lane = index % this.lanes;
    const along = this.pending + line * this.step;
    if (this.vertical) {
      const all = this.lanes * (width + this.gap.x) - this.gap.x;
      return { x: (view.width - all) / 2 + lane * (width + this.gap.x) + width / 2, y: along + height / 2 };
    }
    const all = this.lanes * (height + this.gap.y) - this.gap.y;
    return { x: along + width / 2, y: (view.height - all) / 2 + lane * (height + this.gap.y) + height / 2 };
  }

  /** Returns the first visible element, and the one after the last. */
  inView(offset: number, length: number, count: number): [from: number, to: number] {
    const first = Math.floor((offset - this.pending - this.cellAlong) / this.step) + 1;
    const last = Math.ceil((offset + length - this.pending) / this.step);
    return [Math.max(0, Math.min(count, first * this.lanes)), Math.max(0, Math.min(count, last * this.lanes))];
  }

  private get cellAlong(): number {
    return this.vertical ? this.cell.height : this.cell.width;
  }
  private get gapAlong(): number {
    return this.vertical ? this.gap.y : this.gap.x;
  }
  private get step(): number {
    return Math.max(1, this.cellAlong + this.gapAlong);
  }
}

/** Cells one below the other. */
export class ReuseLayouterVBox extends ReuseLayouter {
  constructor() {
    super(true);
  }
}

/** Cells one beside the other. */
export class ReuseLayouterHBox extends ReuseLayouter {
  constructor() {
    super(false);
  }
}

/** Cells in rows, filled row by row. The list scrolls down. */
export class ReuseLayouterVGrid extends ReuseLayouter {
  constructor() {
    super(true);
  }
  setCols(columns: number): this {
    this.lanes = Math.max(1, columns);
    return this;
  }
}

/** Cells in columns, filled column by column. The list scrolls to the right. */
export class ReuseLayouterHGrid extends ReuseLayouter {
  constructor() {
    super(false);
  }
  setRows(rows: number): this {
    this.lanes = Math.max(1, rows);
    return this;
  }
}
