/*
 * Gives the explanation picture of the brick guide in two versions, one for each role.
 */
import { rows } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';

export default rows('game_role_dif_res_db', 'common', [
  { id: GAME_ROLE_DIF_RES_DB_ID.kvGameMoveBrickGuideDialog_explain, role1: 'game/bricks/explain', role2: 'game/bricks/explain2' },
]);
