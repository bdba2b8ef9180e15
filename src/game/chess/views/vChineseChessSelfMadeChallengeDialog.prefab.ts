/*
 * Adds two video buttons and a like button to the common board screen. The red heart has the size
 * and place of the white one, so showing `nodeLike` is enough to turn the heart red.
 */
import { area, group, icon, plainButton } from '@/kit/words';
import { boardWithWayOut, WIDTH } from './chessScreen';

export default boardWithWayOut('街坊残局', 'game/chessClub/bench', [
  plainButton('buttonRegret', '悔一步', { width: WIDTH, icon: 'video' }),
  plainButton('buttonRestart', '替他走一步', { width: WIDTH, icon: 'video' }),
  area({ width: WIDTH, height: 46 }, [
    plainButton('buttonLike', '喜欢', { width: WIDTH, x: 0, y: 0 }),
    icon('white-heart', 30, { x: 66, y: 4 }),
    group('nodeLike', icon('red-heart', 30), { x: 66, y: 4 }),
  ]),
]);
