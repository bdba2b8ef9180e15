/*
 * Turns each chest into a shop row; its position gives the id, counted from 1, and the drop,
 * counted from 0.
 */
import { chestDrop, chests } from '#content/goods/anniversary/chests';
import { rows } from '@/cfg';

export default rows(
  'anniversary_shop_db',
  'common',
  chests.map(({ name, nameColor, icon, needTicketNum }, i) => ({ id: i + 1, name, nameColor, icon, needTicketNum, dropId: chestDrop(i) })),
);
