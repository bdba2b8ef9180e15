import { area, bubble, say, text, touchable } from '@/kit/words';

const size = { width: 280, height: 62 } as const;
const right = { width: 70, textAlign: 'right', overflow: 'shrink' } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    text('title', 'title', { width: 118, overflow: 'shrink', x: -72, y: 12 }),
    text('value', 'number', { width: 118, x: -72, y: -14 }),
    say('昨日', 'note', { x: 20, y: 13 }),
    text('yestodayProfit', 'number', { ...right, x: 96, y: 13 }),
    say('持有', 'note', { x: 20, y: -13 }),
    text('profit', 'number', { ...right, x: 96, y: -13 }),
  ]),
);
