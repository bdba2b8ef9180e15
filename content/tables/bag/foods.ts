/*
 * Turns the shared list of foods into item rows, skipping the two body values, which `food_db`
 * takes.
 */
import { foods } from '#content/goods/foods';
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  foods.flatMap(([group, access, list]) =>
    goods(
      group,
      access,
      list.map(([id, name, icon, price, , , desc]) => [id, name, icon, price, desc]),
    ),
  ),
);
