import type { PlateRole } from './PlateRole';

export const TO_THE_SINK = '空盘送回厨房';

/** Returns a hint for a player who stands still and neither takes nor serves anything. */
export function whyNothing(role: PlateRole): string {
  const { gameCtl, node } = role;
  const food = role.getDishCount(false);
  // Returns no hint for full hands, because these are shown already.
  if (food === 0 && role.brickAmount >= role.maxAmount) return '';
  if (gameCtl.tables.some((table) => table.isUsed && role.isBeside(table)))
    return role.getDishCount(true) > 0 ? TO_THE_SINK : '腾出一只手，才好收盘子';
  const hungry = gameCtl.tables.filter((table) => table.isEaterWaitDishes());
  const beside = hungry.filter((table) => role.isBeside(table));
  const bForOthers = beside.some((table) => table.getEaterAllRemand().some((id) => role.foodIds.includes(id)));
  if (food > 0 && beside.length > 0 && !bForOthers) return '点的不是这个';
  if (food === 0 && role.isHaveBrick()) return TO_THE_SINK;
  if (hungry.length === 0) return gameCtl.tables.some(({ isUsed }) => isUsed) ? '先收空盘子' : '等等，人还没坐下';
  if (food > 0) return '哪桌打了勾，送哪桌';
  return gameCtl.kitchen.isInReach(node) ? '客人点的还没出锅' : '去传送带端菜';
}
