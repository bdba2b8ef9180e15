import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { area, at, bubble, group, icon, image, picture, row, say, spot, text } from '@/kit/words';
import { BELT, GAUGE, onBelt } from '../tile/place';
import { hallBar, WHOLE } from '../workshop/hallBar';

/** A glaze pattern, to be dragged onto the machine. */
const pattern = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeTile${n}`,
    area({ width: 84, height: 76 }, [
      group(`active${n}`, picture('game/tileworks/wanted'), { x: 0, y: 0, hidden: true }),
      picture(`game/tileworks/glaze${n}`, { x: 0, y: 0, width: 58, height: 58 }),
    ]),
    at(74 + (n - 1) * 91, 507),
  );
const level = <const N extends 1 | 2 | 3>(n: N) =>
  group(`nodeLevel${n}`, picture(`game/tileworks/level${n}`), { ...onBelt(530, BELT - 96), hidden: true });
const price = <const F extends string>(field: F, grade: string) =>
  row([icon('coin', 18), text(field, 'number', { size: 15 }), say(grade, 'note')], { gap: 3 });

const order = group(
  'nodeOrder',
  bubble(
    'panel',
    [
      row([image('spriteTileIcon', 58), text('labelTileName', 'label'), text('labelNeedConcentration', 'number', { color: 0xb53321 })], { gap: 6 }),
      row([say('交了', 'note'), text('labelTileFinishedNum', 'number', { color: 0x2f7d28 }), say('块', 'note')], { gap: 5 }),
      row([price('labelPrice1', '优'), price('labelPrice2', '良')], { gap: 12 }),
    ],
    { gap: 5, padding: 12, width: 214 },
  ),
  { x: 0, y: 0 },
);

export default area(WHOLE, [
  picture('game/tileworks/hall', { x: 0, y: 0 }),
  figure('figureTester', 0.6, onBelt(490, 412)),
  figure('figureRole', 0.64, { right: true, ...at(380, 412) }),
  picture('game/tileworks/frame', at(512, BELT + 52)),
  spot('nodeStrips', onBelt(0, BELT + 12)),
  picture('game/tileworks/kiln', at(18, BELT - 70)),
  spot('nodeTransportBelt', onBelt(0, BELT - 4)),
  group('nodeGlaze', picture('game/tileworks/glaze'), { ...onBelt(31, BELT - 14), hidden: true }),
  picture('game/tileworks/machine', onBelt(31, BELT - 84)),
  group('nodeTile', area({ width: 96, height: 96 }, [image('spriteTile', 62, { x: 0, y: 0 })]), onBelt(31, BELT - 105)),
  picture('game/tileworks/inspector', onBelt(490, BELT - 84)),
  spot('nodeQualityTesting', onBelt(530, BELT - 30)),
  level(1),
  level(2),
  level(3),
  group(
    'nodeGauge',
    bubble(
      'panel',
      [
        row([say('釉浓度', 'note'), text('labelConcentration', 'number')], { width: GAUGE, spread: true }),
        area({ width: GAUGE, height: 30 }, [
          bar('progressBarConcentration', { width: GAUGE, height: 18, fill: 0xffffff, x: 0, y: -2 }),
          group('nodePointer', picture('game/tileworks/pointer'), { x: 0, y: -2 }),
        ]),
      ],
      { gap: 6, padding: { left: 14, right: 14, top: 8, bottom: 14 } },
    ),
    at(392, 122),
  ),
  image('spriteWard', { width: 104, height: 40 }, at(624, 122)),
  group('nodeWrong', bubble('toast', [text('labelWrong', 'label', { color: 0xffffff })], { padding: 10 }), {
    ...onBelt(250, BELT + 74),
    hidden: true,
  }),
  group('nodeOrderPa', area({ width: 214, height: 150 }, [order]), { ...at(910, 142), anchor: 'LR' }),
  picture('game/tileworks/rack', at(165, 512)),
  pattern(1),
  pattern(2),
  pattern(3),
  group('nodeSwitch', area({ width: 112, height: 112 }, [image('spriteSwitch', { width: 112, height: 112 }, { x: 0, y: 0 })]), at(378, 506)),
  group('nodeCloseTap', area({ width: 112, height: 112 }, [image('spriteTap', { width: 112, height: 112 }, { x: 0, y: 0 })]), at(492, 506)),
  group('nodeTip', picture('game/steelworks/here', { width: 36, height: 40 }), at(492, 426)),
  picture('game/tileworks/stand', at(606, 506)),
  group(
    'nodeHammer',
    area({ width: 104, height: 96 }, [group('nodeHammerIcon', picture('game/tileworks/hammer', { width: 56, height: 75 }), { x: 2, y: 18 })]),
    at(606, 500),
  ),
  figure('figurePacker', 0.5, at(968, 502)),
  spot('nodePacker', at(968, 502)),
  area({ width: 156, height: 90, ...at(880, 506) }, [
    spot('nodeDelivered', { x: 0, y: 6 }),
    picture('game/tileworks/crate', { x: 0, y: -18 }),
    text('labelCrate', 'number', { x: 0, y: -17 }),
  ]),
  hallBar('瓷砖车间'),
  spot('nodeRoot', { x: 0, y: 0 }),
]);
