import { bar } from '@/kit/controls';
import { scroll } from '@/kit/fields';
import { color } from '@/kit/style';
import { area, at, bubble, column, group, panel, plainButton, row, text } from '@/kit/words';

/** A button for an answer, with its price. */
const answer = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  plainButton(`button${n}` as const, '好', { width: 240, height: 56, size: 20, numeric: true, label: `label${n}` as const });

/** The progress of an event stage, the log of its events, and the buttons for answers. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeState',
    area({ width: 238, height: 64 }, [
      panel([], { width: 238, height: 64, x: 0, y: 0 }),
      text('labelProgress', 'number', { color: color.plateDark, x: -84, y: 10 }),
      text('labelTitle', 'title', { x: 0, y: 10 }),
      text('labelTime', 'number', { color: color.tomatoDark, x: 84, y: 10 }),
      bar('progressBar', { width: 206, height: 14, x: 0, y: -13 }),
    ]),
    { ...at(133, 184), anchor: 'LL' },
  ),
  group(
    'nodeLog',
    area({ width: 252, height: 226 }, [
      panel([], { width: 252, height: 226, x: 0, y: 0 }),
      scroll('nodeScrollView', { width: 234, height: 206, gap: 6, x: 0, y: 1 }, []),
    ]),
    { ...at(884, 180), anchor: 'LR' },
  ),
  group(
    'nodeBtns',
    column(
      [
        bubble('toast', [text('labelQuestion', 'name', { color: color.white, size: 20 })], { padding: { left: 26, right: 26, top: 6, bottom: 8 } }),
        row([answer(1), answer(2), answer(3), answer(4)], { gap: 14 }),
      ],
      { gap: 6 },
    ),
    { ...at(512, 518), hidden: true },
  ),
]);
