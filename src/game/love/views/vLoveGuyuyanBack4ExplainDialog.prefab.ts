import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, leftButton, mainButton, picture, rightButton, row, say } from '@/kit/words';

const pages = [
  ['page1', '雨烟家门口的花：一根茎，三滴雨。'],
  ['page2', '两丛花，三条路。有雨滴的，跟它走；没有，就走没花的那条。'],
  ['page3', '小鸟认得路，可它只肯飞两趟。'],
] as const;
const page = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodePage${n}`,
    column([picture(`game/fork/${pages[n - 1]![0]}`, { width: 560, height: 220 }), say(pages[n - 1]![1], 'title')], { gap: 14 }),
    { x: 0, y: 0, hidden: n > 1 },
  );
const dot = <const N extends 1 | 2 | 3>(n: N) =>
  area({ width: 18, height: 18 }, [
    icon('pale-droplet', 18, { x: 0, y: 0 }),
    group(`nodeActive${n}`, icon('droplet', 18), { x: 0, y: 0, hidden: n > 1 }),
  ]);

export default windowDialog({ title: '看花认路', width: 760, height: 440 }, [
  row(
    [
      leftButton('buttonLeft', { width: 48, height: 48 }),
      area({ width: 580, height: 264 }, [page(1), page(2), page(3)]),
      rightButton('buttonRight', { width: 48, height: 48 }),
    ],
    { gap: 12 },
  ),
  row([dot(1), dot(2), dot(3)], { gap: 8 }),
  mainButton('buttonOk', '出发', { width: 170, height: 54, hidden: true }),
]);
