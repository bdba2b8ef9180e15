import { color } from '@/kit/style';
import { area, bubble, image, text } from '@/kit/words';

const medal = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  area({ x: 14 + (n - 1) * 64, y: 0 }, [bubble('slot', [], { width: 60, height: 60, x: 0, y: 0 }), image(`spriteMedal${n}`, 46, { x: 0, y: 0 })]);

export default area({ width: 486, height: 86 }, [
  bubble('card', [], { width: 484, height: 84, x: 0, y: 0 }),
  image('spriteIcon', 52, { x: -206, y: 0 }),
  text('labelName', 'title', { width: 116, textAlign: 'left', overflow: 'shrink', x: -112, y: 13 }),
  text('labelLevel', 'number', { width: 116, textAlign: 'left', color: color.ink2, x: -112, y: -14 }),
  area({}, [medal(1), medal(2), medal(3), medal(4)]),
]);
