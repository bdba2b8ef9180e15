import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import type { Sprite } from '@/engine/sprite';
import { bar } from '@/kit/controls';
import type { Piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, blueButton, bubble, flat, group, image, mainButton, okButton, picture, pill, plainButton, say, text, touchable } from '@/kit/words';
import { driverPanel } from '@/world/driving/driverPanel';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { paperOf, townMap } from '../ride/townMap';

/** Width of 1000 map units on the two maps. */
const SCALE = { small: 22, big: 52 } as const;
/** Fits words between the signals and the gauges. */
const BETWEEN = { width: 208, overflow: 'shrink', textAlign: 'center' } as const;
const art = (which: string) => `game/didi/${which}`;

type SeatNumber = 1 | 2 | 3;
type Seat = {
  [K in
    | `nodeSeat${SeatNumber}`
    | `nodeUrgentTime${SeatNumber}`
    | `nodeHurry${SeatNumber}`
    | `nodeArrive${SeatNumber}`
    | `nodeBrought${SeatNumber}`
    | `nodeDialog${SeatNumber}`]: Node;
} & {
  [K in `spriteHeader${SeatNumber}`]: Sprite;
} & { [K in `progressBar${SeatNumber}`]: ProgressBar } & { [K in `buttonChat${SeatNumber}`]: ScleableButton } & {
  [K in `labelUrgentTime${SeatNumber}` | `labelChat${SeatNumber}`]: Label;
};
/** A seat with its passenger, their words, and the time left for a talk. */
const seat = (i: number, x: number) =>
  area({ width: 84, height: 90, x, y: 0 }, [
    picture(art('seat'), { x: 0, y: 0 }),
    picture(art('seatEmpty'), { x: 0, y: 2 }),
    group(`nodeSeat${i}`, image(`spriteHeader${i}`, 66), { x: 0, y: 2 }),
    bar(`progressBar${i}`, { width: 70, height: 14, fill: color.sun, x: 0, y: -50 }),
    blueButton(`buttonChat${i}`, '聊聊', { width: 80, height: 44, x: 0, y: -82 }),
    group(`nodeArrive${i}`, picture('icon/chequered-flag', { width: 30, height: 30 }), { x: 28, y: 30 }),
    group(`nodeBrought${i}`, bubble('plate', [say('已送到', 'note', { color: color.white })], { width: 86, height: 30, padding: 0 }), {
      x: 0,
      y: -28,
    }),
    group(
      `nodeUrgentTime${i}`,
      area({ width: 72, height: 32 }, [
        bubble('toast', [], { width: 72, height: 32, x: 0, y: 0 }),
        group(`nodeHurry${i}`, bubble('plateRed', [], { width: 72, height: 32 }), { x: 0, y: 0 }),
        text(`labelUrgentTime${i}`, 'number', { color: color.white, x: 0, y: 0 }),
      ]),
      { x: 0, y: -52 },
    ),
    group(
      `nodeDialog${i}`,
      bubble('speech', [text(`labelChat${i}`, 'label', { width: 196 })], {
        speaker: 'above',
        // Keeps the tail of the bubble below its words.
        aside: Math.max(x - 36, -84),
        padding: { left: 14, right: 14, top: 8, bottom: 10 },
      }),
      { x: 36 - x, y: -142 },
    ),
  ]) as Piece<Seat>;

/** The phone in its holder with an offer: way, goal and fare. Beside it stands what a hurried customer adds or takes off. */
const order = area({ width: 232, height: 160 }, [
  picture(art('holder')),
  image('spriteOrderHeader', 62, { x: -68, y: 34 }),
  group('nodeNormalLayout', text('labelOrderWay', 'label', { size: 17, width: 136, overflow: 'shrink' }), { x: 33, y: 55 }),
  group('nodeTestLayout', say('试一单', 'name', { size: 18 }), { x: 38, y: 54, hidden: true }),
  text('labelOrderGoal', 'label', { size: 17, width: 136, overflow: 'shrink', x: 33, y: 32 }),
  group(
    'spriteUrgent',
    bubble('plateRed', [text('labelUrgent', 'note', { color: color.white, width: 156 })], { width: 176, height: 58, padding: 4 }),
    { x: 212, y: 44 },
  ),
  picture('icon/coin', { width: 26, height: 26, x: -20, y: 7 }),
  text('labelOrderIncome', 'bigNumber', { size: 21, lineHeight: 25, color: 0xa8561a, width: 68, overflow: 'shrink', x: 30, y: 7 }),
  touchable('buttonCheckOrder', area({ width: 48, height: 48 }, [picture('icon/world-map', { width: 32, height: 32 })]), { x: 86, y: 6 }),
  plainButton('buttonCloseOrder', '不接', { width: 72, height: 44, size: 17, x: -66, y: -40 }),
  okButton('buttonReceiveOrder', '接单', { width: 124, height: 44, size: 21, label: 'labelReceive', x: 38, y: -40 }),
]);

