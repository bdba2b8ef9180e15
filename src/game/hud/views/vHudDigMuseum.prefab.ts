/*
 * Lays out the museum search: the shared hoe pieces, a round detector button with two faces, and a
 * chip for the number of detectors left. The view shows one face at a time, and the one with the
 * pointer and distance starts hidden. The chip's place is derived from detectorPlace, so it
 * follows the button.
 */
import { area, bubble, deco, group, icon, say, text, touchable } from '@/kit/words';
import { detectorPlace, hoes } from '../pieces/digging';

const size = { width: 76, height: 76 } as const;

export default area({ width: 1024, height: 576 }, [
  ...hoes,
  touchable(
    'buttonDetector',
    area(size, [
      deco('round76-plain', { x: 0, y: 0 }),
      group('nodeMuseumOpen', area(size, [icon('detector', 38, { x: 0, y: 11 }), say('探测', 'title', { size: 15, x: 0, y: -19 })])),
      group(
        'nodeMuseumDis',
        area(size, [
          group('nodePointerMuseum', deco('arrowRight', { width: 34, height: 34 }), { x: 0, y: 10 }),
          text('labelMuseumDistance', 'number', { size: 15, x: 0, y: -17 }),
        ]),
        {
          hidden: true,
        },
      ),
    ]),
    detectorPlace,
  ),
  group('nodeLeft', bubble('chip', [text('labelDetectorMuseumNum', 'note', { size: 14 })], { padding: { left: 10, right: 10, top: 3, bottom: 5 } }), {
    x: detectorPlace.x - 84,
    y: detectorPlace.y - 14,
    anchor: 'LRB',
  }),
]);
