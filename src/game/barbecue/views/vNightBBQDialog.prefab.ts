/*
 * Lays out the night stall on a design screen of 1024 by 576 as one tree of pieces. The small
 * helpers build repeated parts, such as guest places, grill slots, food buttons and tools, and the
 * exported tree sets them in the street scene, the bottom bar and the top bar. Nothing here reacts
 * to play: vNightBBQDialog finds the nodes by the names given here, fills the labels, adds guests
 * and food pictures, and switches the hidden nodes on and off. A renamed node therefore has to be
 * renamed there too.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, bubble, closeButton, column, group, icon, okButton, picture, pill, row, say, spot, text, touchable } from '@/kit/words';
import { trashCan } from '@/world/stage/stall';
import { type GRILL_ROWS, rowY, SLOT, slots } from '../stall/grill';

/**
 * Container without size or offset. Its children keep the coordinates of its parent, so a thing
 * inside it can be placed as if it lay directly on the screen. A different x or y here would shift
 * guests, slots and grill rows together.
 */
const whole = { width: 0, height: 0, x: 0, y: 0 };

// ——— places in the street, from the middle of the screen

const STANDS = 338;
/**
 * Empty node that marks where a guest stands. The dialog hands nodePos1 to nodePos4 to StallPlaces
 * in this order, so n is also the order of the places there. The const type parameter keeps the
 * literal number, so the name stays exactly 'nodePos1' for the type checker instead of a general
 * string.
 */
const place = <const N extends 1 | 2 | 3 | 4>(n: N, x: number) => spot(`nodePos${n}`, at(x, STANDS));

// ——— the fire

const slot = ({ x, y }: (typeof slots)[number]): Piece => area({ ...SLOT, x, y }, []);
/**
 * Strip across one grill row. Height and y come from the same grill module as the slots, so a
 * change of the slot size or row position there moves both together.
 */
const grillRow = <const N extends (typeof GRILL_ROWS)[number]>(n: N) => spot(`nodeGrill${n}`, { width: 744, height: SLOT.height, x: 0, y: rowY(n) });

// ——— food and tools

type Food = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;
/**
 * Button n with an empty nodeFood spot, into which the dialog puts the picture of food n. The
 * bar's middle is at screen x 303, so 41.5 - 303 turns the first button's screen x into one inside
 * the bar: button 1 is at -261.5, button 10 at 260.5. With 58 from one to the next and a width of
 * 56, 2 stay free between neighbours.
 */
const food = <const N extends Food>(n: N) =>
  touchable(
    `buttonFood${n}`,
    area({ width: 56, height: 56 }, [picture('2d/ui/kit/slot', { width: 55, height: 55, x: 0, y: 0 }), spot(`nodeFood${n}`, { x: 0, y: 0 })]),
    {
      x: 41.5 - 303 + (n - 1) * 58,
      y: 0,
    },
  );
/** A tool button. `active` is the highlight while the tool is selected. */
const tool = <const B extends string, const A extends string>(button: B, active: A, shown: string, says: string, x: number) =>
  touchable(
    button,
    area({ width: 60, height: 64 }, [
      picture('2d/ui/kit/card', { width: 58, height: 62, x: 0, y: 0 }),
      group(active, picture('2d/ui/kit/cardOn', { width: 58, height: 62 }), { x: 0, y: 0, hidden: true }),
      picture(shown, { x: 0, y: 9, width: 30, height: 34 }),
      say(says, 'note', { x: 0, y: -19, size: 14 }),
    ]),
    at(x, 540),
  );

