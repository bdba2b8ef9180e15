import { amountPicker } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, image, mainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '买几个', keeper: { who: 'NPCJiqirenXiaoGuang', says: '哔哔--（它数到三了）' }, width: 470, gap: 14 }, [
  row(
    [
      bubble('insetLight', [image('spriteShopIcon', 72)], { width: 96, height: 96, padding: 12 }),
      column([text('labelName', 'name', { width: 280 }), text('labelDesc', 'note', { width: 280 })], { gap: 5, items: 'start' }),
    ],
    { gap: 16 },
  ),
  area({ width: 400, height: 68 }, [
    amountPicker('picker', { width: 400, x: 0, y: 8 }),
    text('labelMin', 'note', { x: -128, y: -26 }),
    text('labelMax', 'note', { x: 40, y: -26 }),
  ]),
  row([image('spritePriceIcon', 30), text('labelPrice', 'title')], { gap: 8 }),
  mainButton('buttonOk', '买 下', { width: 220, height: 56 }),
]);
