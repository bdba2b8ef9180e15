/*
 * A tile for one theme of achievements, touchable as a whole. It stacks icon, name and count in
 * the middle, with a gift in the corner that the tile's code shows when a reward is waiting.
 */
import { area, bubble, column, group, icon, image, row, text, touchable } from '@/kit/words';

const size = { width: 217, height: 159 } as const;

/** A group of achievements. */
export default touchable(
  'buttonOpen',
  area({ ...size, x: 0, y: 0 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    column(
      [
        image('spriteIcon', 66),
        text('labelName', 'title'),
        row([text('labelFinishedNum', 'bigNumber'), text('labelAchievementNum', 'label')], { gap: 2 }),
      ],
      {
        gap: 2,
        x: 0,
        y: 0,
      },
    ),
    group('nodeTip', icon('wrapped-gift', 38), { x: 86, y: 58 }),
  ]),
  { x: 0, y: 0 },
);
