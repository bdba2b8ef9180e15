/*
 * One row of the side-story list. The three state marks sit on the same spot at the right, so
 * whoever fills the row must keep all but one of them hidden.
 */
import { color } from '@/kit/style';
import { area, bubble, group, icon, say, text } from '@/kit/words';

const state = { x: 270, y: 0 } as const;

export default area({ width: 680, height: 74 }, [
  bubble('card', [], { width: 680, height: 74, x: 0, y: 0 }),
  text('labelName', 'title', { width: 520, textAlign: 'left', overflow: 'shrink', x: -56, y: 14 }),
  text('labelDesc', 'note', { width: 520, textAlign: 'left', overflow: 'shrink', x: -56, y: -14 }),
  group('nodeFinished', icon('check-mark-button', 34), state),
  group('nodeExecuting', say('进行中', 'label', { color: color.plate }), state),
  group('nodeLocked', say('还没遇上', 'label', { color: color.ink2 }), state),
]);
