import { area, bubble, group, icon, image, row, spot, text, touchable } from '@/kit/words';

const size = { width: 284, height: 68 } as const;

export default touchable(
  'buttonContact',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 52, { x: -108, y: 0 }),
    text('labelName', 'title', { width: 110, x: -20, y: 12 }),
    text('labelContent', 'note', { width: 196, x: 22, y: -14, overflow: 'shrink' }),
    group('nodeSicking', icon('thermometer', 26), { x: 48, y: 13, hidden: true }),
    group('nodeLoyal', row([icon('red-heart', 18), text('labelFavorability', 'note')], { gap: 6 }), { x: 100, y: 13 }),
    spot('nodeBadge', { width: 20, height: 50, x: -118, y: 0 }),
  ]),
);
