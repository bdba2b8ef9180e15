/*
 * Makes one row for each id in LIMITED, holding nothing but that id.
 */
import { LIMITED } from '#content/goods/anniversary/chests';
import { rows } from '@/cfg';

export default rows(
  'anniversary_item_db',
  'common',
  Object.values(LIMITED).map((id) => ({ id })),
);
