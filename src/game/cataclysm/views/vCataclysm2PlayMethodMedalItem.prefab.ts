import { color } from '@/kit/style';
import { area, flat, group, image, picture, text, touchable } from '@/kit/words';

/** The line that connects a medal with the next one. */
const thread = { width: 76, height: 5 } as const;

export default touchable(
  'buttonItem',
  area({ width: 76, height: 72 }, [
    picture('game/standing/missing', { x: 0, y: 10 }),
    image('spriteIcon', 52, { x: 0, y: 10 }),
    group('nodeProgressBg', flat(0x2a4a72, thread), { x: 38, y: -18 }),
    group('nodeProgress', flat(color.sun, thread), { x: 0, y: -18 }),
    text('labelLevel', 'number', { size: 14, color: color.white, x: 0, y: -30 }),
  ]),
);
