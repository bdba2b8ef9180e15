/*
 * Lays out the festival's main dialog: upright tabs beside one area in which all pages lie, and a
 * hidden toast for short hints. It holds only layout; texts that change, such as the amounts of
 * the day, are empty labels to be filled by name. Tabs and pages are tied together by number
 * alone, `buttonMenu2` to `nodePage2`. The first three pages are written out here, while the last
 * three come from the `places` table.
 */
import { tabs } from '@/kit/controls';
import { standing } from '@/kit/people';
import type { Piece } from '@/kit/piece';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, color, column, group, icon, mainButton, panel, picture, pill, plainButton, row, say, text, touchable } from '@/kit/words';
import { places, prizes } from '../hub';
import { taskCard } from '../TaskCard';

/**
 * Size of the area and of each page in it. Positions count from the middle, so x runs from -437 to
 * 437: the top panel of page 1, 652 wide at x 110, ends at 436, and a narrower page would cut it
 * off.
 */
const PAGE = { width: 874, height: 488 } as const;
/**
 * All pages share this position and cover one another, so whoever shows one has to hide the rest.
 */
const shown = { x: 0, y: 0 } as const;

/** One of the four great rewards, with a mark until the player has looked at it. */
const prize = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  touchable(
    `buttonClick${n}`,
    area({ width: 196, height: 264 }, [
      bubble('card', [], { width: 196, height: 264, x: 0, y: 0 }),
      group(`nodeSelect${n}`, bubble('inset', [], { width: 180, height: 172 }), { x: 0, y: 36 }),
      icon(prizes[n - 1]!.icon, 124, { x: 0, y: 36 }),
      say(prizes[n - 1]!.name, 'name', { x: 0, y: -86 }),
      group(`nodeTip${n}`, icon('red-question-mark', 34), { x: 74, y: 106 }),
    ]),
  );
/**
 * A card for one direction of red packets, sent or received. The caller passes the two labels in
 * as finished pieces, so that `A` and `B` carry their names into the type of the dialog.
 */
const packets = <A, B>(says: string, amount: Piece<A>, money: Piece<B>) =>
  panel(
    [picture('game/newyear/envelopeFront', { width: 208, height: 200 }), say(says, 'name'), row([amount, say('个', 'label'), money], { gap: 8 })],
    {
      width: 260,
      gap: 8,
    },
  );
/**
 * Builds page 4, 5 or 6 from row `n - 4` of `places`, so page 5 reads `places[1]` and gets
 * `nodePage5` and `buttonPlace5`. The tab of the same place takes its number from the row's `menu`
 * instead; the rows must therefore stand in the order 4, 5, 6 for tab and page to agree. The page
 * starts hidden.
 */
const place = <const N extends 4 | 5 | 6>(n: N) => {
  const { icon: which, says, tells } = places[n - 4]!;
  return group(
    `nodePage${n}`,
    panel(
      [
        row([icon(which, 150), column([say(says, 'name', { size: 34 }), say(tells, 'story', { width: 470 })], { gap: 14, items: 'start' })], {
          gap: 40,
        }),
        mainButton(`buttonPlace${n}`, '去看看', { width: 200, height: 62, icon: 'running-shoe' }),
      ],
      { ...PAGE, gap: 44, justify: 'center' },
    ),
    { ...shown, hidden: true },
  );
};

/**
 * A further place needs a row in `places`, which adds its tab, and also a call of `place` below
 * with a wider range for `n`. `nodeTip` stands outside the page area, so it belongs to no page and
 * can be shown whichever of them is open.
 */
export default fullScreenDialog({ title: '新年街', ground: 'game/newyear/street', gap: 16 }, [
  tabs('tabsPages', {
    upright: true,
    tabs: [
      { says: '今天', icon: 'calendar', button: 'buttonMenu1' },
      { says: '大奖', icon: 'wrapped-gift', button: 'buttonMenu2' },
      { says: '红包', icon: 'gold-red-envelope', button: 'buttonMenu3' },
      ...places.map(({ says, icon: which, menu }) => ({ says, icon: which, button: `buttonMenu${menu}` })),
    ],
  }),
  area(PAGE, [
    group(
      'nodePage1',
      area(PAGE, [
        standing('keeper', { who: 'Director', says: '', face: 'smile' }, { width: 204, widest: 186, x: -330, y: -138 }),
        panel(
          [
            text('labelActivityTime', 'title'),
            row([pill('labelCloudAmount', 'red-wood', { width: 130 }), text('labelCurDayAmount', 'number'), text('labelCurDayLimitAmount', 'note')], {
              gap: 8,
            }),
          ],
          { row: true, width: 652, height: 58, x: 110, y: 204, spread: true, padding: { left: 20, right: 20, top: 0, bottom: 4 } },
        ),
        group('nodeTasks', row([taskCard('nodeTask1'), taskCard('nodeTask2'), taskCard('nodeTask3')], { gap: 8 }), { x: 110, y: 2 }),
        group(
          'nodeWays',
          row(
            [
              plainButton('buttonProgress', '龙扎到哪儿了', { width: 210, height: 56, icon: 'dragon' }),
              mainButton('buttonMoveInYear', '去新年街', { width: 210, height: 56 }),
              mainButton('buttonMoveOutYear', '回老街', { width: 210, height: 56 }),
            ],
            { gap: 18 },
          ),
          { x: 110, y: -206 },
        ),
      ]),
      shown,
    ),
    group(
      'nodePage2',
      column(
        [
          panel([say('点一点，看看怎么拿', 'title')], { padding: { left: 30, right: 30, top: 12, bottom: 16 } }),
          row([prize(1), prize(2), prize(3), prize(4)], { gap: 18 }),
        ],
        {
          ...PAGE,
          gap: 26,
          justify: 'center',
        },
      ),
      shown,
    ),
    group(
      'nodePage3',
      column(
        [
          row(
            [
              packets('送出去的', text('labelSendRedPacketNum', 'bigNumber'), text('labelSendMoneyNum', 'title')),
              packets('收到的', text('labelGetRedPacketNum', 'bigNumber'), text('labelGetMoneyNum', 'title')),
            ],
            { gap: 60 },
          ),
          panel([text('labelPackets', 'body', { width: 560, textAlign: 'center' })], { padding: { left: 24, right: 24, top: 12, bottom: 16 } }),
        ],
        { ...PAGE, gap: 24, justify: 'center' },
      ),
      shown,
    ),
    place(4),
    place(5),
    place(6),
  ]),
  group('nodeTip', bubble('toast', [text('labelTip', 'label', { color: color.white, width: 330, textAlign: 'center' })], { padding: 18 }), {
    x: 0,
    y: 0,
    hidden: true,
  }),
]);
