import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, color, column, group, mainButton, panel, picture, row, say, spot, text } from '@/kit/words';

const fact = <const N extends string>(says: string, field: N) => row([say(says, 'label'), text(field, 'title')], { width: 216, spread: true });

/** The player's jades under a lamp, and 应老板, who buys them. */
export default fullScreenDialog({ title: '翡翠回收', money: true, ground: 'game/stonehall/felt' }, [
  panel([group('nodeList', list('nodeJades', { width: 427, height: 346, cell: [81, 81], columns: 5, gap: 4, padding: 3 }))]),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: 'StoneKeeper', says: '翡翠放灯下，我看看。', face: 'talk' }, { width: 180, widest: 190, x: 166, y: 22 }),
    group(
      'nodeInfo',
      area({ width: 500, height: 440 }, [
        spot('nodeJade', { x: -104, y: 66 }),
        picture('game/stonehall/sparkle', { x: -196, y: 140, width: 34, height: 34 }),
        panel(
          [
            column([fact('品种：', 'labelBreed'), fact('颜色：', 'labelColor')], { gap: 4 }),
            column(
              [
                row([say('出售价格：', 'label'), text('labelPrice', 'bigNumber', { color: color.leafDark })], { gap: 6 }),
                mainButton('buttonSell', '出 售', { width: 190, height: 54 }),
              ],
              { gap: 8 },
            ),
          ],
          { row: true, width: 496, height: 138, gap: 22, justify: 'center', x: 0, y: -150 },
        ),
      ]),
      { ...here, hidden: true },
    ),
    group('nodeAll', blueButton('buttonSellAll', '批量出售', { width: 190, height: 54 }), { x: 0, y: -170 }),
  ]),
]);
