import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { picture as drawn, name } from '@/kit/build';
import { figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, at, flat, group, icon, picture, pill, roundButton, spot, text } from '@/kit/words';
import { hallBar, onlooker, WHOLE } from '../workshop/hallBar';

type N = 1 | 2;
const FURNACES = { 1: 392, 2: 632 } as const;

/** The steel in the window of a furnace. */
const melt = <const F extends string>(field: F): Piece<{ [K in F]: Node }> =>
  piece(() => {
    const window = new Node().setContentSize(66, 62);
    window.clip = window.localBounds;
    const steel = drawn('game/steelworks/melt');
    window.addChild(steel);
    name(steel, field, steel);
    return window;
  });
const furnace = <const I extends N>(n: I) =>
  group(
    `nodeSteelFurnace${n}`,
    area({ width: 168, height: 190 }, [
      group(`redStartPipe${n}`, picture('game/steelworks/outletHot'), { x: 0, y: -62 }),
      area({ width: 66, height: 62, x: 0, y: 0 }, [melt(`haveSteel${n}`)]),
      picture('game/steelworks/furnace', { x: 0, y: -1 }),
      group(`mouth${n}`, picture('game/steelworks/mouth'), { x: 0, y: 48 }),
      text(`restQuantity${n}`, 'number', { size: 21, color: color.white, outline: { color: 0x7a2a1c, width: 6 }, x: 0, y: 0 }),
      group(`tip${n}`, picture('game/steelworks/here'), { x: 0, y: 58 }),
    ]),
    { x: FURNACES[n] - 512, y: 162 },
  );
const wheel = <const I extends 1 | 2 | 3 | 4>(n: I) =>
  spot(`nodePipe${n}`, { width: 92, height: 84, x: FURNACES[n % 2 ? 1 : 2] - 512, y: n < 3 ? 32 : -68 });
/** The wage and the number of moulds of a quality, during the rebuilding. */
const taken = <const F extends string>(field: F, which: string, y: number): Piece<{ [K in F]: Label }> => pill(field, which, { width: 110, x: 0, y });

export default area(WHOLE, [
  picture('game/steelworks/hall', { x: 0, y: 0 }),
  group('nodeDark', flat(0x2a1d4f, { width: 2000, height: 900, opacity: 255 }), { x: 0, y: 0 }),
  group('nodeHalo', picture('game/steelworks/halo', { width: 940, height: 560 }), { x: 0, y: 40 }),
  group(
    'nodeRoot',
    area(WHOLE, [
      picture('game/steelworks/outlet', { x: FURNACES[1] - 512, y: 100 }),
      picture('game/steelworks/outlet', { x: FURNACES[2] - 512, y: 100 }),
      furnace(1),
      furnace(2),
      figure('figureRole', 0.36, { x: 0, y: 92 }),
      group('nodeEgg', area({ width: 60, height: 70 }, [picture('game/steelworks/smoke', { x: 0, y: 26 }), icon('cooking', 40, { x: 0, y: 0 })]), {
        x: 178,
        y: 226,
        hidden: true,
      }),
      wheel(1),
      wheel(2),
      wheel(3),
      wheel(4),
      onlooker('Worker1', 0.46, at(332, 546)),
      onlooker('Worker2', 0.46, at(692, 546)),
      onlooker('Chief', 0.5, { right: true, ...at(176, 516) }),
      picture('game/steelworks/sleeper', { width: 65, height: 33, ...at(880, 540) }),
      area({ width: 214, height: 54, ...at(512, 540) }, [picture('game/steelworks/lorry', { x: 0, y: 0 }), spot('nodeLorry', { x: 0, y: -12 })]),
      group(
        'nodeSteelBasket',
        area({ width: 132, height: 104 }, [
          group('nodeHave', picture('game/steelworks/basket'), { x: 0, y: 0 }),
          group('nodeNone', picture('game/steelworks/basketEmpty'), { x: 0, y: 0 }),
          text('restSteelLabel', 'number', { size: 16, x: 0, y: -28 }),
        ]),
        at(78, 512),
      ),
    ]),
    { x: 0, y: 0 },
  ),
  hallBar('钢材车间'),
  group('nodeFinished', pill('labelFinishedNum', 'steel-bars', { width: 112 }), { ...at(404, 37), anchor: 'LLT' }),
  group(
    'nodeTakeSteel',
    area({ width: 120, height: 160 }, [
      taken('labelWage', 'coin', 60),
      taken('labelSteelAmount1', 'steel-bars', 20),
      taken('labelSteelAmount2', 'steel-beam', -20),
      taken('labelSteelAmount3', 'iron-bar', -60),
    ]),
    { ...at(826, 97), anchor: 'LRT', hidden: true },
  ),
  group(
    'nodeAd',
    area({ width: 80, height: 80 }, [roundButton('buttonAd', 'running-shoe', '快跑', { x: 0, y: 0 }), icon('video', 26, { x: 28, y: 28 })]),
    {
      ...at(972, 118),
      anchor: 'LR',
    },
  ),
  group(
    'nodeAddSpeed',
    area({ width: 80, height: 80 }, [roundButton('buttonAddSpeed', 'fire', '大火', { x: 0, y: 0 }), icon('video', 26, { x: 28, y: 28 })]),
    {
      ...at(972, 206),
      anchor: 'LR',
    },
  ),
]);
