import { Component } from '@/engine/component';
import { DESIGN, engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { ReuseLayouterHGrid, ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import { ReuseList } from '@/zvframework/list/ReuseList';
import { name, type Place, picture, settle } from './build';
import { type Piece, piece } from './piece';
import { color } from './style';

export interface ListLook extends Place {
  width: number;
  height: number;
  cell: readonly [width: number, height: number];
  /** Cells beside each other. The list then scrolls down. */
  columns?: number;
  /** Cells below each other. The list then scrolls to the right. */
  rows?: number;
  gap?: number;
  /** Space before the first and after the last cell. */
  padding?: number;
  /** Whether the cells are centred if they don't fill the list. */
  middle?: boolean;
  /** Whether the list reaches to the right edge of a wide screen. Only for lists with a place of their own (`x`, `y`). */
  toEdge?: boolean;
  /**
   * Whether a bar at the right edge shows that there are more rows. Needed if the last visible row ends exactly at the window's edge. The bar takes
   * eight units of the width.
   */
  bar?: boolean;
}

const BAR = 5;
/** Shows which part of a list is visible. Hidden if all of it is. */
class ScrollBar extends Component {
  private thumb!: Node;

  override onLoad(): void {
    this.thumb = this.node.addChild(picture('2d/ui/_common/singleColor', { width: BAR, height: BAR }, 'sliced'), 1);
    Object.assign(this.thumb, { color: color.ink2, opacity: 110 });
  }
  override update(): void {
    const { thumb } = this;
    const { scrollView, width, height, localBounds } = this.node as ReuseList;
    const most = scrollView.maxOffset.y;
    thumb.active = most > 0;
    if (!thumb.active) return;
    const share = height / (height + most);
    thumb.setContentSize(BAR, height * share);
    const part = Math.max(0, Math.min(1, scrollView.offset.y / most));
    thumb.setPosition(localBounds.x + width - BAR / 2, localBounds.y + height * (1 - share / 2 - (1 - share) * part));
  }
}

/** Makes a node reach as far to the right as a wide screen does. */
class ToEdge extends Component {
  private drawn = { x: 0, width: 0 };

  override onLoad(): void {
    const { x, width } = this.node;
    this.drawn = { x, width };
    this.update();
  }
  override update(): void {
    const more = (engine.width - DESIGN.width) / 2;
    if (this.node.width === this.drawn.width + more) return;
    this.node.setContentSize(this.drawn.width + more, this.node.height);
    this.node.x = this.drawn.x + more / 2;
  }
}

/** Adds empty places to a short list, so that it shows there is room for more. */
export const padded = <T, E>(datas: readonly T[], least: number, empty: E): (T | E)[] => [
  ...datas,
  ...Array.from({ length: Math.max(0, least - datas.length) }, () => empty),
];

/**
 * A list that scrolls through any number of cells. The view says what is in them: `this.nodeList.setCells('vShopItem', …).setDatas(rows)`. `{ bar:
 * true }` shows that there is more below, if the last row ends exactly at the window.
 * @piece screens
 */
export const list = <const N extends string>(field: N, look: ListLook): Piece<{ [K in N]: ReuseList }> =>
  piece(() => {
    const { cell, gap = 8, padding = 3 } = look;
    const grid = look.rows ? new ReuseLayouterHGrid().setRows(look.rows) : new ReuseLayouterVGrid().setCols(look.columns ?? 1);
    grid
      .setCellSize(...cell)
      .setGap(gap)
      .setPending(padding);
    if (look.middle) grid.setMiddle();
    const node = new ReuseList().setLayouter(grid);
    if (look.bar) node.addComponent(ScrollBar);
    if (look.toEdge) node.addComponent(ToEdge);
    return name(settle(node, look), field, node, look);
  });
