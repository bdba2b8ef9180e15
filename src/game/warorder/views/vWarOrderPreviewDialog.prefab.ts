/*
 * Sets ten reward slots in two rows of five beside the big reward, with the ticket button below.
 * The button's text begins with a wide space, which leaves room for the video icon that is placed
 * over its left side.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, grid, image, mainButton, row, say, text } from '@/kit/words';

/**
 * The number becomes part of the sprite's name, so `place(3)` holds `spriteIcon3`, which the
 * dialog fills by that name.
 */
const place = <const N extends number>(n: N) =>
  area({ width: 74, height: 74 }, [bubble('slot', [], { width: 74, height: 74, ...here }), image(`spriteIcon${n}`, 50, here)]);

/** A preview of the rewards in the train. */
export default windowDialog({ title: '战令', width: 700, keeper: { who: 'StationMaster', says: '车快开了，还没买票的，抓紧！' } }, [
  row(
    [
      grid([place(1), place(2), place(3), place(4), place(5), place(6), place(7), place(8), place(9), place(10)], { columns: 5, gap: 8 }),
      column(
        [
          area({ width: 180, height: 130 }, [image('spriteLight', 170, { path: '2d/ui/kit/rays', ...here }), image('spriteIconMax', 96, here)]),
          say('终点站大奖', 'name'),
          text('labelNameMax', 'note', { width: 190, textAlign: 'center' }),
        ],
        { gap: 2 },
      ),
    ],
    { gap: 18 },
  ),
  say('每天做几件小事，列车就往前一站。车票是一段影片。', 'label'),
  area({ width: 240, height: 58 }, [
    mainButton('buttonUnlock', '　买票上车', { width: 240, height: 58, label: 'labelBtn2', ...here }),
    image('spriteAd', 30, { path: 'icon/clapper-board', x: -84, y: 3 }),
  ]),
]);
