/*
 * Lays out a reward cell that is one touch area as a whole. nodeUn draws nothing: the view uses
 * its active flag to decide whether the icon is dimmed.
 */
import { area, deco, group, icon, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonBg',
  area({ width: 84, height: 64 }, [
    deco('round48-plain', { x: 0, y: 8 }),
    image('spriteIcon', 32, { x: 0, y: 10 }),
    group('nodeUn', area({ width: 1, height: 1 }, []), { x: 0, y: 8 }),
    group('nodeLock', icon('locked', 20), { x: 22, y: 24 }),
    group('nodeGet', icon('check-mark-button', 22), { x: 22, y: 24 }),
    text('labelNeedAmount', 'number', { size: 14, x: 0, y: -24, color: 0xfff6d8 }),
  ]),
);
