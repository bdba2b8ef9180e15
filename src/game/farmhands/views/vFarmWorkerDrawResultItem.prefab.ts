import { area, bubble, group, image, text } from '@/kit/words';

/** A drawn item. Workers have a brighter card. */
export default area({ width: 100, height: 122 }, [
  bubble('card', [], { width: 98, height: 120, x: 0, y: 0 }),
  group('nodeSomebody', bubble('cardOn', [], { width: 98, height: 120 }), { x: 0, y: 0, hidden: true }),
  image('spriteIcon', 62, { x: 0, y: 20 }),
  text('labelName', 'note', { width: 92, textAlign: 'center', overflow: 'shrink', x: 0, y: -26 }),
  text('labelAmount', 'number', { width: 88, textAlign: 'center', x: 0, y: -46 }),
]);
