import type { DropItem, DropRow } from '@/game/bag/rows';
import { pool } from './drops';
import { propNamed, robotProps } from './robotProps';

/** Robot coins for a capsule from the usual and from the special pool. */
export const TURN_COSTS = [10, 30] as const;
const FIRST_POOL = 733_011_000;

/** Percent of capsules with plain, good and excellent props, for both pools. */
const shares = [
  [76, 21, 3],
  [38, 48, 14],
] as const;
/** Weight of the props that are shown on the machine; all others have 1. */
const SHOWN_WEIGHT = 3;

function capsules(upItems: readonly number[], level: 0 | 1): DropItem[] {
  const weight = (id: number): number => (upItems.includes(id) ? SHOWN_WEIGHT : 1);
  return robotProps.map(({ id, grade }) => {
    const all = robotProps.filter((other) => other.grade === grade).reduce((sum, other) => sum + weight(other.id), 0);
    return [id, 1, 1, Math.max(1, Math.round((1000 * shares[level][grade - 1]! * weight(id)) / all / 100))];
  });
}

export const prizeTurns: readonly { title: string; upItems: number[]; pools: DropRow[] }[] = [
  { title: '厨房大扫除', names: ['平底锅', '隔夜法棍', '一拳'] },
  { title: '客厅清仓', names: ['灯球', '外婆来电', '躺平'] },
  { title: '阳台搬空', names: ['秃扫帚', '吸铁石', '无影脚'] },
].map(({ title, names }, turn) => {
  const upItems = names.map(propNamed);
  return {
    title,
    upItems,
    pools: ([0, 1] as const).map((level) => pool(FIRST_POOL + 2 * turn + level + 1, FIRST_POOL + 2 * turn + level + 1, capsules(upItems, level))),
  };
});
