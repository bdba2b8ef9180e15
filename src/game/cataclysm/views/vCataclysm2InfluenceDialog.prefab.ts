/*
 * Lays out the influence screen: the kite with its chart and five type buttons on the left,
 * today's changes below it, and a panel on the right with the chosen type. That panel holds five
 * content groups on the same spot, of which only the first starts visible; the dialog switches
 * them by the number in their names. Small builders make the repeated buttons and money rows, so
 * that names and positions follow one pattern.
 */
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import {
  area,
  blueButton,
  bubble,
  closeButton,
  deco,
  group,
  icon,
  image,
  mainButton,
  panel,
  picture,
  plainButton,
  row,
  say,
  spot,
  text,
  touchable,
} from '@/kit/words';

/**
 * Centre of the chart, shared by the kite, its tail and the five type buttons, so that they move
 * together. The first button, for example, stands at y = 66 + 162 = 228.
 */
const KITE = { x: -262, y: 66 } as const;

/** A button at the end of each axis of the chart. */
const type = <const N extends number>(n: N, which: string, says: string, x: number, y: number) =>
  touchable(
    `buttonType${n}`,
    area({ width: 76, height: 76 }, [
      deco('round60-plain', { x: 0, y: 0 }),
      group(`active${n}`, deco('round60-main'), { x: 0, y: 0, hidden: true }),
      icon(which, 30, { x: 0, y: 7 }),
      say(says, 'name', { size: 15, x: 0, y: -16 }),
    ]),
    { x: KITE.x + x, y: KITE.y + y },
  );

/**
 * Size shared by the five content groups. Its top edge at 144 is also that of the lists below,
 * which are 248 high and centred at 20.
 */
const size = { width: 420, height: 288 } as const;
/** Room for four rows above the buttons. */
const cells = { width: size.width, height: 248, x: 0, y: 20, cell: [410, 56], gap: 6 } as const;
/**
 * Makes the button of one collection with its held and total numbers. The literal type of `n`
 * keeps the node names exact for the dialog, which looks them up by number. The x positions come
 * out at −156, −52, 52 and 156, centred on the group, with 4 units between buttons 100 wide.
 */
const collect = <const N extends number>(n: N, which: string, says: string) =>
  touchable(
    `buttonCollectType${n}`,
    area({ width: 100, height: 62 }, [
      bubble('card', [], { width: 98, height: 60, x: 0, y: 0 }),
      group(`collectActive${n}`, bubble('cardOn', [], { width: 98, height: 60 }), { x: 0, y: 0, hidden: true }),
      icon(which, 30, { x: -28, y: 0 }),
      say(says, 'label', { x: 18, y: 12 }),
      row([text(`labelInfluenceCurValue${n}`, 'number', { size: 15 }), text(`labelInfluenceMaxValue${n}`, 'number', { size: 15 })], {
        gap: 0,
        x: 18,
        y: -12,
      }),
    ]),
    { x: -156 + (n - 1) * 104, y: 112 },
  );
/**
 * Makes one row of the money page. The amount shrinks to fit its 150 units, so a large sum does
 * not run into the words beside it. Rows are 52 high and placed 56 apart, which leaves a gap of 4.
 */
const purse = <const N extends string>(field: N, which: string, says: string, y: number) =>
  bubble(
    'card',
    [icon(which, 42), say(says, 'title', { width: 150 }), text(field, 'bigNumber', { width: 150, textAlign: 'right', overflow: 'shrink' })],
    {
      row: true,
      width: 400,
      height: 52,
      gap: 10,
      x: 0,
      y,
    },
  );

