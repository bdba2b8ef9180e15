import { Node } from '@/engine/node';
import { SCROLL, ScrollView } from '@/engine/scrollView';
import { game } from '../game';
import { LayerColor } from '../LayerColor';
import type { ViewBase } from '../view/ViewBase';
import { type ReuseLayouter, ReuseLayouterVBox } from './layouters';

/** A cell of a list. It shows one element after the other while the list scrolls. */
export class ReuseCell<T = unknown, V extends Node = Node> extends Node {
  /** The view that the creator has put into the cell. */
  item!: V;
  /** The element that the cell shows now. */
  data!: T;
  index = -1;
}

/** Scrolls through any number of elements with the few cells that fit its window. */
export class ReuseList<T = unknown, V extends Node = Node> extends Node {
  readonly scrollView: ScrollView = this.addComponent(ScrollView);
  layouter: ReuseLayouter = new ReuseLayouterVBox();
  creator: (cell: ReuseCell<T, V>) => void = () => {};
  setter: (cell: ReuseCell<T, V>, data: T) => void = () => {};
  datas: readonly T[] = [];
  bReuseEnabled = true;
  bDebugLineEnabled = false;
  fOnContainerMoved: (() => void) | null = null;

  private readonly shown = new Map<number, ReuseCell<T, V>>();
  private readonly idle: ReuseCell<T, V>[] = [];

  constructor() {
    super('ReuseList');
    this.scrollView.open(false, true);
    this.on(SCROLL.moved, () => {
      this.refreshCells();
      this.fOnContainerMoved?.();
    });
  }

