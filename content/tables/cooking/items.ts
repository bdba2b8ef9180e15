import { dishes } from '#content/goods/dishes';
import { goods } from '#content/goods/goods';
import { groceries } from '#content/goods/groceries';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods(
    'fresh',
    '满满超市',
    groceries.map(({ thing }) => thing),
  ),
  ...goods(
    'staple',
    '自己下厨',
    dishes.map(({ id, name, icon, desc }) => [id, name, icon, 0, desc]),
  ),
]);
