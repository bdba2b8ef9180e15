import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, deco, group, image, picture, text } from '@/kit/words';

/** An item in a letter. */
export default area({ width: 84, height: 84 }, [
  picture('game/post/filled', here),
  image('spriteIcon', 56, { x: 0, y: 5 }),
  text('labelCount', 'number', { x: 20, y: -28, first: 'x5', outline: { color: color.white, width: 3 } }),
  group('nodeTaked', deco('checkOn', here), { x: 28, y: 28, hidden: true }),
]);
