import { ReuseLayouterHGrid, ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import { ReuseList } from '@/zvframework/list/ReuseList';
import { name, type Place, settle } from './build';
import { type Piece, piece } from './piece';

export interface ListLook extends Place {
  width: number;
  height: number;
  cell: readonly [width: number, height: number];
  /** Cells beside each other; the list scrolls down. */
  columns?: number;
  /** Cells below each other; the list scrolls to the right. */
  rows?: number;
  gap?: number;
  /** Room before the first and after the last cell. */
  padding?: number;
}

/** Empty places show that there is room for more. */
export const padded = <T, E>(datas: readonly T[], least: number, empty: E): (T | E)[] => [
  ...datas,
  ...Array.from({ length: Math.max(0, least - datas.length) }, () => empty),
];

/** Scrolls through any number of cells. The view says what is in them: `this.nodeList.setCells('vShopItem', …).setDatas(rows)`. */
export const list = <const N extends string>(field: N, look: ListLook): Piece<{ [K in N]: ReuseList }> =>
  piece(() => {
    const { cell, gap = 8, padding = 3 } = look;
    const grid = look.rows ? new ReuseLayouterHGrid().setRows(look.rows) : new ReuseLayouterVGrid().setCols(look.columns ?? 1);
    const node = new ReuseList().setLayouter(
      grid
        .setCellSize(...cell)
        .setGap(gap)
        .setPending(padding),
    );
    return name(settle(node, look), field, node, look);
  });
