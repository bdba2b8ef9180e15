/*
 * Lays out the result window after a training fight: damage and reward rows, a note, and two
 * buttons. The named labels carry no text here; vHappyFightTrainOverDialog fills them through
 * these same names, so a rename must be made in both.
 */
import { windowDialog } from '@/kit/screens';
import { blueButton, column, inset, mainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '训练结束', width: 470, closable: false, keeper: { who: 'NPCJiqirenXiaoGuang', says: '哔哔——收工。' }, gap: 16 },
  [
    inset(
      [
        row([say('床垫挨了'), text('labelDamage', 'bigNumber')], { width: 380, spread: true }),
        row([say('掉出来'), row([text('labelReward', 'bigNumber')], { gap: 4 })], { width: 380, spread: true }),
      ],
      { width: 420, gap: 10 },
    ),
    text('labelRest', 'note'),
    column([
      row([blueButton('buttonLeave', '歇会儿', { width: 180, height: 58 }), mainButton('buttonAgain', '再来一场', { width: 200, height: 58 })], {
        gap: 18,
      }),
    ]),
  ],
);
