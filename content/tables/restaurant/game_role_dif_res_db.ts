/*
 * Gives two restaurant pictures a version for each of the two roles, looked up by a shared id.
 */
import { rows } from '@/cfg';

export default rows('game_role_dif_res_db', 'common', [
  { id: 'plateWaiter', role1: 'game/restaurant/waiter', role2: 'game/restaurant/waiter2' },
  { id: 'plateExplain', role1: 'game/restaurant/explain', role2: 'game/restaurant/explain2' },
]);
