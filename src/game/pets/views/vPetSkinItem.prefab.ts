import { area, bubble, chosen, image, touchable } from '@/kit/words';

export default touchable(
  'buttonSkin',
  area({ width: 74, height: 78 }, [
    bubble('card', [], { width: 70, height: 74, x: 0, y: 0 }),
    chosen({ width: 70, height: 74 }),
    image('spriteSkin', 50, { x: 0, y: 0 }),
  ]),
);
