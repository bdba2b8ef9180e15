/*
 * Lays out one reward cell: a card with the item's icon, its amount below and a stamp near the
 * corner.
 */
import { area, bubble, group, image, picture, text } from '@/kit/words';

export default area({ width: 92, height: 96 }, [
  bubble('cardDone', [], { width: 92, height: 96, x: 0, y: 0 }),
  image('spriteItemIcon', 56, { x: 0, y: 12 }),
  text('labelItmeAmount', 'number', { first: 'x12', x: 0, y: -32 }),
  group('nodeObtain', picture('2d/ui/kit/stamp', { width: 44, height: 44 }), { x: 26, y: 26 }),
]);
