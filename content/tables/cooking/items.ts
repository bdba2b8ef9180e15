import { dishes } from '#content/goods/dishes';
import { goods } from '#content/goods/goods';
import { groceries } from '#content/goods/groceries';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods(
    'fresh',
    '满满超市',
    // The description in the bag also says what an ingredient is for. The supermarket's receipt has no room for that.
    groceries.map(({ thing: [id, name, icon, price, desc] }) => [id, name, icon, price, `${desc}下厨用，宋姐那儿借灶台。`]),
  ),
  ...goods(
    'staple',
    '自己下厨',
    dishes.map(({ id, name, icon, desc }) => [id, name, icon, 0, desc]),
  ),
]);
