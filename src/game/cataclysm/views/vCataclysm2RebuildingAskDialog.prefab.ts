import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, text, touchable } from '@/kit/words';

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
    area({ width: 364, height: 306 }, [
      group(
        'nodeAnswer',
        bubble('slot', [text('labelAnswer', 'label', { width: 310 })], { width: 364, height: 306, justify: 'start', padding: 24 }),
        { x: 0, y: 0 },
      ),
      // The view from the director's window: walls in the first phase, fields in the second.
      group(
        'nodePhase1',
        area({}, [
          icon('brick', 48, { x: -118, y: -118 }),
          icon('brick', 48, { x: -72, y: -118 }),
          icon('brick', 48, { x: -95, y: -88 }),
          icon('ladder', 92, { x: 124, y: -94 }),
          figure('figureMason', 0.5, { x: 48, y: -142 }),
        ]),
        { x: 0, y: 0 },
      ),
      group(
        'nodePhase2',
        area({}, [
          icon('sheaf-of-rice', 62, { x: -126, y: -110 }),
          icon('sheaf-of-rice', 62, { x: -84, y: -110 }),
          icon('pot-of-food', 58, { x: 124, y: -112 }),
          figure('figureFarmer', 0.5, { x: 34, y: -142 }),
        ]),
        { x: 0, y: 0, hidden: true },
      ),
    ]),
  ],
);
