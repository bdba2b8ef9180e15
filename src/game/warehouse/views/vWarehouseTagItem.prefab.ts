/*
 * Lays out a tab of 132 by 44 with a name and a hidden highlight for the chosen state.
 */
import { area, bubble, group, text, touchable } from '@/kit/words';

const size = { width: 132, height: 44, x: 0, y: 0 };

export default touchable(
  'buttonTag',
  area({ width: 132, height: 44 }, [
    bubble('tab', [], size),
    group('nodeTouch', bubble('tabOn', [], size), { hidden: true }),
    text('labelName', 'label', { x: 0, y: 1 }),
  ]),
);
