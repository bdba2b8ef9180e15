import { here } from '@/kit/here';
import { area, group, image, picture } from '@/kit/words';

const size = { width: 26, height: 26 } as const;

/** A shining point, or the window through the skin behind which jade can be seen. */
export default area(size, [
  image('spritePoint', size, { ...here, path: 'game/stones/point' }),
  group(
    'nodeMask',
    area(size, [image('spriteShape', size, { ...here, path: 'game/stones/hole' }), image('spriteColor', { width: 94, height: 86 }, here)]),
    here,
  ),
  group('nodeLens', picture('game/stones/lens', here), here),
]);
