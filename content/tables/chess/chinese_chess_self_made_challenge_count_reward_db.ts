/*
 * Pairs seven rising numbers of played boards, from 1 to 40, with one prize each, gold or
 * chessmen. `reward` must stay a single pair, since the chess checks read the item from its first
 * element.
 */
import { CHESSMAN } from '#content/goods/chessClub';
import { rows } from '@/cfg';

const GOLD = 2;

/** Rewards for playing other players' boards, won or lost. */
export default rows('chinese_chess_self_made_challenge_count_reward_db', 'common', [
  { id: 1, challengeCount: 1, reward: [CHESSMAN, 1] },
  { id: 2, challengeCount: 3, reward: [GOLD, 30] },
  { id: 3, challengeCount: 6, reward: [CHESSMAN, 2] },
  { id: 4, challengeCount: 10, reward: [GOLD, 60] },
  { id: 5, challengeCount: 20, reward: [GOLD, 90] },
  { id: 6, challengeCount: 30, reward: [CHESSMAN, 6] },
  { id: 7, challengeCount: 40, reward: [GOLD, 150] },
]);
