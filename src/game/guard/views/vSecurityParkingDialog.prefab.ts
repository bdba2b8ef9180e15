import { piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { area, group, picture, pill, plainButton, spot } from '@/kit/words';
import { LOGIC_SCALE } from '../parking/layout';

const WHOLE = { width: 1360, height: 576, x: 0, y: 0 } as const;
const arrow = <const N extends string>(field: N, x: number, y: number, angle: number) =>
  group(
    field,
    piece<{}>(() => {
      const node = picture('game/parking/arrow', { width: 38, height: 40 }).build();
      const light = picture('game/parking/arrowOn', { width: 38, height: 40, x: 0, y: 0 }).build();
      light.name = 'light';
      node.addChild(light);
      node.angle = angle;
      return node;
    }),
    { x, y },
  );

export default area({ width: 1024, height: 576 }, [
  picture('game/parking/ground', { width: 1640, height: 672, x: 0, y: 0 }),
  spot('nodeWatchers', { x: 222, y: 168 }),
  group(
    'nodeLogic',
    piece<{}>(() => {
      const node = area(WHOLE, []).build();
      node.scale = LOGIC_SCALE;
      return node;
    }),
    { x: 0, y: 0 },
  ),
  spot('nodeTouch', WHOLE),
  spot('nodeUI', WHOLE),
  group(
    'nodeOperateTip',
    area({ width: 168, height: 168 }, [
      picture('game/parking/cross', { width: 168, height: 168, x: 0, y: 0 }),
      arrow('nodeOperateTipTop', 0, 54, 0),
      arrow('nodeOperateTipBottom', 0, -54, 180),
      arrow('nodeOperateTipLeft', -54, 0, 90),
      arrow('nodeOperateTipRight', 54, 0, -90),
    ]),
    { x: 0, y: 0 },
  ),
  group('nodeTitle', sign('停车场', {}), { x: -418, y: 251, anchor: 'LLT' }),
  group('nodeTime', pill('labelGameTime', 'stopwatch', { width: 112 }), { x: -258, y: 251, anchor: 'LLT' }),
  group('nodeReward', pill('labelReward', 'coin', { width: 112 }), { x: -130, y: 251, anchor: 'LLT' }),
  group('nodeEndGame', plainButton('buttonEndGame', '收工', { width: 104, height: 46 }), { x: 448, y: 251, anchor: 'LRT' }),
]);
