import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, row, text, touchable } from '@/kit/words';

const question = <const N extends number>(n: N) =>
  touchable(
    `buttonQuestion${n}`,
    area({ width: 304, height: 46 }, [
      bubble('card', [], { width: 300, height: 44, x: 0, y: 0 }),
      group(`active${n}`, bubble('cardOn', [], { width: 300, height: 44 }), { x: 0, y: 0, hidden: true }),
      text(`question${n}`, 'label', { width: 276, textAlign: 'center', overflow: 'shrink', x: 0, y: 0 }),
    ]),
  );

export default windowDialog(
  { title: '问一问', keeper: { who: 'Director', says: '水是凉的，坐。', face: 'smile' }, width: 760, height: 420, row: true, gap: 22 },
  [
    column([question(1), question(2), question(3), question(4), question(5), question(6)], { gap: 6 }),
    row([group('nodeAnswer', bubble('slot', [text('labelAnswer', 'label', { width: 310 })], { width: 364, height: 306 }), {})]),
  ],
);
