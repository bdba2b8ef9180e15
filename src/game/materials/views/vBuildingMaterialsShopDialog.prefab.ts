import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, group, image, mainButton, panel, picture, row, say, text } from '@/kit/words';

const chalk = 0xfdf8ea;
const yellow = 0xffe08a;

/** The price by the piece or in trade, with today's change. */
const price = <const W extends 'Retail' | 'Trade'>(which: W, says: string, x: number) =>
  column(
    [
      say(says, 'label', { color: yellow }),
      row(
        [
          text(`label${which}Price`, 'bigNumber', { color: chalk }),
          group(`node${which}Up`, row([picture('game/materials/up'), text(`label${which}Up`, 'label', { color: 0xa8eaa0 })], { gap: 3 })),
          group(`node${which}Down`, row([picture('game/materials/down'), text(`label${which}Down`, 'label', { color: 0xffb59a })], { gap: 3 })),
        ],
        { gap: 10 },
      ),
    ],
    { gap: 2, x, y: -10 },
  );

const lacking = <const N extends number>(n: N) =>
  group(`nodeLack${n}`, column([image(`lack${n}`, 72, {}), text(`labelLack${n}`, 'label', { color: chalk })], { gap: 6 }));

export default fullScreenDialog({ title: '建材店', ground: 'scene/warehouse', money: true }, [
  panel([list('nodeList', { width: 430, height: 354, cell: [101, 110], columns: 4, gap: 4, padding: 6 })], { width: 452, height: 382, padding: 11 }),
  area({ width: 516, height: 488 }, [
    picture('game/materials/board', { x: 0, y: 72 }),
    group(
      'nodeHave',
      area({ width: 488, height: 300 }, [
        image('spriteItemIcon', 76, { x: -184, y: 92 }),
        text('labelShopItemName', 'name', { width: 190, color: chalk, overflow: 'shrink', x: -36, y: 104 }),
        text('labelLimitAmount', 'note', { width: 190, color: yellow, x: -36, y: 76 }),
        text('labelUse', 'note', { width: 168, color: chalk, x: 148, y: 90 }),
        price('Retail', '一份一份买', -118),
        price('Trade', '整车拉走', 118),
      ]),
      { x: 0, y: 76, hidden: true },
    ),
    group(
      'nodeErrand',
      area({ width: 488, height: 300 }, [
        text('labelErrand', 'name', { width: 440, color: chalk, textAlign: 'center', overflow: 'shrink', x: 0, y: 98 }),
        row([lacking(1), lacking(2), lacking(3)], { gap: 44, x: 0, y: -16 }),
      ]),
      { x: 0, y: 76, hidden: true },
    ),
    group('nodeNull', say('点左边，看今天的粉笔字。', 'body', { color: chalk }), { x: 0, y: 80 }),
    row([text('labelNews', 'label', { color: chalk }), text('labelNewsAmount', 'label')], { gap: 4, x: 0, y: -40 }),

    picture('game/materials/sacks', { x: -128, y: -190, width: 190, height: 86 }),
    standing('keeper', { who: 'p10', face: 'talk', says: '' }, { width: 118, widest: 190, x: -190, y: -160 }),
    group(
      'nodeButtons',
      column([mainButton('buttonRetail', '零买', { width: 230, height: 60 }), blueButton('buttonTrade', '批发', { width: 230, height: 52 })], {
        gap: 10,
      }),
      {
        x: 134,
        y: -178,
      },
    ),
    mainButton('buttonErrand', '买齐', { label: 'labelErrandPrice', width: 230, height: 70, x: 134, y: -178, hidden: true }),
  ]),
]);
