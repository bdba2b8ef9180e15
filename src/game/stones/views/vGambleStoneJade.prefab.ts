import { here } from '@/kit/here';
import { area, group, image } from '@/kit/words';

const size = { width: 224, height: 204 } as const;
const layer = <const N extends string>(field: N) => image(field, size, here);

/** The jade shows through the shape of the cut face; the rim and cracks lie over it. */
export default area(size, [
  layer('spriteBlack'),
  group('nodeMask', area(size, [layer('spriteShape'), layer('spriteColor')]), here),
  layer('spriteTop'),
  image('spriteCrack', { width: 150, height: 130 }, here),
]);
