/*
 * Stacks a head picture and a wiped-out place in one 48-unit square.
 */
import { area, group, image, picture } from '@/kit/words';

export default area({ width: 48, height: 48 }, [
  image('spriteHeadIcon', 44, { x: 0, y: 0 }),
  group('nodeNull', picture('game/chessClub/wiped'), { x: 0, y: 0 }),
]);
