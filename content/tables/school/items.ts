import { goods } from '#content/goods/goods';
import { courses } from '#content/goods/school/courses';
import { certificateOf } from '#content/goods/school/numbers';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

// A lost certificate is given again, so it can't be sold, put down or used up.
export default rows('item_template_db', 'common', [
  ...goods(
    'paper',
    '永兴学校',
    courses.map(({ certificate: { name, icon, desc } }, i) => [certificateOf(i), name, icon, 0, desc, { flag: Item.ITEM_FLAG_NO_SHOW }]),
  ),
]);
