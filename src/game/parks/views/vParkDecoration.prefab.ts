/*
 * Lays out a title sign and a bottom bar, in which the item list and two hints share one place.
 * Both hints start hidden, and the view switches between the three.
 */
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { area, group, panel, plainButton, say } from '@/kit/words';

const SHELF = { width: 484, height: 80 } as const;
const told = (words: string) => area(SHELF, [say(words, 'label', { x: 0, y: 0, width: 460, textAlign: 'center' })]);
/**
 * Measured from the middle of the bar, the shelf reaches from -316 to 168 and the exit button from
 * 190 to 302.
 */
const here = { x: -74, y: 0 } as const;

/** The player's decorations, between the joystick and the large action button. */
export default area({ width: 1024, height: 576 }, [
  sign('布置公园', { width: 176, x: -404, y: 250, anchor: 'LLT' }),
  group(
    'nodeBar',
    area({ width: 656, height: 98 }, [
      panel([], { width: 656, height: 98, x: 0, y: 0 }),
      group('nodeHaveItem', area(SHELF, [list('nodeList', { ...SHELF, cell: [70, 70], rows: 1, gap: 10, padding: 5, x: 0, y: 0 })]), here),
      group('nodeNoItem', told('包里没有能摆在这儿的了。花店有卖，个头都不小。'), { ...here, hidden: true }),
      group('nodeNoSelect', told('草地上亮着的格子，先点一个。'), { ...here, hidden: true }),
      plainButton('buttonExit', '退出', { width: 112, height: 54, x: 246, y: 0 }),
    ]),
    { x: 0, y: -232, anchor: 'LB' },
  ),
]);
