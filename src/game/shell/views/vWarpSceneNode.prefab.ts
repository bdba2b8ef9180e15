import { area, flat, group, picture, spot } from '@/kit/words';
import { driving } from './vGameRoleLoadDialog.prefab';

/** Distance from one stroke in the middle of the road to the next. */
export const STROKE = 128;
/** Width of a piece of the town; two of them alternate. */
export const PIECE = 1280;

export default area({}, [
  group(
    'nodeWay',
    area({}, [
      group('nodeRoad', picture('scene/ride/strip')),
      group(
        'nodeVerge',
        area(
          {},
          Array.from({ length: 4 }, (_, i) => group(`piece${i}`, picture('scene/ride/verge'), { x: i * PIECE, y: 0 })),
        ),
      ),
      group(
        'nodeTown',
        area(
          {},
          ['town', 'street', 'town', 'street'].map((name, i) => group(`piece${i}`, picture(`scene/ride/${name}`), { x: i * PIECE, y: 0 })),
        ),
      ),
      group(
        'nodeStrokes',
        area(
          {},
          Array.from({ length: 24 }, (_, i) => flat(0xfff3d6, { width: 70, height: 7, x: (i - 12) * STROKE })),
        ),
      ),
      group('nodeBus', picture('scene/ride/van')),
      group('nodeTwilight', flat(0x241a5c)),
      // The words are drawn over the darkness, so that they are bright.
      spot('nodeWords'),
    ]),
  ),
  group('nodeOpening', area({}, [group('nodeShade', flat(0x3b2a6b)), driving('nodeVan')])),
]);
