/*
 * Numbers the sayings from 1 by position, so inserting one renumbers those after it.
 */
import { rows } from '@/cfg';

export default rows(
  'salvage_words_db',
  'common',
  [
    '走你！',
    '给我带点好的上来。',
    '河啊河，这回别给鞋。',
    '一、二……等等，绳子！',
    '上回那辆购物车，是你吧？',
    '磁铁最懂铁，我最懂磁铁。',
    '来，咬我的钩。',
    '有人在家吗？',
  ].map((content, i) => ({ id: i + 1, content })),
);
