/*
 * Lays out a reward as a single touchable cell. The lit slot covers the plain one, and the check
 * mark and the lock lie at the same corner of the icon, so the view chooses which of them show.
 */
import { here } from '@/kit/here';
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonObtain',
  area({ width: 82, height: 92 }, [
    group('nodeBg', bubble('slot', [], { width: 74, height: 74, ...here }), { x: 0, y: 8 }),
    group('nodeLight', bubble('slotOn', [], { width: 74, height: 74, ...here }), { x: 0, y: 8 }),
    image('spriteItmeIcon', 48, { x: 0, y: 10 }),
    group('nodeFishing', area({ width: 2, height: 2 }, []), here),
    group('nodeHave', icon('check-mark-button', 26), { x: 22, y: -10 }),
    group('nodeNull', icon('locked', 22), { x: 24, y: -12 }),
    text('labelNeedVoteAmount', 'note', { x: 0, y: -38 }),
  ]),
);
