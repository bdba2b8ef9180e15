import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, group, image, picture, text, touchable } from '@/kit/words';

/** A place for an item in a letter. */
export default touchable(
  'buttonItem',
  area({ width: 84, height: 84 }, [
    group('nodeBgEmpty', picture('game/post/place', here), here),
    group('nodeBgFull', picture('game/post/filled', here), { ...here, hidden: true }),
    image('spriteIcon', 56, { x: 0, y: 5 }),
    text('labelCount', 'number', { x: 22, y: -28, outline: { color: color.white, width: 3 } }),
  ]),
);
