/*
 * Lists what each pair consumes and contains, skipping names and descriptions.
 */
import { pairs } from '#content/goods/ranch';
import { rows } from '@/cfg';

export default rows(
  'ranch_itemsp_db',
  'common',
  pairs.map(([id, , , consume, , item]) => ({ id, consume, item, unlockMsg: 'RANCHANIMALS>=1' })),
);
