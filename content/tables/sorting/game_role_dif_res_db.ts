/*
 * Gives each of the two roles its own picture under one id.
 */
import { rows } from '@/cfg';

export default rows('game_role_dif_res_db', 'common', [{ id: 'sortingMarshal', role1: 'game/sorting/marshal', role2: 'game/sorting/marshal2' }]);
