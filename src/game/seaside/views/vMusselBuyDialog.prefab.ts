/*
 * Lays out the mussel stall: a backdrop, the keeper, the counter with five places in a row, and
 * below them the blessing panel, the refresh buttons and the two ways to buy. Later children lie
 * over earlier ones, so the order of the list matters. The places are built by one function whose
 * const type parameter keeps each number literal, which gives the class typed fields such as
 * buttonPos1 and labelCost5.
 */
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  backButton,
  blueButton,
  column,
  deco,
  group,
  image,
  mainButton,
  panel,
  picture,
  pill,
  plainButton,
  price,
  row,
  say,
  text,
  touchable,
} from '@/kit/words';

/**
 * The places stand 172 apart and are 160 wide, which leaves a gap of 12. With the third at x 0,
 * the first is centred on (1 - 3) * 172 = -344 and the fifth on 344, so the row reaches from -424
 * to 424 and stays inside the 1024 of the screen.
 */
const size = { width: 160, height: 218 } as const;

/** A mussel on ice, with its name and its price. */
const slot = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  touchable(
    `buttonPos${n}`,
    area(size, [
      group(`nodeGlow${n}`, deco('rays', { width: 190, height: 190 }), { x: 0, y: 4 }),
      picture('game/mussel/crate', { x: 0, y: -42 }),
      group(`nodeSelect${n}`, deco('pointer', { width: 40, height: 46 }), { x: 0, y: 116 }),
      image(`spriteMussel${n}`, { width: 146, height: 132 }, { x: 0, y: 24 }),
      panel([text(`labelMussel${n}`, 'name', { size: 17 }), price(`labelCost${n}`)], {
        gap: 0,
        padding: { left: 14, right: 14, top: 5, bottom: 8 },
        width: 128,
        x: 0,
        y: -82,
      }),
    ]),
    { x: (n - 3) * 172, y: -44 },
  );

/**
 * The two refresh buttons share a row without a gap because the class shows one of them at a time;
 * the video button starts hidden. The buy and open buttons start visible here, and the class hides
 * them until a mussel is chosen.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/mussel/shop', here),
  // The mussel in the middle hides the lower end of the keeper's picture.
  standing('keeper', { who: 'MusselKeeper', says: '' }, { width: 230, widest: 190, x: 0, y: 90, beside: true }),
  picture('game/mussel/counter', { x: 0, y: -222 }),
  slot(1),
  slot(2),
  slot(3),
  slot(4),
  slot(5),
  group(
    'nodeBlessing',
    panel(
      [
        area({ width: 66, height: 60 }, [group('spriteLight', deco('rays', { width: 100, height: 100 }), here), image('spriteBestMussel', 56, here)]),
        column(
          [
            row(
              [text('labelBestMussel', 'title'), text('labelBlessing', 'number'), bar('progressBarBest', { width: 90, height: 14, fill: color.sun })],
              { gap: 10 },
            ),
            text('labelBlessingDesc', 'note', { width: 300 }),
          ],
          { items: 'start', gap: 4 },
        ),
      ],
      { row: true, width: 400, height: 100, padding: 10, gap: 10 },
    ),
    { x: -300, y: -236 },
  ),
  column(
    [
      row(
        [
          blueButton('buttonRefresh', '换一批', { width: 120, height: 50 }),
          blueButton('buttonAdRefresh', '换六批', { width: 120, height: 50, icon: 'clapper-board', hidden: true }),
        ],
        { gap: 0 },
      ),
      row([text('labelRefreshCount', 'note', { size: 15, color: color.white }), text('labelCountDown', 'note', { size: 15, color: color.white })], {
        gap: 24,
        width: 248,
        justify: 'center',
      }),
      group('nodeCountsDown', say('关了游戏，它也在走', 'note', { color: color.white })),
    ],
    { gap: 4, height: 98, justify: 'start', x: 26, y: -232 },
  ),
  plainButton('buttonBuy', '买回去', { width: 150, height: 60, x: 226, y: -236 }),
  mainButton('buttonOpen', '买了就开', { width: 170, height: 68, x: 400, y: -236 }),
  backButton('buttonClose', { x: -468, y: 254, anchor: 'LLT' }),
  sign('珍珠贝行', { x: -340, y: 254, anchor: 'LLT' }),
  pill('labelGold', 'coin', { x: 420, y: 254, anchor: 'LRT' }),
]);
