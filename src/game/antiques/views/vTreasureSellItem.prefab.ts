import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, chosen, group, image, picture, text, touchable } from '@/kit/words';

const size = { width: 81, height: 81 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    image('spriteIcon', 52, { x: 0, y: 4 }),
    group('nodeIdentify', picture('game/antiques/known'), { x: 25, y: 24, hidden: true }),
    group('nodeAuction', picture('game/antiques/called'), { x: 25, y: 24, hidden: true }),
    text('labelAmount', 'number', { x: 24, y: -26 }),
    text('labelRepair', 'note', { x: 0, y: -29, width: 80, size: 14, textAlign: 'center', overflow: 'shrink', color: color.ink }),
  ]),
);
