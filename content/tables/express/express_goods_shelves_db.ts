/*
 * Lists the five shelves, each dearer than the one before. The number of places is worked out from
 * the grid, so rows always come out full, as the checks demand.
 */
import { rows } from '@/cfg';
import type { ExpressGoodsShelvesRow } from '@/game/express/rows';

type Grid = readonly [columns: number, rows: number, spacingX: number, spacingY: number];
const small: Grid = [5, 2, 26, 9];
const usual: Grid = [5, 3, 26, 9];
const wide: Grid = [6, 3, 14, 9];
const high: Grid = [6, 4, 14, 4];

/**
 * The wide grid gives 6 * 3 = 18 places. The picture follows the id, so shelf 3 needs
 * game/express/shelf3.
 */
const shelves = (id: number, name: string, costUnlock: number, [columns, lines, spacingX, spacingY]: Grid, addFlow: number, addIncome: number) =>
  ({
    id,
    name,
    spr: `game/express/shelf${id}`,
    costUnlock,
    gridMaxCount: columns * lines,
    columns,
    spacingX,
    spacingY,
    addFlow,
    addIncome,
  }) satisfies ExpressGoodsShelvesRow;

export default rows('express_goods_shelves_db', 'common', [
  shelves(1, '二手木架', 0, small, 0, 0),
  shelves(2, '蓝色铁架', 200, usual, 1, 3),
  shelves(3, '加宽钢架', 600, wide, 1, 7),
  shelves(4, '通天大架', 1500, high, 2, 14),
  shelves(5, '飞鸟金架', 3200, high, 3, 22),
]);
