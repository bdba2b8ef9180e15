import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

/** Sells an effect in the amount that the player chooses. */
export default windowDialog({ title: '购买', keeper: { who: 'Streamer', says: '热闹能买，嗓子不能。' }, width: 470, gap: 12, closable: false }, [
  row(
    [
      inset([image('spriteIcon', 64)], { padding: 12 }),
      column([text('labelName', 'name'), text('labelDesc', 'note', { width: 300 })], { gap: 4, items: 'start' }),
    ],
    {
      gap: 14,
    },
  ),
  row([say('购买数量:', 'title'), text('labelEach', 'label')], { width: 400, justify: 'start', gap: 12 }),
  area({ width: 410, height: 68 }, [
    amountPicker('picker', { width: 410, x: 0, y: 8 }),
    text('labelMin', 'note', { x: -133, y: -26 }),
    text('labelMax', 'note', { x: 45, y: -26 }),
  ]),
  text('labelPrice', 'number', { color: color.tomatoDark, size: 20 }),
  row([plainButton('buttonClose', '取 消', { width: 150, height: 54 }), mainButton('buttonOk', '确 定', { width: 150, height: 54 })], { gap: 16 }),
]);
