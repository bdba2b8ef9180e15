import { here } from '@/kit/here';
import { area, group, picture, spot } from '@/kit/words';
import { SCREEN } from '../BuildScreen';

/** The online income as a landscape of the game, over which its hero runs. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeScreen',
    area({ width: 486, height: 244 }, [
      picture('game/producer/frame', { x: 4, y: -6 }),
      picture('game/producer/land', { ...SCREEN, ...here }),
      group(
        'nodeView',
        area(SCREEN, [
          group(
            'nodeChart',
            area({ width: 270, height: 57 }, [
              spot('nodeYParent', here),
              spot('nodeGraphMask', { width: 0, height: 260, x: -165, y: 0 }),
              spot('nodePointParent', here),
              spot('nodePointCur', here),
            ]),
            { x: -12, y: -14 },
          ),
        ]),
        here,
      ),
    ]),
    { x: 505 - 512, y: 288 - 182 },
  ),
]);
