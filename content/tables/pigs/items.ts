/*
 * Adds grass and truffles, the two things found on the pig farm, to the common item table.
 */
import { goods } from '#content/goods/goods';
import { GRASS, TRUFFLE } from '#content/goods/pigs';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods('wild', '白马村', [
    [GRASS, '嫩草', 'herb', 0.5, '猪说：留着，我自己来。'],
    [TRUFFLE, '黑松露', 'truffle', 60, '猪鼻子找到的，你只负责弯腰。'],
  ]),
);
