/*
 * Lays out one row of 580 by 70 that can be pressed as a whole, with a separate buttonLook at its
 * right end. The two backgrounds share one place, and so do the three icons at x -254; the view
 * shows one of each set at a time. The star stays hidden until the view turns it on.
 */
import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, group, icon, okButton, say, text, touchable } from '@/kit/words';

const size = { width: 580, height: 70, ...here } as const;

/** A letter in a list. */
export default touchable(
  'buttonItem',
  area({ width: 580, height: 70 }, [
    group('nodeBgUnselect', bubble('card', [], size), here),
    group('nodeBgSelect', bubble('cardOn', [], size), { ...here, hidden: true }),
    group('nodeUnLook', icon('incoming-envelope', 44), { x: -254, y: 0 }),
    group('nodeUnTake', icon('wrapped-gift', 40), { x: -254, y: 0, hidden: true }),
    group('nodeTaked', icon('envelope', 40), { x: -254, y: 0, hidden: true }),
    text('labelFrom', 'title', { width: 300, overflow: 'shrink', x: -66, y: 13 }),
    text('labelSays', 'note', { width: 300, overflow: 'shrink', x: -66, y: -14 }),
    bubble('inset', [text('labelType2', 'note')], { height: 28, padding: { left: 10, right: 10 }, x: 142, y: 0 }),
    group('nodeStar', say('★', 'name', { color: color.sun }), { x: 92, y: 14, hidden: true }),
    okButton('buttonLook', '拆开', { width: 84, height: 46, x: 236, y: 0 }),
  ]),
);
