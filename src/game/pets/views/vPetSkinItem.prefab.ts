import { area, bubble, chosen, image, touchable } from '@/kit/words';

export default touchable(
  'buttonSkin',
  area({ width: 62, height: 74 }, [
    bubble('card', [], { width: 58, height: 70, x: 0, y: 0 }),
    chosen({ width: 58, height: 70 }),
    image('spriteSkin', 46, { x: 0, y: 0 }),
  ]),
);