/**
 * The type buttons stand outside `nodeKite`, so they stay upright and in reach while the kite
 * tilts. They go round from the top by way of the left side: 2 and 3 are on the left, 4 and 5 on
 * the right, and the dialog counts on this when it works out the tilt. In the collection grid four
 * cells of 98 with three gaps of 8 take 416 of the 420 units, so a wider cell would not fit four
 * to a row.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/standing/sky', { x: 0, y: 0 }),
  picture('game/standing/tail', { x: KITE.x + 6, y: KITE.y - 170 }),
  group('nodeKite', area({}, [picture('game/standing/kite', { x: 0, y: 0 }), spot('nodeGraphics', { x: 0, y: 0 })]), { ...KITE }),
  type(1, 'house', '镇上', 0, 162),
  type(2, 'framed-picture', '收藏', -164, 50),
  type(3, 'sports-medal', '干活', -106, -124),
  type(4, 'megaphone', '评选', 106, -124),
  type(5, 'money-bag', '家底', 164, 50),
  sign('影响力', { x: -420, y: 254, anchor: 'LLT' }),
  area({ x: -92, y: 254 }, [
    bubble('panelSmall', [], { width: 176, height: 52, x: 0, y: 0 }),
    image('spriteInfluenceIcon', 38, { x: -62, y: 1 }),
    text('labelTotalInfluence', 'bigNumber', { width: 100, textAlign: 'center', overflow: 'shrink', x: 24, y: 8 }),
    text('labelPhase', 'note', { width: 100, textAlign: 'center', x: 24, y: -15 }),
  ]),
  panel(
    [
      area({ width: 452, height: 106 }, [
        say('今天', 'title', { x: -202, y: 36 }),
        list('nodeTodayChangeList', { width: 400, height: 104, x: 24, y: 0, cell: [192, 46], columns: 2, gap: 6 }),
      ]),
    ],
    { width: 476, height: 124, padding: 8, x: -264, y: -218 },
  ),
  panel(
    [
      area({ width: 440, height: 396 }, [
        text('labelType', 'name', { width: 280, textAlign: 'left', x: -70, y: 176 }),
        icon('glowing-star', 28, { x: 120, y: 177 }),
        text('labelInfluence', 'bigNumber', { width: 70, textAlign: 'left', overflow: 'shrink', x: 174, y: 176 }),
        group('nodeContent1', area(size, [list('nodeListType1', cells)]), { x: 0, y: 4 }),
        group(
          'nodeContent2',
          area(size, [
            collect(1, 'paw-prints', '伙伴'),
            collect(2, 'bicycle', '车'),
            collect(3, 't-shirt', '衣帽'),
            collect(4, 'wrapped-gift', '心意'),
            list('nodeListCollect', { width: 420, height: 216, x: 0, y: -36, cell: [98, 108], columns: 4, gap: 8 }),
          ]),
          { x: 0, y: 4, hidden: true },
        ),
        group('nodeContent3', area(size, [list('nodeListType3', cells)]), { x: 0, y: 4, hidden: true }),
        group(
          'nodeContent4',
          area(size, [
            list('nodeListType4', cells),
            group('nodeNoStar', say('镇上现在没在评谁。评的时候，看的是你不知道有人在看的时候。', 'body', { width: 360 }), {
              x: 0,
              y: 20,
              hidden: true,
            }),
          ]),
          { x: 0, y: 4, hidden: true },
        ),
        group(
          'nodeContent5',
          area(size, [
            purse('labelBagMoney', 'coin', '口袋里', 112),
            purse('labelBankMoney', 'bank', '银行里', 56),
            purse('labelHouseMoney', 'house', '买了房子', 0),
            purse('labelGivenMoney', 'coin-handshake', '给了镇上', -56),
          ]),
          {
            x: 0,
            y: -6,
            hidden: true,
          },
        ),
        say('镇上多把你当回事，就是这个数。做的、戴的、攒的都算；涨了落了，“今天”里写着为什么。', 'note', {
          size: 15,
          width: 420,
          x: 0,
          y: -124,
        }),
        area({ x: 0, y: -174 }, [
          plainButton('buttonMedal', '勋章', { icon: 'sports-medal', width: 130, height: 48, x: -144, y: 0 }),
          mainButton('buttonShop', '风云铺', { icon: 'cyclone', width: 146, height: 48, x: 0, y: 0 }),
          blueButton('buttonWorkRoad', '生涯', { icon: 'motorway', width: 130, height: 48, x: 144, y: 0 }),
        ]),
      ]),
    ],
    { width: 468, height: 440, padding: 14, x: 260, y: -20 },
  ),
  closeButton('buttonBack', { x: 476, y: 250, anchor: 'LRT' }),
]);
