import { area, flat, group, picture, spot } from '@/kit/words';

/** Wide screens see more of the road than the design does. */
const land = () => picture('scene/ride/land');

export default area({ width: 1024, height: 576 }, [
  group('spriteLoad1', land(), { x: 0, y: 0 }),
  group('spriteLoad2', land(), { x: 1280, y: 0 }),
  group('nodeYX', picture('scene/ride/town'), { x: 2560, y: 222 }),
  group('nodePaizi', picture('scene/ride/sign'), { x: 2660, y: 92 }),
  group('nodeCar', picture('scene/ride/van'), { x: -900, y: 26 }),
  group('nodeNight', flat(0x241a5c, { width: 3200, height: 1200, opacity: 130 }), { x: 0, y: 0 }),
  // Above the van, and in the light.
  spot('nodeWords', { x: -140, y: 116 }),
  group('nodeMask', flat(0x1d1633, { width: 3200, height: 1200 }), { x: 0, y: 0 }),
]);
