import { boardScreen } from '@/kit/boardScreen';
import { dangerButton, plainButton, spot } from '@/kit/words';

const WIDTH = 190;
/** Large enough that a finger also reaches the outermost crossings. */
const BOARD = 520;

export const gobangBoard = [spot('nodeGoBang', { x: 0, y: 0, width: BOARD, height: BOARD })] as const;

/** Fifteen by fifteen crossings, and what the player can do beside them. */
export const gobangScreen = (title: string, ground: 'table' | 'square') =>
  boardScreen({ title, ground: `game/gomoku/${ground}` }, gobangBoard, [
    plainButton('buttonRegret', '悔棋', { width: WIDTH, icon: 'video' }),
    plainButton('buttonRestart', '连下两步', { width: WIDTH, icon: 'video' }),
    dangerButton('buttonGiveUp', '认输', { width: WIDTH }),
  ]);
