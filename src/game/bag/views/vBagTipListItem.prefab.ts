/*
 * Lays out the tab of a shelf: the plain tab, the highlighted one over it, then picture and name,
 * which must come later to stay readable on both.
 */
import { area, bubble, column, group, image, text, touchable } from '@/kit/words';
import { newRibbon } from '../slotParts';

/**
 * Shared by both tab pictures, so that the highlighted one covers the plain one exactly.
 */
const size = { width: 84, height: 64, x: 0, y: 0 };

export default touchable(
  'nodeTouch',
  area({ width: 84, height: 64 }, [
    bubble('tab', [], size),
    group('nodeActive', bubble('tabOn', [], size), { hidden: true }),
    column([image('spriteIcon', 30), text('labelName', 'title', { size: 17 })], { gap: 0, x: 0, y: 1 }),
    group('nodeNew', newRibbon(), { x: 28, y: 24, hidden: true }),
  ]),
);
