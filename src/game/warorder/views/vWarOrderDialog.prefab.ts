/*
 * Lays out the pass as two pages on the same ground: a single row of level wagons, and a panel
 * with the day's tasks. The task page starts hidden, and the dialog's code shows one page at a
 * time. The level, the experience bar, the video button and the tabs stand along the bottom,
 * outside both pages, so they stay in place when the page changes. The header has the end time,
 * the big reward and the back button.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, blueButton, bubble, closeButton, column, group, image, panel, picture, plainButton, row, say, text } from '@/kit/words';

/**
 * Shared by both looks of a tab. The two looks of one tab also have the same position, so swapping
 * them seems to recolour a single button. The shop button spreads this first and then sets its own
 * width of 130.
 */
const tab = { width: 110, height: 50, size: 20 } as const;

/**
 * The names given here are the fields and touch handlers that the dialog class uses, so a rename
 * has to be made in both places.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/warorder/ground', here),
  image('spriteHeader', { width: 2, height: 2 }, here),
  figure('figureRole', 0.62, { ...at(52, 440), right: true }),
  bubble('speech', [text('labelSays', 'label', { textAlign: 'center' })], {
    speaker: 'below',
    aside: -36,
    padding: { left: 12, right: 12, top: 8, bottom: 10 },
    ...at(100, 232),
  }),
  group(
    'nodePageLevel',
    area({ width: 1024, height: 576 }, [
      list('nodeListLevel', { width: 624, height: 382, cell: [130, 366], rows: 1, gap: 8, padding: 8, ...at(504, 286) }),
    ]),
    here,
  ),
  picture('game/warorder/hill', at(1020, 284)),
  group(
    'nodePageTask',
    panel(
      [
        list('nodeListTask', { width: 658, height: 304, cell: [642, 70], columns: 1, gap: 6, padding: 4 }),
        say('注意：任务会在活动开启的前15天的每天00：00刷新。', 'note'),
      ],
      { ...at(556, 300) },
    ),
    { ...here, hidden: true },
  ),
  bubble('inset', [text('labelLevel', 'bigNumber', { color: color.plateDark })], {
    width: 74,
    height: 50,
    justify: 'center',
    padding: 0,
    ...at(61, 539),
  }),
  bar('progressBarExp', { width: 250, height: 24, fill: color.energy, ...at(233, 540) }),
  text('labelExp', 'number', at(233, 540)),
  plainButton('buttonAdLevelUp', '再升一级', { width: 140, height: 50, size: 18, icon: 'clapper-board', hidden: true, ...at(442, 538) }),
  blueButton('buttonRewardTagActive', '等级', { ...tab, ...at(582, 538) }),
  plainButton('buttonRewardTagUnactive', '等级', { ...tab, ...at(582, 538) }),
  blueButton('buttonTaskTagActive', '任务', { ...tab, ...at(704, 538) }),
  plainButton('buttonTaskTagUnactive', '任务', { ...tab, ...at(704, 538) }),
  plainButton('buttonShop', '商店', { ...tab, icon: 'shopping-bags', width: 130, ...at(836, 538) }),
  sign('战令', { width: 130, ...at(79, 35) }),
  text('labelEndTime', 'note', at(240, 34)),
  // Grows to the left, away from the button.
  row(
    [
      bubble(
        'panelSmall',
        [
          area({ width: 44, height: 44 }, [image('spriteLight', 62, { path: '2d/ui/kit/rays', ...here }), image('spriteMaxRewardIcon', 44, here)]),
          column([say('终点站大奖', 'name', { size: 17, color: color.plateDark }), text('labelMaxRewardDesc', 'note', { size: 13 })], { gap: 0 }),
        ],
        { row: true, height: 58, gap: 8, padding: { left: 12, right: 14, top: 0, bottom: 0 } },
      ),
    ],
    { width: 400, justify: 'end', ...at(758, 38) },
  ),
  closeButton('buttonBack', at(986, 34)),
]);
