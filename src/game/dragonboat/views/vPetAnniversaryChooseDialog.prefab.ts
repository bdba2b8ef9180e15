/*
 * Builds a window with three equal candidates side by side and one button below. The number in
 * each field name ties a candidate to its place, and the three cards with their gaps take 3 * 196
 * + 2 * 14 = 616 of the window's 680.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, image, mainButton, row, text, touchable } from '@/kit/words';

const size = { width: 196, height: 250 } as const;
const candidate = <const N extends 1 | 2 | 3>(n: N) =>
  touchable(
    `buttonPet${n}`,
    area(size, [
      bubble('card', [], { ...size, ...here }),
      group(`select${n}`, bubble('cardOn', [], { ...size, ...here }), here),
      image(`petIcon${n}`, 34, { x: 70, y: 98 }),
      figure(`figurePet${n}`, 0.76, { x: -4, y: -4 }),
      text(`name${n}`, 'name', { x: 0, y: -36 }),
      text(`desc${n}`, 'note', { width: 172, textAlign: 'center', x: 0, y: -82 }),
    ]),
  );

export default windowDialog({ title: '选一只带走', width: 680, gap: 16, red: true }, [
  row([candidate(1), candidate(2), candidate(3)], { gap: 14 }),
  mainButton('buttonChoose', '就它了', { width: 210, height: 58 }),
]);
