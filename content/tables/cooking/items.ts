import { dishes } from '#content/goods/dishes';
import { goods } from '#content/goods/goods';
import { groceries } from '#content/goods/groceries';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods(
    'fresh',
    '满满超市',
    // In the bag they also say what they are for. The receipt of the supermarket has no room for it.
    groceries.map(({ thing: [id, name, icon, price, desc] }) => [id, name, icon, price, `${desc}下厨用，宋姐那儿借灶台。`]),
  ),
  ...goods(
    'staple',
    '自己下厨',
    dishes.map(({ id, name, icon, desc }) => [id, name, icon, 0, desc]),
  ),
]);
