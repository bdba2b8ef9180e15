import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, mainButton, picture, row, text } from '@/kit/words';

const prize = <const N extends 0 | 1 | 2>(n: N) =>
  group(`nodeReward${n}`, column([image(`spriteReward${n}`, 56), text(`labelReward${n}`, 'number')], { width: 80, gap: 2 }));

export default windowDialog(
  { title: '敲门', width: 580, closable: false, row: true, gap: 20, padding: { left: 26, right: 26, top: 52, bottom: 26 } },
  [
    area({ width: 220, height: 250 }, [
      picture('game/robotfight/doorMat', { x: 0, y: -96 }),
      figure('figureGuard', 1.35, { x: 0, y: -92 }),
      bubble('speech', [text('labelSays', 'title')], { speaker: 'below', x: 0, y: 108, padding: { left: 14, right: 14, top: 8, bottom: 10 } }),
    ]),
    column(
      [
        text('labelResult', 'name', { width: 280, textAlign: 'center' }),
        row([prize(0), prize(1), prize(2)], { gap: 8 }),
        text('labelNext', 'note', { width: 280, textAlign: 'center' }),
        mainButton('buttonOk', '下楼', { width: 190, height: 58 }),
      ],
      { gap: 14 },
    ),
  ],
);
