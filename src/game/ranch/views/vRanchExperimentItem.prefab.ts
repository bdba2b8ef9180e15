/*
 * Lays out the card of an animal, with number, icon and texts at the left and its state at the
 * right; the frame of the chosen one, the marks and the video button start hidden until fillData
 * turns them on.
 */
import { area, blueButton, bubble, card, column, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 306, height: 100 };
/**
 * The marks share one place, so they must be shown one at a time.
 */
const mark = <const N extends string>(field: N, which: string) => group(field, icon(which, 28), { x: 126, y: 24, hidden: true });
export default touchable(
  'buttonItem',
  area(size, [
    card([], { ...size, x: 0, y: 0 }),
    group('nodeChoose', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    text('labelIndex', 'note', { x: -138, y: 34 }),
    image('spriteAnimIcon', 72, { x: -104, y: 0 }),
    column([text('labelName', 'title', { width: 130, overflow: 'shrink' }), text('labelGener', 'note'), text('labelCount', 'note')], {
      gap: 2,
      items: 'start',
      x: 10,
      y: 0,
      width: 140,
    }),
    text('labelState', 'note', { x: 108, y: -8, width: 84, textAlign: 'center' }),
    mark('nodeCan', 'check-mark-button'),
    mark('nodeExecting', 'hourglass'),
    mark('nodeDie', 'bell'),
    mark('nodeFied', 'headstone'),
    mark('nodeNoAmount', 'prohibited'),
    blueButton('buttonAddAmount', '增加次数', { width: 124, height: 44, size: 16, icon: 'video', x: 84, y: -26, hidden: true }),
  ]),
);
