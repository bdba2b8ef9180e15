import { color } from '@/kit/style';
import { area, bubble, chosen, group, image, okButton, plainButton, say, text, touchable } from '@/kit/words';

const line = { width: 150, overflow: 'shrink', x: 46 } as const;

export default touchable(
  'buttonItem',
  area({ width: 264, height: 126 }, [
    bubble('card', [], { width: 264, height: 126, x: 0, y: 0 }),
    chosen({ width: 264, height: 126 }),
    image('spriteIcon', 78, { x: -84, y: 4 }),
    text('labelDesc1', 'title', { ...line, y: 44 }),
    text('labelDesc2', 'note', { ...line, y: 22 }),
    text('labelDesc3', 'note', { ...line, y: 3 }),
    okButton('buttonBuy', '0元', { label: 'labelBuy', width: 116, height: 44, size: 18, numeric: true, x: 62, y: -36 }),
    plainButton('buttonLock', '锁', { label: 'labelLock', width: 130, height: 44, size: 16, x: 56, y: -36 }),
    group('nodeOwn', bubble('toast', [say('家里有了', 'label', { color: color.white })], { padding: { left: 12, right: 12, top: 4, bottom: 7 } }), {
      x: 62,
      y: -36,
    }),
  ]),
);