  setLayouter(layouter: ReuseLayouter): this {
    this.layouter = layouter;
    this.scrollView.setDirection(!layouter.vertical, layouter.vertical);
    this.resize();
    return this;
  }
  /** Called once for each cell: puts a view into it, as its `item`. */
  setCreator(creator: (cell: ReuseCell<T, V>) => void): this {
    this.creator = creator;
    return this;
  }
  /** Called whenever a cell gets an element. */
  setSetter(setter: (cell: ReuseCell<T, V>, data: T) => void): this {
    this.setter = setter;
    return this;
  }
  /** Sets the usual cells: each contains the view `viewName`, and `fill` fills that view with an element. */
  setCells<D, W extends ViewBase>(viewName: string, fill: (item: W, data: D, cell: ReuseCell<D, W>) => void): ReuseList<D, W> {
    const list = this as unknown as ReuseList<D, W>;
    return list
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView(viewName) as W);
      })
      .setSetter((cell, data) => fill(cell.item, data, cell));
  }

  /** Shows another list, or refreshes the same one. The scroll position stays if the list is long enough. */
  setDatas(datas: readonly T[]): this {
    this.datas = datas;
    for (const [index, cell] of this.shown) if (index >= datas.length) this.release(index, cell);
    this.refreshActiveCells();
    this.resize();
    return this;
  }
  getDatas(): readonly T[] {
    return this.datas;
  }

  /** Fills the visible cells again, after their elements have changed. */
  refreshActiveCells(): void {
    for (const [index, cell] of this.shown) this.fillCell(cell, index);
  }
  getActiveCellsByFilter(filter: (cell: ReuseCell<T, V>) => boolean): ReuseCell<T, V>[] {
    return [...this.shown.values()].filter(filter);
  }

  // ——— scrolling

  /**
   * Scrolls until an element is visible. `place`: where in the window it comes to, from 0 at the start to 1 at the end. Without `place` a visible
   * element stays where it is.
   */
  scrollToIndex(index: number, place?: number | null, seconds = 0.3, attenuated = true): void {
    const { width, height } = this.layouter.cellSize;
    const { vertical } = this.layouter;
    const middle = this.layouter.placeOf(Math.max(0, Math.min(this.datas.length - 1, index)), this);
    const { offset } = this.scrollView;
    const [at, cell, view, now] = vertical ? [middle.y, height, this.height, offset.y] : [middle.x, width, this.width, offset.x];
    const start = at - cell / 2;
    if (typeof place !== 'number' && start >= now && start + cell <= now + view) return;
    const goal = start - (view - cell) * (place ?? 0.5);
    this.scrollView.scrollTo(vertical ? { x: offset.x, y: goal } : { x: goal, y: offset.y }, seconds, attenuated);
  }
  scrollToData(data: T, place?: number | null, seconds?: number, attenuated?: boolean): void {
    const index = this.datas.indexOf(data);
    if (index >= 0) this.scrollToIndex(index, place, seconds, attenuated);
  }
  scrollToHead(seconds = 0.3): void {
    this.scrollView.scrollTo({ x: 0, y: 0 }, seconds);
  }
  scrollToTail(seconds = 0.3): void {
    this.scrollView.scrollTo(this.scrollView.maxOffset, seconds);
  }
  jumpToIndex(index: number, place?: number | null): void {
    this.scrollToIndex(index, place, 0, false);
  }
  jumpToData(data: T, place?: number | null): void {
    this.scrollToData(data, place, 0, false);
  }
  jumpToHead(): void {
    this.scrollToHead(0);
  }
  jumpToTail(): void {
    this.scrollToTail(0);
  }
  /** Scrolls by `dx` to the right and by `dy` down. */
  scrollOffset(dx: number, dy: number, seconds = 0.3, attenuated = true): void {
    const { x, y } = this.scrollView.offset;
    this.scrollView.scrollTo({ x: x + dx, y: y + dy }, seconds, attenuated);
  }
  setTouchScrollEnabled(on: boolean): this {
    this.scrollView.touchEnabled = on;
    return this;
  }

  // ——— switches

  /** If off, every element has a cell of its own, which isn't reused. */
  setReuseEnabled(on: boolean): this {
    this.bReuseEnabled = on;
    this.refreshCells();
    return this;
  }
  setClippingEnabled(on: boolean): this {
    this.scrollView.clippingEnabled = on;
    return this;
  }
  setDebugLineEnabled(on: boolean): this {
    this.bDebugLineEnabled = on;
    return this;
  }
  setOnContainerMoved(moved: () => void): this {
    this.fOnContainerMoved = moved;
    return this;
  }

  override setContentSize(width: number, height: number): this {
    super.setContentSize(width, height);
    this.resize();
    return this;
  }
  override setAnchorPoint(x: number, y: number): this {
    super.setAnchorPoint(x, y);
    this.scrollView.refit();
    return this;
  }

  // ——— cells

  private resize(): void {
    this.layouter.fit(this.datas.length, this);
    const { width, height } = this.layouter.contentSize(this.datas.length, this);
    this.scrollView.content.setContentSize(width, height);
    for (const [index, cell] of this.shown) this.placeCell(cell, index);
    this.refreshCells();
  }

  private refreshCells(): void {
    const { offset } = this.scrollView;
    const { vertical } = this.layouter;
    const [from, to] = this.bReuseEnabled
      ? this.layouter.inView(vertical ? offset.y : offset.x, vertical ? this.height : this.width, this.datas.length)
      : [0, this.datas.length];
    for (const [index, cell] of this.shown) if (index < from || index >= to) this.release(index, cell);
    for (let index = from; index < to; index++) {
      if (this.shown.has(index)) continue;
      const cell = this.idle.pop() ?? this.createCell();
      this.shown.set(index, cell);
      this.placeCell(cell, index);
      this.fillCell(cell, index);
      cell.active = true;
    }
    for (const cell of this.idle) cell.active = false;
  }

  private release(index: number, cell: ReuseCell<T, V>): void {
    this.shown.delete(index);
    this.idle.push(cell);
  }

  private createCell(): ReuseCell<T, V> {
    const { width, height } = this.layouter.cellSize;
    const cell = new ReuseCell<T, V>('cell').setContentSize(width, height);
    if (this.bDebugLineEnabled) cell.addChild(new LayerColor(0xe8492f, 60).setContentSize(width, height), -1);
    this.creator(cell);
    return this.scrollView.content.addChild(cell);
  }

  private placeCell(cell: ReuseCell<T, V>, index: number): void {
    const { x, y } = this.layouter.placeOf(index, this);
    cell.setPosition(x, -y);
  }

  private fillCell(cell: ReuseCell<T, V>, index: number): void {
    cell.index = index;
    cell.data = this.datas[index]!;
    this.setter(cell, cell.data);
  }
}
