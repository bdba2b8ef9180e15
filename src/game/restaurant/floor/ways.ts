import type { Crossings } from '@/world/nav/WayGraph';

/** Where the ways run: between the tables from left to right, and along the aisles, one of them at the kitchen. */
const columns = [-430, -130, 160, 460];
const aisles = [8, -152];

const name = (column: number, aisle: number): string => `p${column + 1}0${aisle + 1}`;
const isThere = (column: number, aisle: number): boolean => column in columns && aisle in aisles;

/** The ways of guests and robot: every crossing leads to those beside it. The player walks freely. */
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
