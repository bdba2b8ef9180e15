import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import type { Place } from '@/kit/build';
import { list, padded } from '@/kit/list';
import { area, group, icon, panel } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import type { Treasure } from './mgrAntique';
import type { vTreasureSellItem } from './views/vTreasureSellItem';

const CELLS = 20;

/** List of the player's treasures, each in a cell of its own. */
export const treasureList = () => panel([list('nodeSellItems', { width: 427, height: 346, cell: [81, 81], columns: 5, gap: 4, padding: 3 })]);

/** Sets up the cells. `chosen` returns what is framed: one treasure, or several by their `uuid`. */
export function useTreasures(
  cells: ReuseList,
  chosen: () => { current?: Treasure | undefined; uuids?: readonly number[] },
  onChosen: (treasure: Treasure) => void,
): void {
  cells.setCells('vTreasureSellItem', (cell: vTreasureSellItem, treasure: Treasure | null) => {
    const { current, uuids } = chosen();
    cell.context.fOnClick = onChosen;
    cell.fillData(treasure, current, uuids);
  });
}
export const fillTreasures = (cells: ReuseList, treasures: readonly Treasure[] = game.mgrSalvage.getAllTreasureItems()): void => {
  cells.setDatas(padded(treasures, CELLS, null));
};

/** Places of the stars round a good treasure. */
export const ROUND = [
  [-104, 66],
  [-72, 104],
  [96, 84],
  [112, -30],
] as const;
export const stars = <const N extends string>(field: N, places: readonly (readonly [x: number, y: number])[], place: Place = {}) =>
  group(
    field,
    area(
      { width: 0, height: 0 },
      places.map(([x, y]) => icon('star', 30, { x, y })),
    ),
    { x: 0, y: 0, ...place },
  );
/** Lets stars swell one after the other, without end. */
export function twinkle(stars: Node): void {
  const swell = (star: Node) => tween(star).to(0.5, { scale: 1.1 }, ease.sineInOut).to(0.5, { scale: 0.8 }, ease.sineInOut).repeat().start();
  for (const [i, star] of stars.children.entries())
    tween(star)
      .delay(0.2 * i)
      .call(() => swell(star))
      .start();
}
