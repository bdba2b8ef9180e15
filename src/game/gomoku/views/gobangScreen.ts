import { boardScreen } from '@/kit/boardScreen';
import { dangerButton, plainButton, spot } from '@/kit/words';

const WIDTH = 190;
/** Design units: large enough that taps around the outermost crossings count. */
const BOARD = 520;

export const gobangBoard = [spot('nodeGoBang', { x: 0, y: 0, width: BOARD, height: BOARD })] as const;

/** Returns the prefab of a gomoku game: the board, and the player's buttons beside it. */
export const gobangScreen = (title: string, ground: 'table' | 'square') =>
  boardScreen({ title, ground: `game/gomoku/${ground}` }, gobangBoard, [
    plainButton('buttonRegret', '悔棋', { width: WIDTH, icon: 'video' }),
    plainButton('buttonRestart', '连下两步', { width: WIDTH, icon: 'video' }),
    dangerButton('buttonGiveUp', '认输', { width: WIDTH }),
  ]);
