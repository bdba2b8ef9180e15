import { rows } from '@/cfg';

/** Who sits behind the black pieces of boards that players have made: whose portrait it is. */
export default rows('game_role_dif_res_db', 'common', [
  { id: 'vChineseChessSelfMadeChallengeDialog_enemy', role1: 'ChessOwner', role2: 'ChessOldMan' },
]);
