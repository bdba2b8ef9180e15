import { windowDialog } from '@/kit/screens';
import { area, bubble, deco, group, image, mainButton, say, text } from '@/kit/words';

const size = { width: 128, height: 150 } as const;
const slot = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  group(
    `slot${n}`,
    area(size, [
      deco('rays', { x: 0, y: 10 }),
      bubble('card', [], { width: 112, height: 112, x: 0, y: 10 }),
      image(`icon${n}`, 68, { x: 0, y: 14 }),
      text(`amount${n}`, 'number', { x: 0, y: -60 }),
      group(`limit${n}`, bubble('badgeSun', [say('限定', 'note')], { height: 26, padding: { left: 9, right: 9 } }), { x: 34, y: 62 }),
    ]),
    { x: 0, y: 0 },
  );

export default windowDialog({ title: '箱子开了', width: 720, gap: 20, red: true, closable: false }, [
  area({ width: 660, height: 160 }, [slot(1), slot(2), slot(3), slot(4), slot(5)]),
  area({ width: 220, height: 60 }, [mainButton('buttonOk', '收下', { width: 200, height: 58, x: 0, y: 0, hidden: true })]),
]);
