/*
 * One row of the list of achievements. The claim button and the stamp share a spot and start
 * hidden, so neither appears until the row's code has decided between them. Long texts shrink to
 * keep within their fixed widths.
 */
import { area, bubble, color, column, image, okButton, row, text } from '@/kit/words';

const size = { width: 734, height: 72, x: 0, y: 0 } as const;

/** An achievement: its name, what the player has to do for it, and its reward. */
export default area(size, [
  bubble('card', [], size),
  text('labelMainTitle', 'title', { width: 60, x: -316, color: color.ink2, y: 0, overflow: 'shrink' }),
  column([text('labelDes1', 'label', { width: 420, overflow: 'shrink' }), text('labelDes2', 'note', { width: 420, overflow: 'shrink' })], {
    gap: 0,
    x: 4,
    y: 0,
  }),
  row([image('spriteRewardIcon', 36), text('labelAmount', 'number')], { gap: 4, x: 204, y: 0 }),
  okButton('buttonFetch', '领 取', { width: 92, height: 46, x: 308, y: 0, hidden: true }),
  image('spriteDone', 48, { path: '2d/ui/kit/stamp', x: 308, y: 0, hidden: true }),
]);
