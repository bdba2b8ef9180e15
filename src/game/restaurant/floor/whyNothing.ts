import type { PlateRole } from './PlateRole';

/** The hint for a player who stands still while his hands do nothing. */
export function whyNothing(role: PlateRole): string {
  const { gameCtl, node, extendWidth } = role;
  const food = role.getDishCount(false);
  const beside = gameCtl.tables.find(
    ({ nodeArea: { x, width, y, height } }) => Math.abs(node.x - x) < width / 2 + extendWidth && Math.abs(node.y - y) < height / 2,
  );
  if (food > 0 && beside?.isEaterWaitDishes()) return '他们点的不是这个';
  if (!gameCtl.tables.some((table) => table.isEaterWaitDishes())) return '等等，人还没坐下';
  if (food > 0) return '哪桌在喊，送哪桌';
  return gameCtl.kitchen.isInReach(node) ? '客人点的还没出锅' : '去传送带那儿端菜';
}
