/*
 * Lays the sign for a remembered game over the common chess screen; the dialog hides `nodeMemory`
 * when the opponent is a member of the club.
 */
import { area, bubble, color, group, say } from '@/kit/words';
import { chessScreen } from './chessScreen';

export default area({ width: 1024, height: 576 }, [
  chessScreen('残局', 'game/chess/park'),
  // Shown in a game from a passer-by's memory.
  group(
    'nodeMemory',
    bubble('toast', [say('他忘不掉的一盘', 'label', { color: color.white })], { padding: { left: 18, right: 18, top: 6, bottom: 9 } }),
    {
      x: 398,
      y: 250,
      anchor: 'LR',
    },
  ),
]);
