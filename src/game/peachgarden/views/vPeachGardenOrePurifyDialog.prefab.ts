/*
 * Lays out the washing scene: six ore plates on the left, the guests' place above the tub, the
 * timing bar below, and the buttons. Position, scale and visibility of the moving parts are set by
 * the dialog class. The plates are numbered fields, so the class reaches them by names built from
 * 1 to 6, and a seventh type of ore would have no plate.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import {
  area,
  at,
  bubble,
  column,
  flat,
  group,
  icon,
  image,
  mainButton,
  okButton,
  panel,
  picture,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * The dialog class moves the slider between -220 and 220, which is half of this width each way; a
 * new width needs new HALF and TRAVEL there.
 */
const BAR = { width: 440, height: 32 } as const;

/** Name, purity and weight of a type of ore. */
const kind = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  group(
    `nodeOre${n}`,
    bubble(
      'inset',
      [
        image(`spriteIcon${n}`, 34),
        column(
          [
            text(`labelName${n}`, 'note'),
            row([text(`labelPureness${n}`, 'number', { size: 16 }), text(`labelWeight${n}`, 'note', { size: 14 })], { gap: 8 }),
          ],
          {
            gap: 0,
            items: 'start',
            width: 104,
          },
        ),
      ],
      { row: true, gap: 6, width: 158, height: 54, padding: 6 },
    ),
  );

/**
 * The three judge bars are drawn 10 wide and stretched by scaleX, so a zone of 60 gets a scale of
 * 6. nodeScrubbed starts hidden because there is no record before the first scrub.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/purify/house', here),
  picture('game/purify/board', at(610, 84)),
  standing('keeper', { who: 'NPCRecycleWife', says: '使劲！', face: 'happy' }, { width: 170, widest: 150, ...at(876, 402) }),
  spot('nodeGuests', { width: 440, height: 160, ...at(450, 290) }),
  picture('game/purify/tub', at(450, 400)),
  panel([kind(1), kind(2), kind(3), kind(4), kind(5), kind(6)], { width: 180, gap: 5, padding: 10, ...at(114, 262) }),
  group('nodeScrubbed', panel([list('nodeRecords', { width: 204, height: 132, cell: [200, 40], gap: 4 })], { width: 226, height: 152 }), {
    ...at(896, 90),
    hidden: true,
  }),
  panel(
    [
      say('在绿色区域点击按钮可完美提纯', 'note'),
      area(BAR, [
        flat(0xe9d9c0, { ...BAR, ...here }),
        group('nodeJudge1', flat(0xffd45e, { width: 10, height: 32 }), here),
        group('nodeJudge2', flat(0x5cbf52, { width: 10, height: 32 }), here),
        group('nodeJudge3', flat(0xffd45e, { width: 10, height: 32 }), here),
        group('nodeSlider', picture('game/purify/soap'), here),
      ]),
    ],
    { width: 480, height: 84, gap: 6, ...at(436, 528) },
  ),
  mainButton('buttonPurify', '进行提纯', { width: 186, height: 78, ...at(786, 528) }),
  okButton('buttonSell', '去出售', { width: 120, height: 78, ...at(950, 528) }),
  touchable(
    'buttonEasy',
    panel([icon('soap', 40), row([icon('video', 20), say('多打肥皂', 'note')], { gap: 4 })], { width: 128, gap: 2, padding: 8 }),
    at(740, 330),
  ),
  sign('矿石坊', { ...at(106, 36), anchor: 'LLT' }),
]);
