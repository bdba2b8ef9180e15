import { area, bubble, chosen, image, touchable } from '@/kit/words';

const size = { width: 80, height: 80 } as const;
const here = { x: 0, y: 0 } as const;

export default touchable('buttonItem', area(size, [bubble('card', [], { ...size, ...here }), chosen(size), image('spriteIcon', 62, here)]));
