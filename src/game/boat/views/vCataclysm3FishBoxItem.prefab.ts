import { area, image, text } from '@/kit/words';

export default area({ width: 80, height: 40 }, [image('spriteIcon', 34, { x: -18, y: 0 }), text('labelAmount', 'number', { x: 20, y: 0 })]);
