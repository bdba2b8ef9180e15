import { here } from '@/kit/here';
import { area, bubble, color, group, image, richText, row, say, text, touchable } from '@/kit/words';

/** A material: what it is, how many one has, and how many it takes. */
const material = <const N extends 1 | 2 | 3>(n: N, x: number) =>
  group(
    `nodeMaterial${n}`,
    area({ width: 62, height: 30 }, [
      image(`spriteMaterial${n}`, 26, { x: -18, y: 0 }),
      row([text(`labelCur${n}`, 'number', { size: 15, outline: { width: 2.5, color: color.ink } }), text(`labelNeed${n}`, 'number', { size: 15 })], {
        gap: 0,
        x: 14,
        y: 0,
      }),
    ]),
    { x, y: -32 },
  );

export default touchable(
  'buttonItem',
  area({ width: 344, height: 105 }, [
    bubble('card', [], { width: 344, height: 103, ...here }),
    group('nodeSelect', bubble('cardOn', [], { width: 344, height: 103, ...here }), here),
    image('spriteIcon', 58, { x: -132, y: 10 }),
    text('labelName', 'name', { size: 21, width: 230, x: 20, y: 32 }),
    richText('richTextDesc', 'note', { width: 236, x: 22, y: 4 }),
    say('制作材料：', 'note', { x: -62, y: -32 }),
    material(1, 6),
    material(2, 70),
    material(3, 134),
  ]),
);
