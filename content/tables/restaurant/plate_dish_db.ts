import { rows } from '@/cfg';

/** Dishes, from the cheapest to the dearest. `quick`, `late`: 元 from a guest who is served in time, and from a guest who had to wait. */
const dishes: [name: string, quick: number, late: number][] = [
  ['炒青菜', 1.2, 0.8],
  ['麻婆豆腐', 1.3, 0.9],
  ['饺子', 1.5, 1],
  ['汤面', 1.6, 1.1],
  ['红烧鱼', 1.9, 1.2],
  ['烧鸡', 2.2, 1.4],
];

export default rows(
  'plate_dish_db',
  'screens',
  dishes.map(([name, quick, late], i) => ({
    id: i + 1,
    name,
    icon: `game/restaurant/dish${i + 1}`,
    price1Good: quick,
    price1Bad: late,
    exp1Good: 3,
    exp1Bad: 2,
    // A guest who eats for six pays a little less for each dish.
    price2Good: Math.round(9 * quick) / 10,
    price2Bad: Math.round(9 * late) / 10,
    exp2Good: 3,
    exp2Bad: 2,
  })),
);
