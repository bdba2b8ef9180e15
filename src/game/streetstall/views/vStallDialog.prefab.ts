import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { type Piece, piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  at,
  blueButton,
  bubble,
  closeButton,
  column,
  group,
  icon,
  image,
  leftButton,
  mainButton,
  picture,
  pill,
  plainButton,
  rightButton,
  roundButton,
  row,
  say,
  spot,
  text,
} from '@/kit/words';
import { openSky } from '@/world/stage/StageWeather';

type N5 = 1 | 2 | 3 | 4 | 5;

const whole = { width: 0, height: 0 };
const art = (name: string) => `game/streetstall/${name}`;

// ——— the stall, from the middle of the cloth's lower edge

const FOOT = { x: 330, y: 424 };
const PLACE = 108;
/** One of the five boxes: a good with its kind and number, and below it the cardboard with its cost. */
const stall = <const N extends N5>(n: N) =>
  group(
    `nodeStall${n}`,
    area({ width: 106, height: 136 }, [
      group(`nodeStallSelect${n}`, picture(art(`wanted${n}`)), { x: 0, y: 38, hidden: true }),
      group(`nodeAdd${n}`, picture(art('plus')), { x: 0, y: 38 }),
      group(`nodeAdUnlock${n}`, column([icon('clapper-board', 30), say('解锁', 'note', { size: 14 })], { gap: 0 }), {
        x: 0,
        y: 38,
        hidden: true,
      }),
      group(
        `nodeStallRes${n}`,
        area(whole, [
          picture('2d/ui/kit/shadow', { x: 0, y: 18, width: 60, height: 16 }),
          image(`spriteStall${n}`, 62, { x: 0, y: 47 }),
          bubble('chip', [text(`labelKindStall${n}`, 'note', { size: 14, color: color.plate })], {
            x: -34,
            y: 66,
            padding: { left: 6, right: 6, top: 1, bottom: 3 },
          }),
          bubble('chip', [text(`labelAmountStall${n}`, 'number', { size: 14 })], { x: 31, y: 17, padding: { left: 6, right: 6, top: 1, bottom: 2 } }),
          picture(art('card'), { x: 0, y: -32 }),
          group(`nodePriceBgStall${n}`, picture(art('cardOn')), { x: 0, y: -32, hidden: true }),
          text(`labelNameStall${n}`, 'title', { size: 17, width: 88, textAlign: 'center', overflow: 'shrink', x: 0, y: -21 }),
          text(`labelPriceStall${n}`, 'note', { size: 14, width: 90, textAlign: 'center', overflow: 'shrink', x: 0, y: -42 }),
        ]),
        { x: 0, y: 0, hidden: true },
      ),
    ]),
    { x: (n - 3) * PLACE * 0.985, y: 0 },
  );

// ——— lights

const bulbs = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const bulb = (i: number): Piece => {
  const [x, sag] = i < 5 ? [656 + i * 52, i] : [-106 + (i - 5) * 32, i - 5];
  return picture(art(`bulb${(i % 4) + 1}`), at(x, 100 + 4 * sag * (4 - sag)));
};

// ——— answer buttons

const answer = { height: 80, x: 0, y: 0 };

