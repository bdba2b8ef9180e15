/*
 * Gives each item carried on a Qixi errand its own row.
 */
import { carried } from '#content/tables/qixi/qixi.story';
import { rows } from '@/cfg';

export default rows(
  'item_constantly_commit_db',
  'common',
  carried.map((id) => ({ id })),
);
