/*
 * Lays out the review window: seven numbered steps in a scrolling column, with a vertical line
 * behind their marks. The line and its area start with placeholder heights, and the dialog fits
 * the line to the column at run time.
 */
import { scroll } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, flat, group, image, inset, text } from '@/kit/words';

/**
 * A step is 500 − 44 = 456 wide and its text 500 − 88 = 412, which leaves a margin at the left for
 * the marks.
 */
const [WIDTH, LEFT] = [500, 44] as const;
/** One step: its mark on the line, and the decision. */
const flow = <const N extends 1 | 2 | 3 | 4 | 5 | 6 | 7>(n: N) =>
  group(
    `nodeFlow${n}` as const,
    inset(
      [image(`spriteNode${n}` as const, 30, { x: -WIDTH / 2 + 8, y: 0 }), text(`labelContent${n}` as const, 'title', { width: WIDTH - 2 * LEFT })],
      { width: WIDTH - LEFT, padding: { left: 10, right: 10, top: 10, bottom: 10 } },
    ),
  );

/** All decisions so far. */
export default windowDialog({ title: '回顾', width: 580, keeper: { who: 'GameBoss', says: '这些是谁定的？……哦，我们。', face: 'talk' } }, [
  scroll('nodeSteps', { width: WIDTH + 20, height: 340 }, [
    area({ width: WIDTH + 20, height: 0 }, [group('nodeLine', flat(color.plate, { width: 5, height: 10 }), { x: -WIDTH / 2 + 22, y: 0 })]),
    group('nodeBoxs', column([flow(1), flow(2), flow(3), flow(4), flow(5), flow(6), flow(7)], { gap: 10, padding: { left: LEFT } })),
  ]),
]);
