import { COUPON, carParts, LEGEND } from '#content/goods/cars';
import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';
import type { DropItem } from '@/game/bag/rows';

const ofLevel = (level: number, weight: number): DropItem[] => carParts.filter((part) => part.level === level).map(({ id }) => [id, 1, 1, weight]);
const parts: DropItem[] = [...ofLevel(1, 6), ...ofLevel(2, 4), ...ofLevel(3, 1)];
const legend: DropItem[] = Object.values(LEGEND).map((id) => [id, 1, 1, id === LEGEND.piston ? 2 : 1]);

/**
 * Items from a car that is taken apart: common ones always, the others with the chances that `disassembleRareRatio` and `modifyPartRatio` promise.
 */
const rest = (first: number, dropId: number, rare: number, part: number) => [
  pool(first, dropId, [[118007001, 1, 1, 1]]),
  pool(first + 1, dropId, [
    [118007002, 1, 1, 1],
    [118007003, 1, 2, 1],
  ]),
  pool(first + 2, dropId, legend, { dropProbability: rare }),
  pool(first + 3, dropId, parts, { dropProbability: part }),
];
export default rows('drop_db', 'common', [
  ...rest(718002001, 718002001, 50, 60),
  ...rest(718002005, 718002002, 100, 100),
  // Prizes for a right guess about a covered car. The best coupon comes once in two hundred times.
  pool(718002009, 718002003, [
    [COUPON.nine, 1, 1, 189],
    [COUPON.eight, 1, 1, 10],
    [COUPON.seven, 1, 1, 1],
  ]),
]);
