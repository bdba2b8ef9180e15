import { figure } from '@/kit/figure';
import { color } from '@/kit/style';
import { area, group, mainButton, panel, picture, plainButton, row, spot, text, touchable } from '@/kit/words';

const [WIDTH, HEIGHT] = [900, 436];
/** Height of the beam from which the curtain falls. */
const BEAM = 356;
const FRONT = { x: 0, y: 330 } as const;
/** Fireworks, half hidden by the roof as seen from the first row. */
const bursts = [
  [1, -452, 340],
  [2, 448, 356],
  [3, -300, 408],
  [4, 310, 412],
] as const;
/** Size of the answer buttons, between the stage and the heads of the audience. */
const asked = { width: 190, height: 58, size: 24 } as const;

/** The stage, with its origin at the foot of the ramp. */
export default area({ width: WIDTH, height: HEIGHT }, [
  group('nodeNight', picture('game/gala/night'), { x: 0, y: 148, hidden: true }),
  group(
    'nodeFirework',
    area(
      {},
      bursts.map(([n, x, y]) => picture(`game/gala/burst${n}`, { x, y })),
    ),
    { x: 0, y: 0 },
  ),
  picture('game/gala/hall', { x: 0, y: 181 }),
  picture('game/gala/front', FRONT),
  group('nodeBoards', area({ width: 840, height: 460 }, [spot('nodeMoveRoot', { x: 0, y: 0 })]), { x: 0, y: 0 }),
  spot('nodePathPoints', { x: 0, y: 0 }),
  group('nodeYear2024MuBu', picture('game/gala/curtain'), { x: 0, y: BEAM }),
  picture('game/gala/sides', { x: 0, y: 203 }),
  // The front of the stage. Speech bubbles are drawn in front of it, and the curtain behind it.
  group('nodeFront', picture('game/gala/front'), FRONT),
  group(
    'nodeCountdown',
    area({ width: 420, height: 200 }, [
      panel([text('labelGalaDesc', 'title', { size: 22 }), text('labelCountdown', 'bigNumber', { size: 46, first: '00:00:00' })], {
        x: 0,
        y: 46,
        width: 340,
        gap: 6,
        padding: { left: 20, right: 20, top: 14, bottom: 18 },
      }),
      // The cat sleeps here until the show begins.
      figure('figureCat', 0.62, { x: 0, y: -122 }),
    ]),
    { x: 0, y: 170 },
  ),
  group(
    'nodeHuDong',
    row(
      [
        area({ width: 62, height: 62 }, [spot('nodeRing', { x: 0, y: 0 }), text('labelHuDong', 'bigNumber', { size: 24, x: 0, y: 0 })]),
        plainButton('buttonHuDong1', '…', { ...asked, label: 'labelHuDong1' }),
        plainButton('buttonHuDong2', '…', { ...asked, label: 'labelHuDong2' }),
        mainButton('buttonHuDong3', '…', { ...asked, label: 'labelHuDong3' }),
      ],
      { gap: 14 },
    ),
    { x: 0, y: 16, hidden: true },
  ),
  group(
    'nodeClick',
    area({ width: 300, height: 190 }, [
      touchable('buttonContinuousClick', picture('game/gala/drumButton'), { x: 0, y: 0 }),
      text('labelClick', 'bigNumber', { x: 0, y: 96, size: 34, color: color.sun, outline: { color: color.ink, width: 6 } }),
    ]),
    { x: 0, y: 34, hidden: true },
  ),
]);
