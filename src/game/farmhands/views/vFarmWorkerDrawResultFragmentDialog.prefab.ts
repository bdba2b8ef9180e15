import { area, image, row, text } from '@/kit/words';
import { drawResult } from './drawResult';

export default drawResult('攒了点人情', 600, [
  area({ width: 180, height: 150 }, [image('spriteIcon', 140, { x: 0, y: 0 })]),
  row([image('spriteFragmentIcon', 54), text('labelFragmentAmount', 'bigNumber')], { gap: 8 }),
]);
