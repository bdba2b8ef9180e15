import { rows } from '@/cfg';

/** Portrait of the opponent on boards that players have made. */
export default rows('game_role_dif_res_db', 'common', [
  { id: 'vChineseChessSelfMadeChallengeDialog_enemy', role1: 'ChessOwner', role2: 'ChessOldMan' },
]);
