import { bar } from '@/kit/controls';
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { column, group, image, inset, mainButton, noteLine, price, row, say, text } from '@/kit/words';
import { billLine } from '@/world/work/billLine';

export default windowDialog(
  { title: '收工结账', width: 640, closable: false, row: true, gap: 22, padding: { left: 24, right: 24, top: 46, bottom: 26 } },
  [
    inPlace('restaurant', image('spriteRole', { width: 170, height: 196 }), { width: 190, height: 236 }),
    column(
      [
        inset(
          [
            noteLine('伺候好的桌', 'labelService'),
            noteLine('客人付的', 'labelPaid'),
            group(
              'nodeBonus',
              row([say('其中加成', 'label'), text('labelBonus', 'number', { grow: 1, textAlign: 'right', evenly: true })], {
                width: 300,
                spread: true,
              }),
            ),
            billLine('nodeTopUp', '老板多塞的，别声张', 'labelTopUp'),
            billLine('nodeBeaten', '比哪一班都多', 'labelBeaten'),
            noteLine('跑堂经验', 'labelExp'),
            row([text('labelLevel', 'label'), bar('progressTitle', { width: 150, height: 14 })], { width: 300, spread: true }),
            text('labelNext', 'note', { width: 342, textAlign: 'center', evenly: true }),
            text('labelRemark', 'body', { width: 300 }),
          ],
          { width: 374, gap: 8, padding: 14 },
        ),
        row([say('一共到手', 'title'), price('labelReward', { big: true })], { gap: 12 }),
        text('labelHour', 'note', { width: 374, textAlign: 'center', evenly: true }),
        mainButton('buttonSure', '摘围裙', { width: 180, height: 56 }),
      ],
      { gap: 12 },
    ),
  ],
);
