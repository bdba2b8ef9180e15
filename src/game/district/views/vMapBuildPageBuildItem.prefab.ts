import { area, bubble, card, color, group, icon, image, price, row, say, text, touchable } from '@/kit/words';

const whole = { width: 128, height: 124 } as const;
const material = <const N extends 1 | 2 | 3>(n: N) =>
  row([image(`spriteMaterial${n}`, 17), text(`labelMaterial${n}`, 'note', { size: 14, lineHeight: 16 })], { gap: 1 });
export default touchable(
  'buttonItem',
  area(whole, [
    group('nodeBg', card([], whole), { x: 0, y: 0 }),
    group('nodeBgLock', bubble('inset', [], whole), { x: 0, y: 0 }),
    image('spriteIcon', { width: 100, height: 54 }, { x: 0, y: 32 }),
    group('nodeBgLock1', icon('locked', 30), { x: 42, y: 40 }),
    text('labelName', 'title', { x: 0, y: -5, width: 120, textAlign: 'center', overflow: 'shrink' }),
    group('nodeMoney', row([price('labelMoney'), row([icon('alarm-clock', 17), text('labelCostTime', 'note')], { gap: 2 })], { gap: 7 }), {
      x: 0,
      y: -28,
    }),
    group('nodeMaterials', row([material(1), material(2), material(3)], { gap: 5 }), { x: 0, y: -49 }),
    group('nodeTagLock', text('labelLockDesc', 'note', { width: 124, textAlign: 'center', size: 14, lineHeight: 15 }), { x: 0, y: -38 }),
    group('nodeUnlockTipTag', bubble('badge', [say('新', 'note', { color: color.white })], { padding: { left: 7, right: 7, top: 3, bottom: 3 } }), {
      x: -46,
      y: 48,
    }),
  ]),
);
