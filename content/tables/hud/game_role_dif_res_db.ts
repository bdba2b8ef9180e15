/*
 * Gives one picture, the face on the HUD, a separate path for each of the two roles.
 */
import { rows } from '@/cfg';

export default rows('game_role_dif_res_db', 'common', [{ id: 'hudFace', role1: 'portrait/role/face', role2: 'portrait/role2/face' }]);
