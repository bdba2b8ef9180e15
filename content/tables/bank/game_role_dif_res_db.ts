/*
 * Gives the fund cart a separate resource for each role.
 */
import { rows } from '@/cfg';

export default rows('game_role_dif_res_db', 'common', [{ id: 'fundCart', role1: 'game/bank/cart', role2: 'game/bank/cart2' }]);
