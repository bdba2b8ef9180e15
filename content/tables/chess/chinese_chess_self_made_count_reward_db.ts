import { CHESSMAN } from '#content/goods/chessClub';
import { rows } from '@/cfg';

const GOLD = 2;

/** Rewards for making boards. An evening is enough for two or three good ones. */
export default rows('chinese_chess_self_made_count_reward_db', 'common', [
  { id: 1, madeCount: 1, reward: [CHESSMAN, 2] },
  { id: 2, madeCount: 3, reward: [GOLD, 40] },
  { id: 3, madeCount: 6, reward: [CHESSMAN, 4] },
  { id: 4, madeCount: 10, reward: [GOLD, 80] },
  { id: 5, madeCount: 15, reward: [CHESSMAN, 6] },
  { id: 6, madeCount: 20, reward: [GOLD, 120] },
]);
