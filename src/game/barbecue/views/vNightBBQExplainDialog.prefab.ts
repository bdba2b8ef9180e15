import { windowDialog } from '@/kit/screens';
import { area, column, group, mainButton, picture, roundButton, row, say } from '@/kit/words';

type N3 = 1 | 2 | 3;
const PAGE = { width: 560, height: 240 };

const page = <const N extends N3>(n: N, title: string, first: string, second: string) =>
  group(
    `nodePage${n}`,
    row(
      [
        picture(`game/barbecue/page${n}`),
        column([say(title, 'name'), say(first, 'body', { width: 290 }), say(second, 'body', { width: 290 })], { gap: 12, items: 'start' }),
      ],
      { ...PAGE, gap: 22 },
    ),
    { x: 0, y: 0 },
  );
const dot = <const N extends N3>(n: N) =>
  area({ width: 16, height: 16 }, [
    picture('2d/ui/kit/rivet', { x: 0, y: 0, width: 10, height: 10 }),
    group(`nodeActive${n}`, picture('2d/ui/kit/plate', { width: 16, height: 16 }), { x: 0, y: 0 }),
  ]);
const turn = { width: 52, height: 52 };

export default windowDialog(
  {
    title: '怎么烤串',
    width: 740,
    keeper: { who: 'Maimaiti', says: '三句话，剩下的听肉的。' },
    padding: { left: 20, right: 20, top: 40, bottom: 20 },
  },
  [
    row(
      [
        area(turn, [roundButton('buttonLeft', 'left-arrow', '', { size: 48, x: 0, y: 0 })]),
        area(PAGE, [
          page(1, '铺满，再刷油', '点一下盘子里的串，它就躺到火上。', '拿起刷子点烤架，一笔刷一整排。'),
          page(2, '看烟，别看肉', '亮一圈就是熟了，撒上客人要的料。', '冒黑烟，就是只剩一半时间。'),
          page(3, '拖给客人', '给错了也要不回来，先看清牌子。', '谁扔鸡蛋，拿锤子请他冷静。'),
        ]),
        area(turn, [roundButton('buttonRight', 'right-arrow', '', { size: 48, x: 0, y: 0 })]),
      ],
      { gap: 10 },
    ),
    row([dot(1), dot(2), dot(3)], { gap: 12 }),
    area({ width: 200, height: 54 }, [mainButton('buttonOk', '点火！', { width: 190, height: 54, x: 0, y: 0 })]),
  ],
);
