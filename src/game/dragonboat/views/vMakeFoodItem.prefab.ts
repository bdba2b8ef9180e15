/*
 * Builds the tappable card of a food, with a row of three material slots at the bottom. Each slot
 * has its number in its field names, so that the view can go through the slots in a loop.
 */
import { here } from '@/kit/here';
import { area, bubble, color, group, image, richText, say, text, touchable } from '@/kit/words';

/** A material, with how many the player has and how many are needed. */
const material = <const N extends 1 | 2 | 3>(n: N, x: number) =>
  group(
    `nodeMaterial${n}`,
    area({ width: 62, height: 30 }, [
      image(`spriteMaterial${n}`, 24, { x: -19, y: 0 }),
      bubble('toast', [text(`labelCur${n}`, 'number', { size: 15 }), text(`labelNeed${n}`, 'number', { size: 15, color: color.white })], {
        row: true,
        gap: 0,
        height: 24,
        padding: { left: 5, right: 5 },
        x: 12,
        y: 0,
      }),
    ]),
    { x, y: -32 },
  );

/**
 * Must stay as large as the cells of the list in the dialog, 344 by 105. The slots are 62 wide and
 * 64 apart, which leaves 2 between them.
 */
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
