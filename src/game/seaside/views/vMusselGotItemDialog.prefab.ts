/*
 * Stacks the picture of a found pearl over its name, its description and a button; within the
 * picture the rays and the second light come first, so that they lie behind the pearl and its tag.
 */
import { area, column, deco, group, image, mainButton, text } from '@/kit/words';

export default column(
  [
    area({ width: 300, height: 250 }, [
      group('spriteLight', deco('rays', { width: 300, height: 300 }), { x: 0, y: 0 }),
      image('spriteLight2', 220, { x: 0, y: 0 }),
      image('spriteIcon', 130, { x: 0, y: 0 }),
      image('spriteTag', 56, { x: 66, y: 56 }),
    ]),
    text('labelName', 'heading'),
    text('labelDesc', 'label', { width: 380, textAlign: 'center', color: 0xffffff }),
    mainButton('buttonSure', '确 定', { width: 170, height: 56 }),
  ],
  { gap: 10 },
);
