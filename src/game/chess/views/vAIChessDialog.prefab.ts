/*
 * Lays out a bare board in the park, with a single button that starts the computer's play.
 */
import { area, mainButton, picture, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('scene/park', { x: 0, y: 0 }),
  picture('game/chess/board', { x: 0, y: 0 }),
  spot('nodeChess', { x: 0, y: 0, width: 486, height: 540 }),
  mainButton('buttonContinue', '继续', { x: 390, y: -200, width: 150, anchor: 'LR' }),
]);
