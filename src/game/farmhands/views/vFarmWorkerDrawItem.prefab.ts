import { area, bubble, image, text } from '@/kit/words';

export default area({ width: 92, height: 102 }, [
  bubble('card', [], { width: 90, height: 100, x: 0, y: 0 }),
  image('spriteIcon', 44, { x: 0, y: 26 }),
  text('labelWorkerName', 'note', { width: 82, textAlign: 'center', overflow: 'shrink', x: 0, y: -9 }),
  text('labelRatio', 'number', { width: 82, textAlign: 'center', x: 0, y: -36 }),
]);
