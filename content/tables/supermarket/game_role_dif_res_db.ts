/*
 * Gives the supermarket shopper a separate resource path for each role.
 */
import { rows } from '@/cfg';

export default rows('game_role_dif_res_db', 'common', [
  { id: 'supermarketShopper', role1: 'game/supermarket/shopper', role2: 'game/supermarket/shopper2' },
]);
