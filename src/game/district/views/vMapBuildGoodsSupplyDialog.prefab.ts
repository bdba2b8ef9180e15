import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, bubble, column, group, image, mainButton, price, row, say, spot, text } from '@/kit/words';

const WIDTH = 440;

/** The amount is chosen with a slider, and that many goods appear on the shelf. */
export default windowDialog({ title: '上货', width: WIDTH + 56, gap: 12, keeper: { who: 'xiaolan', says: '缺的料我带来了，按进价。' } }, [
  area({ width: WIDTH, height: 86 }, [
    bubble('insetLight', [image('spriteIcon', 60)], { width: 80, height: 80, padding: 10, x: -180, y: 0 }),
    column([text('labelName', 'name', { width: 150 }), row([say('一件卖', 'note'), price('labelPrice')], { gap: 6 })], {
      gap: 2,
      items: 'start',
      x: -48,
      y: 0,
    }),
    spot('nodeShelf', { width: 180, height: 80, x: 128, y: -34 }),
  ]),
  amountPicker('picker', { width: WIDTH - 20 }),
  row([say('用料', 'title'), list('nodeList', { width: 270, height: 85, cell: [75, 75], columns: 3, gap: 15, padding: 5 })], { gap: 18 }),
  row(
    [
      group('nodeMissing', blueButton('buttonMissing', '小兰补料', { width: 206, height: 56, label: 'labelMissing' })),
      mainButton('buttonSure', '上架', { width: 206, height: 56, size: 24 }),
    ],
    { gap: 18 },
  ),
]);
