import { bar } from '@/kit/controls';
import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { column, image, inset, mainButton, okButton, price, row, say, text } from '@/kit/words';
import { billLine } from '@/world/work/billLine';

export default windowDialog(
  { title: '收工结账', width: 620, closable: false, row: true, gap: 22, padding: { left: 24, right: 24, top: 46, bottom: 26 } },
  [
    inPlace('site', image('spriteRole', { width: 180, height: 207 }), { width: 190, height: 236 }),
    column(
      [
        inset(
          [
            billLine('nodeBaskets', '装满的吊篮', 'labelBaskets'),
            billLine('nodeEarned', '砖钱', 'labelEarned'),
            billLine('nodeShare', '介绍费，省了走路', 'labelShare'),
            billLine('nodeTea', '茶水钱，干到了收工', 'labelTea'),
            billLine('nodeTopUp', '雷叔补上，只有头一班', 'labelTopUp'),
            billLine('nodeBonus', '加成', 'labelBonus'),
            billLine('nodeExp', '搬砖经验', 'labelExp'),
            row([text('labelLevel', 'label'), bar('progressTitle', { width: 144, height: 14 })], { width: 300, spread: true }),
            text('labelNext', 'note', { width: 304, textAlign: 'center', evenly: true }),
          ],
          { width: 332, gap: 7, padding: 14 },
        ),
        row([say('到手', 'title'), price('labelWage', { big: true })], { gap: 12 }),
        text('labelHour', 'note', { width: 332, textAlign: 'center', evenly: true }),
        row(
          [
            okButton('buttonDouble', '翻倍', { icon: 'video', width: 180, height: 56 }),
            mainButton('buttonSure', '领工钱', { width: 170, height: 56 }),
          ],
          {
            gap: 14,
          },
        ),
      ],
      { gap: 10 },
    ),
  ],
);
