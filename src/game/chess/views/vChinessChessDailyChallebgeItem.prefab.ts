/*
 * Lays out a daily opponent at the table: the button to challenge and the note of victory lie on
 * the same spot, one shown at a time.
 */
import { area, color, group, icon, okButton, row, say } from '@/kit/words';
import { opponentTable } from './opponentTable';

export default opponentTable([
  okButton('buttonFight', '挑战', { width: 156, height: 54, size: 25, x: 0, y: 0 }),
  group(
    'nodeBeaten',
    area({ width: 156, height: 50 }, [row([icon('check-mark-button', 28), say('已战胜', 'title', { color: color.leafDark })], { x: 0, y: 0 })]),
    {
      x: 0,
      y: 0,
    },
  ),
]);
