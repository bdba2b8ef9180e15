import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 75, height: 75 }, [
    bubble('card', [], { width: 71, height: 71, x: 0, y: 0 }),
    image('spriteIcon', 40, { x: 0, y: 8 }),
    group('nodeSurprise', icon('wrapped-gift', 40), { x: 0, y: 8 }),
    text('labelAmount', 'number', { x: 0, y: -23 }),
  ]),
);
