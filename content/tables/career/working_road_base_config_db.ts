/*
 * Holds the one row of settings for the road: short lines of the role and the interval for new
 * passers-by.
 */
import { rows } from '@/cfg';

export default rows('working_road_base_config_db', 'common', [
  {
    id: 1,
    roleWords: [
      '昨天这儿还是白的。',
      '颜料够用，就是费鞋。',
      '前面画的是什么？……还没干。',
      '那栋房子，我进去过。',
      '刷歪了一点，挺好看。',
      '后面的颜色，好像淡了些。',
      '谁家的猫，踩了颜料桶？',
      '再往前一步试试。',
    ],
    generateNpcInterval: 6,
  },
]);
