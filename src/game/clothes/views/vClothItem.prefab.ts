import { color } from '@/kit/style';
import { area, bubble, group, icon, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 206, height: 88, x: 0, y: 0 } as const;

export default touchable(
  'buttonItem',
  area({ width: 206, height: 88 }, [
    bubble('card', [], size),
    image('spriteIcon', 68, { x: -62, y: 0 }),
    text('labelName', 'title', { width: 112, overflow: 'shrink', x: 36, y: 18 }),
    group(
      'nodeNotOwn',
      row([group('nodeMoney', icon('coin', 22)), group('nodeAdIcon', icon('video', 24)), text('labelPrice', 'number')], { gap: 5 }),
      {
        x: 22,
        y: -18,
      },
    ),
    group('nodeOwn', say('已经是你的', 'note', { color: color.leafDark }), { x: 28, y: -18, hidden: true }),
  ]),
);
