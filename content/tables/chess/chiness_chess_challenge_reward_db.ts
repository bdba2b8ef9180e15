/*
 * Numbers the shared prizes from 1 in list order, so reordering `prizes` changes their ids.
 */
import { prizeOf, prizes } from '#content/goods/chessClub';
import { rows } from '@/cfg';

export default rows(
  'chiness_chess_challenge_reward_db',
  'common',
  prizes.map((prize, i) => ({ id: i + 1, reward: prizeOf(prize) })),
);
