import { shownClock } from '@/kit/shownTime';
import { color } from '@/kit/style';
import { bubble, group, text } from '@/kit/words';
import { game } from '@/zvframework/game';

/** The clock on the screen at home. The player needs it, because time goes on there. */
export const clockPlate = group(
  'nodeTime',
  bubble('plate', [text('labelDate', 'number', { color: color.white })], { padding: { left: 26, right: 26, top: 7, bottom: 11 } }),
  { x: 0, y: 258 },
);
export const tellTime = (): string => `第${game.mgrGameTimer.getCurDayIndex()}天 ${shownClock()}`;
