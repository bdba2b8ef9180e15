import { figure } from '@/kit/figure';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, bubble, group, image, mainButton, okButton, panel, picture, richText, row, spot, text } from '@/kit/words';

const [WIDTH, HEIGHT] = [560, 108] as const;

/** A marketing idea, with the button to buy it, or a stamp if it is bought. */
const idea = <const N extends 1 | 2 | 3>(n: N) => {
  const look = { width: 124, height: 56, size: 22, x: 206, y: 0 } as const;
  return group(
    `nodeIdea${n}`,
    area({ width: WIDTH, height: HEIGHT }, [
      bubble('card', [], { width: WIDTH, height: HEIGHT, x: 0, y: 0 }),
      group(`nodeFixed${n}`, bubble('insetLight', [], { width: WIDTH - 8, height: HEIGHT - 10 }), { x: 0, y: 2 }),
      bubble('insetLight', [image(`spriteIdea${n}`, 54)], { width: 76, height: 76, padding: 11, x: -228, y: 1 }),
      richText(`richText${n}`, 'title', { width: 300, x: -24, y: 1 }),
      n === 1 ? mainButton(`buttonCustom${n}`, '300', { ...look, icon: 'coin' }) : okButton(`buttonCustom${n}`, '定制', { ...look, icon: 'video' }),
      group(`tagCustom${n}`, area({ width: 132, height: 66 }, [picture('game/marketing/stamp', { x: 0, y: 0 })]), { x: 204, y: 2 }),
    ]),
  );
};

/** Three ideas for today, beside a picture of the street. */
export default fullScreenDialog({ title: '新区营销', money: true, ground: 'game/marketing/evening' }, [
  panel(
    [
      idea(1),
      idea(2),
      idea(3),
      row([text('labelRefreshCount', 'label'), blueButton('buttonRefresh', '刷新', { width: 150, height: 52, size: 22 })], {
        width: WIDTH - 20,
        spread: true,
      }),
    ],
    { gap: 10, padding: 16 },
  ),
  area({ width: 370, height: 480 }, [
    group(
      'nodeSuit',
      area({ width: 320, height: 340 }, [picture('game/marketing/suit', { x: 0, y: 0 }), image('spriteWorn', 58, { x: 66, y: 92 })]),
      { x: 10, y: -60 },
    ),
    figure('figureXiaosheng', 0.86, { x: 10, y: -214 }),
    spot('nodeWords', { x: 10, y: 0 }),
  ]),
]);
