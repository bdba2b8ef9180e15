import { area, bubble, card, color, group, icon, image, price, row, say, text, touchable } from '@/kit/words';

const whole = { width: 128, height: 124 } as const;
export default touchable(
  'buttonItem',
  area(whole, [
    group('nodeBg', card([], whole), { x: 0, y: 0 }),
    group('nodeBgLock', bubble('inset', [], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 108, height: 66 }, { x: 0, y: 24 }),
    group('nodeBgLock1', icon('locked', 30), { x: 42, y: 40 }),
    text('labelName', 'title', { x: 0, y: -17, width: 120, textAlign: 'center', overflow: 'shrink' }),
    group('nodeMoney', row([price('labelMoney'), row([icon('alarm-clock', 17), text('labelCostTime', 'note')], { gap: 2 })], { gap: 7 }), {
      x: 0,
      y: -45,
    }),
    group('nodeTagLock', text('labelLockDesc', 'note', { width: 124, textAlign: 'center', size: 14, lineHeight: 15 }), { x: 0, y: -44 }),
    group('nodeUnlockTipTag', bubble('badge', [say('新', 'note', { color: color.white })], { padding: { left: 7, right: 7, top: 3, bottom: 3 } }), {
      x: -46,
      y: 48,
    }),
  ]),
);
