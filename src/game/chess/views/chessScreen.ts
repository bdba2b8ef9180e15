import { boardScreen } from '@/kit/boardScreen';
import { area, dangerButton, picture, plainButton, spot } from '@/kit/words';

const WIDTH = 190;

/** The great board of the park, on which everybody follows the game, and what the player can do beside it. */
export const chessScreen = boardScreen(
  { title: '街心公园', ground: 'game/chess/park' },
  [area({}, [picture('game/chess/board', { x: 0, y: 0 }), spot('nodeChess', { x: 0, y: 0, width: 486, height: 540 })])],
  [
    plainButton('buttonRegret', '悔一步', { width: WIDTH, icon: 'video' }),
    plainButton('buttonRestart', '替他走一步', { width: WIDTH, icon: 'video' }),
    dangerButton('buttonGiveUp', '认输', { width: WIDTH }),
  ],
);
