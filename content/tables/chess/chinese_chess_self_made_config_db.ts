/*
 * Holds one row with the limits for self-made boards and two prize lists, which differ only in
 * gold: 120 and 150.
 */
import { CHESSMAN } from '#content/goods/chessClub';
import { rows } from '@/cfg';

const GOLD = 2;

export default rows('chinese_chess_self_made_config_db', 'common', [
  {
    id: 1,
    selfMadeMapMaxAmount: 10,
    recommendMapAmount: 20,
    rewards1: [
      [GOLD, 120],
      [CHESSMAN, 6],
    ],
    rewards2: [
      [GOLD, 150],
      [CHESSMAN, 6],
    ],
  },
]);
