import type { Node } from '@/engine/node';
import type { Piece } from '@/kit/piece';
import { group, icon, picture, row } from '@/kit/words';

/** Pictures of the seasons and the soils, in the order of their ids. */
export const seasonMarks = group(
  'nodeSeasons',
  row([icon('cherry-blossom', 28), icon('sun', 28), icon('maple-leaf', 28), icon('snowflake', 28)], { gap: 4, height: 34 }),
);
const soil = (name: string): Piece => picture(`game/farm/${name}Turned`, { width: 30, height: 34 });
export const soilMarks = group('nodeCanPlantType', row([soil('yellow'), soil('black'), soil('sand'), soil('blue')], { gap: 5, height: 34 }));

/** Shows the pictures whose ids, from 1 on, are in the list. */
export function showMarks(marks: Node, numbers: readonly number[]): void {
  for (const [i, mark] of marks.children.entries()) mark.active = numbers.includes(i + 1);
}
