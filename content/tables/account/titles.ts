import { goods } from '#content/goods/goods';
import { rankTitles } from '#content/goods/rankTitles';
import { rows } from '@/cfg';

export default rows(
  'item_template_db',
  'common',
  goods(
    'paper',
    '赛季排行',
    rankTitles.map(({ id, name, icon, desc }) => [id, name, icon, 0, desc]),
  ),
);
