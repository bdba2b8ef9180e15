import { area, flat, group, image, picture, spot } from '@/kit/words';

/** A piece of the road: wider than the design, because wide screens see more of it. */
const LAND = { width: 1280, height: 576 };

/** The way into town. Road, town and van are drawn for day and night, and the view loads those of its hour. */
export default area({ width: 1024, height: 576 }, [
  image('spriteLoad1', LAND, { x: 0, y: 0 }),
  image('spriteLoad2', LAND, { x: 1280, y: 0 }),
  image('spriteYX', { width: 1280, height: 420 }, { x: 2560, y: 222 }),
  group('nodePaizi', picture('scene/ride/sign'), { x: 2660, y: 92 }),
  image('spriteCar', { width: 250, height: 176 }, { x: -900, y: 26 }),
  // Above the van.
  spot('nodeWords', { x: -140, y: 116 }),
  group('nodeMask', flat(0x1d1633, { width: 3200, height: 1200 }), { x: 0, y: 0 }),
]);
