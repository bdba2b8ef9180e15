/*
 * Lays out a tab whose idle and selected backgrounds share one place under the label, so one of
 * them has to be hidden.
 */
import { area, bubble, group, text, touchable } from '@/kit/words';

const whole = { width: 84, height: 36 } as const;
export default touchable(
  'buttonItem',
  // A finger needs more than one sees.
  area({ width: 84, height: 44 }, [
    group('nodeIdle', bubble('tab', [], whole), { x: 0, y: 0 }),
    group('nodeSelect', bubble('tabOn', [], whole), { x: 0, y: 0 }),
    text('labelName', 'title', { x: 0, y: 2, width: 78, textAlign: 'center', size: 17 }),
  ]),
);
