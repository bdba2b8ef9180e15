import { area, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonItem',
  area({ width: 286, height: 72 }, [
    image('spriteBg', { width: 286, height: 72 }, { path: '2d/ui/kit/card', x: 0, y: 0 }),
    image('spriteHead', 50, { x: -110, y: 0 }),
    text('labelComment', 'note', { width: 160, x: 8, y: 0 }),
    image('spriteMood', 34, { x: 116, y: 0 }),
  ]),
);
