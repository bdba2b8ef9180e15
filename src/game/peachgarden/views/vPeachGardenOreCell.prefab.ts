/*
 * Draws a slot with an icon, two lines of text and a check mark that stays hidden until the cell's
 * data says done.
 */
import { area, bubble, group, icon, image, text } from '@/kit/words';

/**
 * The lists that show this cell reserve 104 by 112 for it, so both must change together.
 */
const size = { width: 104, height: 112 } as const;

/** An ore or a special find. */
export default area(size, [
  bubble('slot', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 56, { x: 0, y: 18 }),
  text('labelName', 'note', { width: 98, textAlign: 'center', overflow: 'shrink', x: 0, y: -22 }),
  text('labelNote', 'note', { size: 14, width: 98, textAlign: 'center', overflow: 'shrink', x: 0, y: -41 }),
  group('nodeDone', icon('check-mark-button', 30), { x: 34, y: 36, hidden: true }),
]);