export default area({ width: 1024, height: 576 }, [
  picture(art('street'), { x: 0, y: 0 }),
  group('nodeEvening', picture(art('evening')), { x: 0, y: 0 }),
  spot('nodeMud', { x: 0, y: 0 }),
  picture(art('wire'), at(766, 104)),
  picture(art('wire'), at(-106, 104)),
  group('nodeBulbs', area(whole, bulbs.map(bulb)), { x: 0, y: 0 }),

  group('nodeGlory', picture(art('glory')), { ...at(792, 330), hidden: true }),

  // Customers stop beside the stall, where a finger can reach them
  group('nodeGround', area({ width: 1560, height: 200 }, [spot('nodeStallPosition', { x: 128, y: -204 })]), at(664, 248)),

  openSky,
  spot('nodeVendor', at(FOOT.x + 18, 394)),
  picture(art('awning'), at(FOOT.x, FOOT.y - 178)),
  picture(art('board'), at(FOOT.x, FOOT.y - 72)),
  group('nodeAllStall', area({ width: 556, height: 148 }, [stall(1), stall(2), stall(3), stall(4), stall(5)]), at(FOOT.x, FOOT.y - 71)),
  group('spriteChooseUseType', picture('2d/ui/kit/pointer', { width: 36, height: 42 }), { ...at(FOOT.x, 262), hidden: true }),

  spot('nodeGround2', at(1100, 70)),
  group('nodeGround3', area({ width: 270, height: 70 }, []), at(852, 404)),
  spot('nodeThieves', at(512, 308)),

  text('labelHint', 'title', { color: color.paper, width: 420, textAlign: 'center', ...at(560, 516) }),

  // The prices that a customer has named, and the answers to them
  group(
    'nodeTalk',
    bubble(
      'panelSmall',
      [
        image('spriteOffer', 54),
        column([spot('nodeOffers', { width: 210, height: 42 }), text('labelWhisper', 'note', { size: 14, width: 210, overflow: 'shrink' })], {
          gap: 2,
        }),
      ],
      { row: true, width: 300, height: 90, padding: { left: 12, right: 10, top: 4, bottom: 8 } },
    ),
    { ...at(272, 516), hidden: true },
  ),
  group(
    'nodeAdMore',
    area({ width: 150, height: 80 }, [
      plainButton('buttonAdMore', '批发2个', { ...answer, width: 150, label: 'labelAdMore' }),
      icon('clapper-board', 28, { x: 58, y: 36 }),
    ]),
    {
      ...at(511, 514),
      hidden: true,
    },
  ),
  group(
    'nodeRefuse',
    area({ width: 178, height: 80 }, [blueButton('buttonRefuse', '再加点吧', { ...answer, width: 178, size: 26, label: 'labelButtonRefuse' })]),
    {
      ...at(693, 514),
      hidden: true,
    },
  ),
  group(
    'nodeAgree',
    area({ width: 206, height: 80 }, [mainButton('buttonAgree', '成交', { ...answer, width: 206, size: 32, label: 'labelButtonAgree' })]),
    {
      ...at(901, 514),
      hidden: true,
    },
  ),
  group(
    'nodeYaohe',
    area({ width: 76, height: 76 }, [roundButton('buttonYaohe', 'megaphone', '吆喝', { x: 0, y: 0 }), icon('clapper-board', 28, { x: 24, y: 32 })]),
    at(64, 516),
  ),

  // Places at which the first lesson points
  area({ width: 0, height: 0, x: 0, y: 0 }, [
    spot('nodeGuideItem1', { width: 92, height: 136, ...at(181, 496) }),
    spot('nodeGuidePos1', { width: 100, height: 64, ...at(117, 315) }),
    spot('nodeGuidePos2', { width: 100, height: 64, ...at(224, 315) }),
    spot('nodeGuidePos3', { width: 100, height: 64, ...at(330, 315) }),
  ]),

  // The goods in the bag
  group(
    'nodeBag',
    bubble(
      'panelSmall',
      [
        leftButton('buttonBagLeft', { width: 44, height: 44 }),
        area({ width: 588, height: 141 }, [
          list('nodeBagList', { width: 588, height: 141, cell: [88, 133], rows: 1, gap: 10, padding: 4, x: 0, y: 0 }),
          group('nodeBagEmptyTip', text('labelBagEmpty', 'body', { width: 500, textAlign: 'center' }), {
            x: 0,
            y: 0,
            hidden: true,
          }),
        ]),
        rightButton('buttonBagRight', { width: 44, height: 44 }),
        column(
          [
            plainButton('buttonPutAway', '全摆上', { width: 150, height: 50 }),
            mainButton('buttonBagClose', '开摊', { width: 150, height: 62, size: 26 }),
          ],
          {
            gap: 10,
          },
        ),
      ],
      { row: true, gap: 8, width: 920, height: 154, padding: { left: 10, right: 14, top: 2, bottom: 8 } },
    ),
    at(512, 500),
  ),

  group(
    'nodeMenu',
    piece<object>(() => titlePlate('地摊', { width: 130, height: 46 })),
    { ...at(80, 34), anchor: 'LLT' },
  ),
  pill('labelDate', 'alarm-clock', { ...at(212, 32), width: 112 }),
  group(
    'nodeLevel',
    bubble(
      'pill',
      [
        image('spriteLevelIcon', 28),
        bar('progressBarLevel', { width: 90, height: 13, fill: color.sun }),
        text('labelLevelProgress', 'number', { size: 16 }),
      ],
      {
        row: true,
        gap: 8,
        width: 216,
        height: 34,
        padding: { left: 10, right: 12, top: 0, bottom: 3 },
      },
    ),
    at(390, 32),
  ),
  group('nodeGold', row([pill('labelGold', 'coin', { width: 138 })]), { ...at(868, 32), anchor: 'LRT' }),
  closeButton('buttonClose', { ...at(980, 34), anchor: 'LRT' }),
]);
