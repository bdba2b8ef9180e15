import { area, bubble, deco, group, image, okButton, text, touchable } from '@/kit/words';

const size = { width: 54, height: 54, x: 0, y: 0 };

export default area({ width: 54, height: 54 }, [
  touchable(
    'buttonCell',
    area({ width: 54, height: 54 }, [
      bubble('slot', [], size),
      group('nodeSelect', bubble('slotOn', [], size), { hidden: true }),
      image('spriteIcon', 38, { x: 0, y: 3 }),
      text('labelAmount', 'number', {
        size: 14,
        width: 48,
        textAlign: 'right',
        overflow: 'shrink',
        outline: { color: 0xffffff, width: 4 },
        x: 0,
        y: -18,
      }),
    ]),
    { x: 0, y: 0 },
  ),
  touchable('buttonAdd', area({ width: 54, height: 54 }, [deco('plus', { x: 0, y: 0 })]), { x: 0, y: 0, hidden: true }),
  okButton('buttonUse', '吃掉', { label: 'labelDesc', width: 72, height: 44, size: 17, x: 0, y: 54, hidden: true }),
]);
