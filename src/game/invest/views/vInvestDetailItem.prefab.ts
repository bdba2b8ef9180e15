import { area, bubble, image, say, text, touchable } from '@/kit/words';

const size = { width: 280, height: 72 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 42, { x: -110, y: 0 }),
    text('labelName', 'title', { width: 84, overflow: 'shrink', x: -38, y: 0 }),
    say('现值', 'note', { size: 14, x: 32, y: 16 }),
    text('labelRest', 'number', { width: 76, textAlign: 'right', overflow: 'shrink', x: 92, y: 16 }),
    say('昨日', 'note', { size: 14, x: 32, y: -14 }),
    text('labelYesEarnings', 'number', { width: 76, textAlign: 'right', overflow: 'shrink', x: 92, y: -14 }),
  ]),
);
