/*
 * Lays out the drive home: two pieces of road end to end, two signs, the truck beyond the right
 * edge, and a dark mask larger than the screen over it all.
 */
import { area, flat, group, picture } from '@/kit/words';
import { truck } from '../truck';

export default area({ width: 1024, height: 576 }, [
  group('spriteLoad1', picture('game/pigs/road'), { x: 0, y: 0 }),
  group('spriteLoad2', picture('game/pigs/road'), { x: -1280, y: 0 }),
  group('nodePaizi', picture('game/pigs/roadSign1'), { x: 0, y: -58, hidden: true }),
  group('nodePaizi2', picture('game/pigs/roadSign2'), { x: -900, y: -58 }),
  group('nodeCar', truck, { x: 1000, y: -216 }),
  group('nodeMask', flat(0x1d1430, { width: 2560, height: 1160 }), { x: 0, y: 0 }),
]);
