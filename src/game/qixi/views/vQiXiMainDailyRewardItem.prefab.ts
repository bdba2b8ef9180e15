/*
 * Lays out a gift cell whose states are groups stacked on one spot. The rays lie lowest, then the
 * two cards, of which the view shows one at a time, then the icon and the marks. nodeUn is empty
 * and draws nothing.
 */
import { area, bubble, group, icon, image, picture, text, touchable } from '@/kit/words';

const size = { width: 104, height: 96 } as const;
const box = { width: 96, height: 68 } as const;
const at = { x: 0, y: 12 } as const;

export default touchable(
  'buttonBg',
  area(size, [
    group('nodeLight', picture('2d/ui/kit/rays', { width: 110, height: 110 }), at),
    group('nodeBgOther', bubble('card', [], box), at),
    group('nodeBgCanget', bubble('cardOn', [], box), at),
    image('spriteIcon', { width: 70, height: 50 }, at),
    text('labelAmount', 'number', { size: 15, x: 30, y: -12 }),
    group('nodeUn', area({ width: 1, height: 1 }, []), at),
    group('nodeLock', icon('locked', 22), { x: 38, y: 38 }),
    group('nodeGet', icon('check-mark-button', 26), { x: 38, y: 38 }),
    text('labelNeedAmount', 'number', { size: 15, x: 0, y: -36 }),
  ]),
);
