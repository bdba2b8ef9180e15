/*
 * Lays out a prop around the middle of its view, with separate roots for cells and icon.
 */
import { area, deco, group, image, spot } from '@/kit/words';

export default area({ width: 10, height: 10 }, [
  group('nodeBg1', deco('insetLight'), { hidden: true }),
  group('nodeBg2', deco('insetLight'), { hidden: true }),
  spot('nodeBgRoot', { x: 0, y: 0 }),
  spot('nodeIconRoot', { x: 0, y: 0 }),
  image('spriteIcon', 90, { x: 0, y: 0 }),
]);