/**
 * Later children cover earlier ones, so the order matters: guests in nodeGround stand before the
 * mud and behind the grill, and nodeFaces comes after nodeOperation so that flying faces and
 * refused food pass over it. nodeOperation is 446 high around y 285 and thus spans 62 to 508. The
 * tools, 64 high around 540, begin at 508, so it doesn't cover them. nodeAd and nodeAuto share one
 * place; the dialog offers the video only while no automatic seasoning time is left. The king's
 * head starts hidden at 0, 0 because the dialog moves it to the bar's left end before showing it.
 */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeScene',
    area(whole, [
      picture('game/barbecue/street', { x: 0, y: 0 }),
      group('nodePlanks', picture('game/barbecue/planks'), { ...at(512, 272), hidden: true }),
      spot('nodeMud', { x: 0, y: 0 }),
      group('nodeGround', area(whole, [place(1, 226), place(2, 420), place(3, 614), place(4, 808)]), { x: 0, y: 0 }),
      picture('game/barbecue/grill', at(512, 415)),
      group('nodeGlow', picture('game/barbecue/glow'), at(512, 413)),
      group('nodeBakePoses', area(whole, slots.map(slot)), { x: 0, y: 0 }),
      area(whole, [grillRow(1), grillRow(2), grillRow(3)]),
      group('nodeFoodPa', area(whole, []), { x: 0, y: 0 }),
      group('nodeSmokes', area(whole, []), { x: 0, y: 0 }),
      figure('figureCook', 0.74, at(78, 514)),
      group('nodeFan', picture('game/barbecue/fan', { width: 70, height: 78 }), at(142, 420)),
      group('nodeSinger', picture('game/barbecue/singer'), at(950, 416)),
      spot('nodeTeacher', at(894, 426)),
      group('nodeNotes', icon('musical-notes', 34), { ...at(892, 330), hidden: true }),
    ]),
    { x: 0, y: 0 },
  ),

  bubble(
    'panelSmall',
    [area({ width: 590, height: 58 }, [food(1), food(2), food(3), food(4), food(5), food(6), food(7), food(8), food(9), food(10)])],
    {
      padding: 2,
      ...at(303, 542),
    },
  ),
  tool('buttonCondiment1', 'nodeActive1', 'game/barbecue/jar1', '葱花', 636),
  tool('buttonCondiment2', 'nodeActive2', 'game/barbecue/jar2', '孜然', 698),
  tool('buttonCondiment3', 'nodeActive3', 'game/barbecue/jar3', '辣椒', 760),
  tool('buttonOil', 'nodeActive4', 'game/barbecue/brush', '刷油', 822),
  tool('buttonHammer', 'nodeActive5', 'game/barbecue/hammer', '冷静', 886),
  trashCan('nodeTrashCan', at(978, 536)),

  // Takes taps and drags on guests and grill. It lies above them because dragged food and tools at work are shown in it.
  group('nodeOperation', area({ width: 1640, height: 446 }, []), at(512, 285)),

  group('nodeFaces', area(whole, []), { x: 0, y: 0 }),

  group(
    'nodeTitle',
    piece<object>(() => titlePlate('老街夜市', { red: true, width: 146, height: 44 })),
    { ...at(89, 34), anchor: 'LL' },
  ),
  pill('labelDate', 'crescent-moon', { ...at(227, 32), width: 106 }),
  group('nodeCountdown', icon('alarm-clock', 30), { ...at(282, 24), hidden: true }),
  group('nodeGold', pill('labelGold', 'coin', { width: 112 }), at(344, 32)),
  spot('nodeGain', at(350, 64)),
  group(
    'nodeBigStomachKing',
    bubble(
      'pill',
      [
        say('大胃王', 'title', { color: color.tomatoDark }),
        group('nodeBar', bar('progressBarBigStomachKing', { width: 140, height: 14, fill: color.food })),
        row([text('labelFinishedCustomerNum', 'number', { first: '0' }), text('labelBigStomachKingNeedNum', 'number')], { gap: 0 }),
      ],
      { row: true, gap: 6, height: 38, padding: { left: 14, right: 12, top: 0, bottom: 4 } },
    ),
    at(554, 32),
  ),
  group(
    'nodeBigStomachKingHead',
    area({ width: 44, height: 50 }, [
      picture('portrait/BigEater/face', { width: 40, height: 40, x: 0, y: -3 }),
      picture('game/barbecue/crown', { width: 30, height: 23, x: 0, y: 21 }),
    ]),
    { x: 0, y: 0, hidden: true },
  ),
  group(
    'nodeBigStomachKingTip',
    bubble('toast', [say('大胃王快来了，把烤架铺满！', 'title', { color: color.white })], { padding: { left: 18, right: 18, top: 8, bottom: 10 } }),
    {
      ...at(512, 304),
      hidden: true,
    },
  ),
  group('nodeAd', okButton('buttonAd', '自动调料', { icon: 'video', width: 150, height: 44, size: 18 }), at(792, 34)),
  group('nodeAuto', column([text('labelAutoRestTime', 'title', { color: color.white })]), { ...at(792, 34), hidden: true }),
  touchable(
    'buttonExplain',
    area({ width: 48, height: 48 }, [picture('2d/ui/kit/round48-blue', { x: 0, y: 0 }), say('?', 'heading', { x: 0, y: 3 })]),
    {
      ...at(916, 34),
      anchor: 'LR',
    },
  ),
  closeButton('buttonClose', { ...at(974, 34), anchor: 'LR' }),

  group('nodeWarning', bubble('plateRed', [say('大胃王驾到！统统让开！', 'heading')], { padding: { left: 40, right: 40, top: 14, bottom: 16 } }), {
    ...at(512, 200),
    hidden: true,
  }),
]);