const smallMap = area({ width: 186, height: 132 }, [
  bubble('panel', [], { width: 186, height: 132, x: 0, y: 0 }),
  group(
    'nodeSmallView',
    area({ width: 170, height: 114 }, [
      group(
        'nodeSmallRoot',
        area(paperOf(SCALE.small), [
          townMap({ scale: SCALE.small, street: 8, university: 'nodeSmallUniversity', carRent: 'nodeSmallCarRent' }),
          group('nodeSmallPoint', picture(art('car'))),
        ]),
      ),
    ]),
    { x: 0, y: 2 },
  ),
  touchable('buttonEnlarge', bubble('plate', [say('+', 'heading')], { width: 46, height: 44, padding: 1 }), { x: 68, y: -42 }),
]);

const bigMap = area({ width: 1024, height: 576 }, [
  flat(color.shade, { width: 2560, height: 1160, opacity: 150, x: 0, y: 0 }),
  bubble('panel', [], { width: 872, height: 498, x: 0, y: 6 }),
  group(
    'nodeRoot',
    area(paperOf(SCALE.big), [
      townMap({ scale: SCALE.big, street: 17, named: true, university: 'nodeUniversity', carRent: 'nodeCarRent' }),
      group('nodePoint', picture(art('car'))),
    ]),
    { x: 0, y: 0 },
  ),
  bubble('toast', [say('想收工，就把车开回有钥匙的小滴租车', 'label', { color: color.white })], {
    padding: { left: 18, right: 18, top: 8, bottom: 8 },
    x: 0,
    y: 264,
  }),
  mainButton('buttonSmallMapClose', '接着开', { width: 170, height: 52, x: 0, y: -246 }),
]);

/** Everything that a driver of 小滴 sees over the street. */
export default area({ width: 1024, height: 576 }, [
  driverPanel,
  group(
    'nodeTank',
    area({ width: 108, height: 40 }, [
      picture(art('tank')),
      picture('icon/fuel-pump', { width: 22, height: 22, x: -36, y: 0 }),
      image('spriteTank', { width: 62, height: 20 }, { path: '2d/ui/didi/art34', x: 12, y: 0 }),
      text('labelRestTank', 'number', { size: 15, color: color.white, x: 12, y: 0 }),
    ]),
    { x: 128, y: -186, anchor: 'LRB' },
  ),

  group('nodeSmallMapPa', smallMap, { x: -405, y: 210, anchor: 'LLT' }),
  group(
    'nodeTimeAndMoney',
    area({ width: 250, height: 36 }, [
      pill('labelDate', 'alarm-clock', { width: 110, x: -70, y: 0 }),
      group('nodeGold', pill('labelGold', 'coin', { width: 132, x: 0, y: 0 }), { x: 60, y: 0 }),
    ]),
    { x: -176, y: 257, anchor: 'LLT' },
  ),
  group('nodeSeats', area({ width: 270, height: 90 }, [seat(1, -88), seat(2, 0), seat(3, 88)]), { x: 352, y: 238, anchor: 'LRT' }),

  group(
    'nodeWaitingOrder',
    bubble('toast', [text('labelWaitingOrder', 'label', { color: color.white, ...BETWEEN })], {
      padding: { left: 14, right: 14, top: 6, bottom: 6 },
    }),
    { x: -45, y: -196, anchor: 'LB' },
  ),
  group(
    'nodeNextStep',
    bubble(
      'toast',
      [
        text('labelErrand', 'note', { size: 16, color: 0xffe9a8, ...BETWEEN }),
        text('labelStep', 'label', { size: 19, color: color.white, ...BETWEEN }),
        text('labelWish', 'note', { size: 16, color: 0xa9e6ff, ...BETWEEN }),
      ],
      { padding: { left: 14, right: 14, top: 5, bottom: 6 }, gap: 0 },
    ),
    { x: -45, y: -246, anchor: 'LB' },
  ),
  plainButton('buttonEndTest', '不试了', { label: 'labelEndTest', width: 132, height: 44, x: 110, y: 256, anchor: 'LT' }),
  // Below the small map the phone hides no road ahead.
  group('nodeOrder', order, { x: -382, y: 56, anchor: 'LLT' }),
  group(
    'nodeAddFuel',
    bubble(
      'panel',
      [
        say('油箱空了，车也不想演了。', 'label'),
        area({ width: 300, height: 52 }, [
          blueButton('buttonAdFuel', '免费加满', { width: 138, height: 48, x: -76, y: 0 }),
          okButton('buttonCostFuel', '付钱加满', { width: 138, height: 48, label: 'labelCostFuel', x: 76, y: 0 }),
        ]),
      ],
      { gap: 8 },
    ),
    { x: -40, y: -60, anchor: 'LB' },
  ),
  bar('progressBarAddFuel', { width: 220, height: 18, fill: color.leaf, x: 0, y: 20 }),
  group('nodeMap', bigMap, { x: 0, y: 0 }),
]);
