import { area, bubble, text, touchable } from '@/kit/words';

const size = { width: 280, height: 74 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    text('labelName', 'title', { width: 110, overflow: 'shrink', x: -74, y: 20 }),
    text('labelDesc', 'note', { width: 256, overflow: 'shrink', size: 14, x: 0, y: -20 }),
    text('labelNetValue', 'number', { width: 66, textAlign: 'right', overflow: 'shrink', x: 22, y: 20 }),
    text('labelWeekRatio', 'number', { width: 70, textAlign: 'right', overflow: 'shrink', x: 96, y: 20 }),
  ]),
);
