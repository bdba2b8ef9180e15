import { color } from '@/kit/style';
import { area, image, picture, text, touchable } from '@/kit/words';

/** One of the three places in the envelope. A tap empties it. */
export default area({ width: 64, height: 64 }, [
  picture('game/post/place', { x: 0, y: 0, width: 64, height: 64 }),
  touchable(
    'buttonItem',
    area({ width: 64, height: 64 }, [
      picture('game/post/filled', { x: 0, y: 0, width: 64, height: 64 }),
      image('spriteIcon', 44, { x: 0, y: 3 }),
      text('labelCount', 'number', { size: 15, x: 16, y: -22, outline: { color: color.white, width: 3 } }),
    ]),
    { x: 0, y: 0 },
  ),
]);
