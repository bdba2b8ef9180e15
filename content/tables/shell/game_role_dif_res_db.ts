import { rows } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';

/** The player's face in a feature's screens, for both lives. */
const face = (id: string, expression: string) => ({ id, role1: `portrait/role/${expression}`, role2: `portrait/role2/${expression}` });

export default rows('game_role_dif_res_db', 'common', [
  ...Object.values(RES)
    .filter((id) => id.endsWith('_header'))
    .map((id) => face(id, 'face')),
  { id: RES.kvPhoneSecurityGuard_post, role1: 'game/guard/post1', role2: 'game/guard/post2' },
  { id: RES.kvPhoneSecurityGuard_patrol, role1: 'game/guard/patrol1', role2: 'game/guard/patrol2' },
  face(RES.kvLoyaltyDialog_role, 'smile'),
  face(RES.kvAntiqueAskDialog_role, 'talk'),
  face(RES.kvMoveBrickStartDialog_role, 'smile'),
  face(RES.kvDiversionStartDialog_role, 'smile'),
  face(RES.kvExpressStartDialog_role, 'smile'),
  face(RES.kvMoveBrickOverDialog_role, 'happy'),
  face(RES.kvDiversionOverDialog_role, 'happy'),
  face(RES.kvExpressOverDialog_role, 'happy'),
  face(RES.kvMassage_emoji_normal, 'smile'),
  face(RES.kvMassage_emoji_good, 'happy'),
  face(RES.kvMassage_emoji_bad, 'sad'),
  face(RES.kvMassage_emoji_huit, 'wow'),
  { id: RES.kspineLifaName, role1: 'spine/hair', role2: 'spine/hair' },
  { id: RES.kspineBase, role1: 'spine/role', role2: 'spine/role2' },
]);
