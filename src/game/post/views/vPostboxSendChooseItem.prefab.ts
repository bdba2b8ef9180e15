/*
 * Lays out one row of the sentence list, which can be pressed as a whole; the view shows one of
 * its two stacked backgrounds.
 */
import { area, bubble, group, text, touchable } from '@/kit/words';

const size = { width: 504, height: 44, x: 0, y: 0 } as const;

export default touchable(
  'buttonItem',
  area({ width: 504, height: 44 }, [
    group('nodeBgUnSelect', bubble('card', [], size), { x: 0, y: 0 }),
    group('nodeBgSelect', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    text('labelDesc', 'title', { width: 470, overflow: 'shrink', x: 0, y: 0 }),
  ]),
);
