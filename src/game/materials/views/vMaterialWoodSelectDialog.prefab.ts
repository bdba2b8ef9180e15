import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, column, flat, group, mainButton, okButton, picture, price, row, say, spot } from '@/kit/words';
import { onlooker, WHOLE } from '../workshop/hallBar';

type Place = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;
/** A place for a log, in two stacks of five. */
const place = <const N extends Place>(n: N) =>
  spot(`nodeWoodPos${n}`, { width: 316, height: 62, x: -312 + ((n - 1) % 2) * 332, y: 146 - Math.floor((n - 1) / 2) * 78 });

export default fullScreenDialog({ title: '木材场', money: true, ground: 'scene/woods' }, [
  area({ width: 984, height: 492 }, [
    picture('game/woodworks/rack', { x: -146, y: -22 }),
    area({ width: 984, height: 492, x: 0, y: 0 }, [
      place(1),
      place(2),
      place(3),
      place(4),
      place(5),
      place(6),
      place(7),
      place(8),
      place(9),
      place(10),
    ]),
    onlooker('Spine1', 0.74, { x: 350, y: -124 }),
    bubble(
      'panel',
      [
        row([say('这一批', 'title'), price('labelPrice', { big: true })], { gap: 10 }),
        row(
          [
            okButton('buttonCheck', '查看', { width: 140, height: 52, label: 'labelCheck', size: 17 }),
            mainButton('buttonBuy', '整批买下', { width: 144, height: 56 }),
          ],
          { gap: 8 },
        ),
      ],
      { gap: 8, padding: 14, x: 332, y: -170 },
    ),
    group(
      'nodeDetail',
      area(WHOLE, [
        flat(0x3b2a6b, { width: 2560, height: 1200, opacity: 190, x: 0, y: 0 }),
        group('nodeLight', picture('2d/ui/kit/rays', { width: 760, height: 760 }), { x: -60, y: 40 }),
        spot('nodeWoodBig', { x: -60, y: 40 }),
        onlooker('Spine2', 0.74, { x: 400, y: -200 }),
        column([mainButton('buttonOk', '看清了', { width: 180, height: 56 })], { x: -60, y: -160 }),
      ]),
      { x: 0, y: 32, hidden: true },
    ),
  ]),
]);
