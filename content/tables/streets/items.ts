/*
 * Declares the things found outdoors in three groups: scrap for recycling, finds on and under the
 * trees, and a wreath woven from cherry blossoms. Each group shares one label that tells where its
 * things come from.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('garbage', '街上', [
    [101, '塑料瓶', 'plastic-bottle', 0.5, '轻飘飘的五毛钱。'],
    [102, '纸壳', 'cardboard', 0.8, '踩扁了再装，这是柴叔的头一课。'],
    [103, '废铁', 'scrap-iron', 1.2, '沉是沉点，钱也沉点。'],
    [104, '旧电器', 'pager', 2, '里面说不定还有半首歌。'],
  ]),
  ...goods('wild', '树上树下', [
    [5006, '樱花', 'cherry-blossom', 1, '摇一下，落一肩。'],
    [5019, '香菇', 'brown-mushroom', 4, '撑着伞等你来。'],
    [5020, '平菇', 'pale-brown-mushroom', 3, '一家人挤在一块木头上。'],
    [5021, '松蘑', 'brown-chestnut', 6, '有松树的地方才肯长，挺讲究。'],
  ]),
  ...goods('flower', '用樱花编成', [[5010, '花环', 'wreath', 0, '编了三次才圆，戴上正好。']]),
]);
