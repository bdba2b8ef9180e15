import { area, closeButton, column, group, mainButton, picture, plainButton, text } from '@/kit/words';

/** A page. The text lies on the lines of the paper. */
const page = <const N extends 1 | 2>(n: N, x: number) =>
  column([text(`labelDay${n}`, 'name', { width: 330, textAlign: 'left' }), text(`labelContent${n}`, 'body', { width: 330, textAlign: 'left' })], {
    width: 330,
    height: 340,
    justify: 'start',
    gap: 12,
    x,
    y: -5,
  });

/** Two pages side by side, with a different paper for each heroine. */
export default area({ width: 1024, height: 576 }, [
  group('nodeBgGuyuyan', picture('game/diary/yuyan'), { x: 0, y: 0 }),
  group('nodeBgQiyue', picture('game/diary/qiyue'), { x: 0, y: 0 }),
  group('nodeGuyuyanItem', picture('game/diary/umbrella'), { x: 372, y: -130 }),
  group('nodeQiyueItem', picture('game/diary/pot'), { x: 366, y: -140 }),
  page(1, -206),
  page(2, 206),
  plainButton('buttonPre', '前一页', { width: 130, height: 48, x: -300, y: -246 }),
  plainButton('buttonNext', '后一页', { width: 130, height: 48, x: 300, y: -246 }),
  mainButton('buttonMemory', '想起来了', { width: 190, height: 58, x: 0, y: -244 }),
  closeButton('buttonClose', { x: 408, y: 226 }),
]);
