/*
 * Lays out the window that asks how many of an item to move, with icon, name, description, range,
 * amount picker and confirm button. The view fills in the item's details and the limits of the
 * picker.
 */
import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { bubble, column, image, mainButton, row, rule, say, text } from '@/kit/words';

export default windowDialog(
  {
    title: '搬多少',
    keeper: { who: 'MoverChief', says: '腰比东西贵，分两趟也行。' },
    width: 480,
    gap: 14,
    padding: { left: 24, right: 24, top: 46, bottom: 28 },
  },
  [
    row(
      [
        bubble('insetLight', [image('spriteIcon', 72)], { width: 100, height: 100, padding: 14 }),
        column([text('labelName', 'name'), text('labelDesc', 'note', { width: 310 })], { gap: 6, items: 'start', width: 310 }),
      ],
      { gap: 16 },
    ),
    rule(),
    row([say('操作数量:'), text('labelRange', 'note')], { gap: 8 }),
    amountPicker('picker', { width: 432 }),
    mainButton('buttonOk', '确 定', { width: 200, height: 58 }),
  ],
);
