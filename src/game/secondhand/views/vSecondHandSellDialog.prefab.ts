/*
 * Lays out the workshop, where the player has old things repaired and sells them: the list of
 * things on one side, and on the other the keeper, the chosen thing and its facts. The curtain,
 * the progress bar, both stamps, the facts panel and the flip button start hidden, so code has to
 * show them when they are needed. The list's width follows from its cells: five columns of 81,
 * four gaps of 4 and a padding of 3 on both sides make 405 + 16 + 6 = 427.
 */
import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { markedThing } from '@/kit/markedThing';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, group, image, mainButton, panel, picture, plainButton, row, say, text } from '@/kit/words';

/**
 * A caption and its value in one row. The type parameter keeps the field's literal name in the
 * type of the prefab, where a plain string would lose it. The width equals that of labelName above
 * the rows; with the gap of 20 and the buttons of 190 it takes 446 of the panel's 496.
 */
const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'number')], { width: 236, spread: true });

/** The workshop of 谢师傅. He repairs behind a curtain, because he doesn't like to be watched. */
export default fullScreenDialog({ title: '卖旧货', money: true, ground: 'game/secondhand/workshop' }, [
  panel([group('nodeSecondItems', list('nodeList', { width: 427, height: 346, cell: [81, 81], columns: 5, gap: 4, padding: 3 }))]),
  area({ width: 500, height: 488 }, [
    standing('keeper', { who: 'NPCRepair', says: '（咚咚）放这儿。', face: 'talk' }, { width: 180, widest: 170, x: 160, y: 22 }),
    group(
      'nodeThing',
      area({ width: 290, height: 290 }, [
        picture('game/secondhand/glow', here),
        markedThing('thing', 250, here, 290),
        image('spriteCurtain', { width: 280, height: 280 }, { ...here, path: 'game/secondhand/curtain', hidden: true }),
        bar('progressBarRepair', { width: 200, x: 0, y: -128, hidden: true }),
        group('spriteRepairSuccess', picture('game/secondhand/stamp-good'), { ...here, hidden: true }),
        group('spriteRepairFail', picture('game/secondhand/stamp-bad'), { ...here, hidden: true }),
      ]),
      { x: -96, y: 92 },
    ),
    group(
      'nodeItemInfo',
      panel(
        [
          column(
            [
              text('labelName', 'name', { width: 236, overflow: 'shrink' }),
              fact('收来的价', 'labelBuyPrice'),
              fact('修好的把握', 'labelRepairRatio'),
              fact('修好今天值', 'labelToday'),
            ],
            { gap: 5, items: 'start' },
          ),
          column(
            [
              row([say('现在值', 'note'), text('labelPrice', 'bigNumber')], { gap: 8 }),
              group(
                'nodeBtns',
                column(
                  [
                    blueButton('buttonRepair', '维修', { width: 190, height: 46, label: 'labelRepair' }),
                    mainButton('buttonSell', '卖掉', { width: 190, height: 52, label: 'labelSell' }),
                  ],
                  { gap: 8 },
                ),
              ),
            ],
            { gap: 6 },
          ),
        ],
        { row: true, width: 496, height: 178, gap: 20 },
      ),
      { x: 0, y: -152, hidden: true },
    ),
    group('nodeFlip', plainButton('buttonFlip', '翻过来', { width: 100, height: 46 }), { x: -196, y: -32, hidden: true }),
  ]),
]);
