/*
 * Sets the price of a throw and points to its two board pools in drop_db.
 */
import { BOARD_DROPS } from '#content/goods/anniversary/chests';
import { rows } from '@/cfg';

export default rows('millionaire_base_config_db', 'common', [
  { id: 1, costTicketNum: 5, millionaireDropId1: BOARD_DROPS.today, millionaireDropId2: BOARD_DROPS.always },
]);
