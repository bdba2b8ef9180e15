import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, bubble, group, image, inset, mainButton, price, row, say, space, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteKeeper', { width: 124, height: 143 }, { x: 0, y: 222, path: 'portrait/NPCFishMan/happy' }),
  group('nodeGreeting', bubble('speech', [text('labelGreeting')], { row: true, height: 40, padding: { left: 14, right: 16 } }), { x: 182, y: 256 }),
  group(
    'nodeWindow',
    windowDialog({ title: '潮汐海鲜市场', money: true, width: 760, height: 464, row: true, items: 'start', gap: 16 }, [
      list('nodeList', { width: 440, height: 390, cell: [81, 81], columns: 5 }),
      inset(
        [
          row([say('案板', 'title'), text('labelAmount', 'note')], { spread: true, width: 236 }),
          bubble('insetLight', [spot('nodeCounter', { width: 220, height: 96 })], { width: 240, height: 128, padding: 8 }),
          space(),
          row([say('一共', 'label'), price('labelTotalPrice', { big: true })], { spread: true, width: 236 }),
          row([blueButton('buttonPrices', '行情', { width: 92, height: 56 }), mainButton('buttonRent', '卖掉', { width: 136, height: 56 })], {
            gap: 10,
          }),
        ],
        { width: 268, height: 390, gap: 12 },
      ),
    ]),
    { x: 0, y: -36 },
  ),
]);
