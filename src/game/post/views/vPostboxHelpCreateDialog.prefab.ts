import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, mainButton, picture, plainButton, richText, row, text, touchable } from '@/kit/words';

const cost = <const K extends 1 | 2 | 3>(k: K) =>
  touchable(
    `nodeItem${k}`,
    area({ width: 112, height: 96 }, [
      bubble('card', [], { width: 112, height: 96, ...here }),
      image(`icon${k}`, 50, { x: 0, y: 14 }),
      group(`nodeAmount${k}`, row([text(`labelHaveAmount${k}`, 'number'), text(`labelNeedAmount${k}`, 'number')], { gap: 0 }), { x: 0, y: -30 }),
    ]),
  );

export default windowDialog({ title: '创建互助组', width: 640, gap: 14, closable: false }, [
  row(
    [
      picture('game/helpGroup/building', { width: 264, height: 142 }),
      column([richText('richTextDesc', 'label', { width: 306 }), row([cost(1), cost(2), cost(3)], { gap: 8 })], { gap: 12, width: 312 }),
    ],
    { gap: 16 },
  ),
  row([plainButton('buttonClose', '稍后再说', { width: 160, height: 56 }), mainButton('buttonCreate', '确认创建', { width: 210, height: 56 })], {
    gap: 18,
  }),
]);
