import { boardScreen } from '@/kit/boardScreen';
import type { Pieces } from '@/kit/piece';
import { area, closeButton, dangerButton, picture, plainButton, spot } from '@/kit/words';

export const WIDTH = 190;

/** The large board, with the buttons `deeds` beside it. */
const boardWith = <const D extends Pieces>(title: string, ground: string, deeds: D) =>
  boardScreen(
    { title, ground },
    [area({}, [picture('game/chess/board', { x: 0, y: 0 }), spot('nodeChess', { x: 0, y: 0, width: 486, height: 540 })])],
    deeds,
  );

/** The board for a game that may be left at any time. */
export const boardWithWayOut = <const D extends Pieces>(title: string, ground: string, deeds: D) =>
  area({ width: 1024, height: 576 }, [boardWith(title, ground, deeds), closeButton('buttonClose', { x: 476, y: 250, anchor: 'LR' })]);

export const chessScreen = (title: string, ground: string) =>
  boardWith(title, ground, [
    plainButton('buttonRegret', '悔一步', { width: WIDTH, icon: 'video' }),
    plainButton('buttonRestart', '替他走一步', { width: WIDTH, icon: 'video' }),
    dangerButton('buttonGiveUp', '认输', { width: WIDTH }),
  ]);
