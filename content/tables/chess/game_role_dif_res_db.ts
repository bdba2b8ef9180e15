import { rows } from '@/cfg';

/** The portrait behind the black pieces of boards made by players. */
export default rows('game_role_dif_res_db', 'common', [
  { id: 'vChineseChessSelfMadeChallengeDialog_enemy', role1: 'ChessOwner', role2: 'ChessOldMan' },
]);
