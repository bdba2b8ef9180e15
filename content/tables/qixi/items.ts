/*
 * Adds the magpie feather, a Qixi keepsake, to the items.
 */
import { goods } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods('keepsake', '七夕', [[129_041_010, '一根喜鹊毛', 'blue-feather', 0, '搭桥的时候掉的。它没有回来拿。']]),
);
