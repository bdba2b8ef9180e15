import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, mainButton, picture, row, say, touchable } from '@/kit/words';

const FACE = { width: 124, height: 150 } as const;
const CARD = { width: 152, height: 206 } as const;

const choice = <const N extends 1 | 2 | 3>(n: N, which: string) =>
  touchable(
    `buttonSelect${n}`,
    area(CARD, [
      bubble('card', [], { ...CARD, x: 0, y: 0 }),
      group(`nodeSelect${n}`, bubble('cardOn', [], CARD), { x: 0, y: 0 }),
      picture(`game/guard/exam${n}`, { ...FACE, x: 0, y: 16 }),
      say(which, 'title', { x: 0, y: -80 }),
    ]),
  );

export default windowDialog(
  { title: '眼力测试', width: 780, closable: false, gap: 16, keeper: { who: 'GuardChief', says: '只有一个是本人。衣服会换，脸不会。' } },
  [
    row(
      [
        column([say('证件上的照片', 'label'), picture('game/guard/exam', FACE), say('哪一位是她本人?', 'title')], { gap: 10, width: 190 }),
        choice(1, '左边这位'),
        choice(2, '中间这位'),
        choice(3, '右边这位'),
      ],
      { gap: 14 },
    ),
    mainButton('buttonSure', '就是她', { width: 200, height: 58 }),
  ],
);
