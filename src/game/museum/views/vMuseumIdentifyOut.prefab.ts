import { area, bubble, image } from '@/kit/words';

const here = { x: 0, y: 0 } as const;

export default area({ width: 84, height: 84 }, [bubble('card', [], { width: 82, height: 82, ...here }), image('spriteIcon', 60, here)]);
