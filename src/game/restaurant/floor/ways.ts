import type { Crossings } from '@/world/nav/WayGraph';

/** `columns`: x of the ways between the tables. `aisles`: y of the ways along the tables; the first aisle is at the kitchen. */
const columns = [-430, -130, 160, 460];
const aisles = [8, -152];

const name = (column: number, aisle: number): string => `p${column + 1}0${aisle + 1}`;
const isThere = (column: number, aisle: number): boolean => column in columns && aisle in aisles;

/** The ways of guests and robot: each crossing is connected with the crossings beside it. The player walks freely. */
export const ways: Crossings = Object.fromEntries(
  columns.flatMap((x, column) =>
    aisles.map((y, aisle) => {
      const around = [
        [column - 1, aisle],
        [column + 1, aisle],
        [column, aisle - 1],
        [column, aisle + 1],
      ] as const;
      return [name(column, aisle), { x, y, points: around.filter((at) => isThere(...at)).map((at) => ({ name: name(...at) })) }];
    }),
  ),
);
