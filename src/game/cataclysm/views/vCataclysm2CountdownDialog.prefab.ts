/*
 * Lays out the warning over the whole screen: a river picture, a dark see-through sheet, and a
 * panel with the loudspeaker beside two lines of text. The close button starts hidden; until the
 * view reveals it, the countdown label below the panel is shown instead.
 */
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, closeButton, column, flat, group, icon, panel, picture, say, text } from '@/kit/words';

export default area({}, [
  picture('scene/river', { x: 0, y: 0 }),
  flat(0x2a2a5e, { width: 3200, height: 1200, opacity: 110, x: 0, y: 0 }),
  panel(
    [
      group('nodeLaBa', icon('loudspeaker', 92), {}),
      column(
        [
          say('上游水位还在涨。请往高处走，带上人，东西可以再买。', 'label', { width: 360 }),
          say('钟在头顶上走着。该道别的，现在就去。', 'note', { width: 360 }),
        ],
        {
          gap: 10,
          items: 'start',
        },
      ),
    ],
    { row: true, gap: 28, width: 580, height: 230, padding: 32 },
  ),
  sign('全镇广播', { red: true, x: 0, y: 116 }),
  text('labelCountdown', 'title', { x: 0, y: -146, color: color.white }),
  closeButton('buttonClose', { x: 282, y: 106, hidden: true }),
]);
