import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('toy', '摇树', [
    [103001001, '羽毛毽子', 'red-badminton', 14, '踢第三个的时候，全街的人都在数。'],
    [103001002, '松果风铃', 'brown-wind-chime', 20, '不响。但是你觉得它响了。'],
  ]),
]);
