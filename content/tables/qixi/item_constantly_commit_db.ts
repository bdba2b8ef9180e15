import { carried } from '#content/goods/qixi/series';
import { rows } from '@/cfg';

export default rows(
  'item_constantly_commit_db',
  'common',
  carried.map((id) => ({ id })),
);
