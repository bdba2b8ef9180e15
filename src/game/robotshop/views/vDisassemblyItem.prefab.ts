import { here } from '@/kit/here';
import { area, bubble, group, image, text, touchable } from '@/kit/words';

const size = { width: 100, height: 88 } as const;

export default touchable(
  'buttonNode',
  area(size, [
    bubble('tabPaper', [], { ...size, ...here }),
    group('nodeShow', bubble('tabOn', [], size), { ...here, hidden: true }),
    image('spriteIcon', 40, { x: 0, y: 13 }),
    text('labelName', 'title', { x: 0, y: -24 }),
  ]),
);
