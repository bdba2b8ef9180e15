/*
 * Stacks an hourglass, a progress text and a tip; `nodeMid` is what turns.
 */
import { color } from '@/kit/style';
import { column, group, icon, text } from '@/kit/words';

export default column(
  [group('nodeMid', icon('hourglass', 64)), text('labelText', 'number', { color: color.white }), text('labelTip', 'title', { color: color.white })],
  { gap: 12 },
);
