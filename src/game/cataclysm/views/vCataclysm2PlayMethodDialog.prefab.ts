import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, icon, image, mainButton, picture, row, say, text } from '@/kit/words';

const keeper = { who: 'DeliveryPerson', says: '挂上一枚，我隔两条街就看得见你。', face: 'happy' } as const;
const reward = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `reward${n}`,
    area({ width: 66, height: 66 }, [bubble('slot', [], { width: 64, height: 64, x: 0, y: 0 }), image(`icon${n}`, 44, { x: 0, y: 0 })]),
    { x: -18 + (n - 1) * 74, y: 0 },
  );

export default windowDialog({ title: '勋章', keeper, width: 880, height: 470, padding: { left: 20, right: 20, top: 40, bottom: 16 } }, [
  area({ width: 840, height: 410 }, [
    list('nodeList', { width: 170, height: 402, x: -332, y: 0, cell: [160, 186], gap: 8 }),
    picture('game/standing/jacket', { x: 92, y: 128 }),
    list('nodeLevelList', { width: 384, height: 76, x: -14, y: 128, cell: [76, 72], rows: 1, gap: 0 }),
    group('nodeTip', bubble('speech', [text('labelTip', 'label', { width: 170, textAlign: 'center' })], { padding: 12 }), {
      x: 296,
      y: 132,
      hidden: true,
    }),
    text('labelDesc', 'body', { width: 600, textAlign: 'left', x: 92, y: 28 }),
    say('可能带回来', 'note', { x: -166, y: -46 }),
    area({ x: -64, y: -46 }, [reward(1), reward(2), reward(3), reward(4)]),
    row([icon('round-pushpin', 30), text('labelPlace', 'title')], { gap: 8, x: -140, y: -146 }),
    mainButton('buttonGo', '去干活', { width: 190, height: 60, x: 300, y: -146 }),
    group('nodeLockDesc', bubble('cardOff', [icon('locked', 26), text('labelLockDesc', 'label')], { row: true, gap: 8, padding: 12 }), {
      x: 240,
      y: -146,
      hidden: true,
    }),
  ]),
]);
