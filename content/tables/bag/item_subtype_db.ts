/*
 * Lists the item groups by id and name, taken from `GROUPS`.
 */
import { GROUPS } from '#content/goods/goods';
import { rows } from '@/cfg';

export default rows(
  'item_subtype_db',
  'common',
  Object.values(GROUPS).map(({ id, name }) => ({ id, name })),
);
