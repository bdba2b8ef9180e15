/*
 * Lays out the page for small animations: the choices on the left, the stage and its title on the
 * right.
 */
import { color } from '@/kit/style';
import { area, flat, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 1248, height: 576 }),
  spot('layoutList', { x: -350, y: 0, width: 300, height: 560 }),
  spot('nodeStage', { x: 150, y: 0 }),
  text('labelTitle', 'title', { x: 150, y: 240, color: color.white }),
]);
