/*
 * Lays out the window that offers a night at the grill: a picture, and beside it the opening
 * hours, some remarks and the start button. The dialog's code fills `labelOpenTime` and handles
 * `buttonStart` in `onTouchButtonStart`, so these names must match on both sides.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { column, icon, inset, mainButton, picture, row, say, text } from '@/kit/words';

/**
 * One remark: an icon followed by a line of text.
 */
const fact = (which: string, says: string) => row([icon(which, 28), say(says, 'body')], { gap: 10 });

export default windowDialog(
  {
    title: '夜市烧烤',
    width: 660,
    keeper: { who: 'Maimaiti', says: '炭红了。想学？不收钱。' },
    row: true,
    gap: 24,
    padding: { left: 26, right: 26, top: 44, bottom: 26 },
  },
  [
    picture('game/barbecue/page2'),
    column(
      [
        inset(
          [
            row([icon('alarm-clock', 28), text('labelOpenTime', 'body')], { gap: 10 }),
            fact('crescent-moon', '烤到半夜一点，天黑不赶人'),
            fact('coin', '卖多少，拿多少'),
            row([icon('hammer', 28), say('锤子免费，用来讲道理', 'body', { color: color.ink })], { gap: 10 }),
          ],
          { width: 330, gap: 10, padding: 16, items: 'start' },
        ),
        mainButton('buttonStart', '摆烧烤摊', { width: 210, height: 60 }),
      ],
      { gap: 16 },
    ),
  ],
);
