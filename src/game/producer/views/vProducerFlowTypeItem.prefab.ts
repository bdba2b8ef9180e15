/*
 * Makes a whole game type card one touch target. The icon and the closed notice share the position
 * (0, 22), so the view has to show one and hide the other.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, image, say, text, touchable } from '@/kit/words';

const size = { width: 110, height: 172 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    group('nodeSelect', bubble('cardOn', [], size), here),
    image('spriteIcon', 76, { x: 0, y: 22 }),
    group('nodeCloseed', say('暂未开放', 'title', { color: color.tomatoDark }), { x: 0, y: 22 }),
    text('labelName', 'name', { x: 0, y: -54 }),
  ]),
);
