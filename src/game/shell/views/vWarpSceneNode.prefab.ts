import { color } from '@/kit/style';
import { area, column, flat, group, icon, picture, say, spot } from '@/kit/words';

/** From one stroke in the middle of the road to the next. */
export const STROKE = 128;
/** A piece of the town; two follow each other by turns. */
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
      // In the light.
      spot('nodeWords'),
    ]),
  ),
  group(
    'nodeOpening',
    column(
      [
        group('nodeGlass', icon('hourglass', 56)),
        say('正在进城，马上就到……', 'title', { color: color.white, outline: { color: color.ink, width: 5 } }),
      ],
      {
        gap: 12,
      },
    ),
    { x: 230, y: -150 },
  ),
]);
