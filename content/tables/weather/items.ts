/*
 * Adds the toys that come out of trees. The kite and the hat take their ids from the kite story,
 * so both files mean the same items.
 */
import { goods } from '#content/goods/goods';
import { hat, kite } from '#content/tables/parks/kite.story';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('toy', '摇树', [
    [103001001, '羽毛毽子', 'red-badminton', 14, '踢第三个的时候，全街的人都在数。'],
    [103001002, '松果风铃', 'brown-wind-chime', 20, '不响。但是你觉得它响了。'],
  ]),
  ...goods('toy', '公园的树上', [
    [kite.itemId, '挂住的风筝', 'red-kite', 0, '少了一小块。风说它没拿。'],
    [hat.itemId, '奶奶的草帽', 'brown-womans-hat', 0, '帽檐上停过一只鸟，坐得很直。'],
  ]),
]);
