import type { PlateRole } from './PlateRole';

/** The hint for a player who stands still while his hands do nothing. */
export function whyNothing(role: PlateRole): string {
  const { gameCtl, node } = role;
  const food = role.getDishCount(false);
  // That his hands are full he reads already.
  if (food === 0 && role.brickAmount >= role.maxAmount) return '';
  const hungry = gameCtl.tables.filter((table) => table.isEaterWaitDishes());
  if (food > 0 && hungry.some((table) => role.isBeside(table))) return '点的不是这个';
  if (hungry.length === 0) return gameCtl.tables.some(({ isUsed }) => isUsed) ? '先收空盘子' : '等等，人还没坐下';
  if (food > 0) return '哪桌在喊，送哪桌';
  return gameCtl.kitchen.isInReach(node) ? '客人点的还没出锅' : '去传送带端菜';
}
