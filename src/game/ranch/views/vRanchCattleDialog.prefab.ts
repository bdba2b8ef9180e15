import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, bubble, color, column, group, icon, inset, okButton, picture, plainButton, row, say, space, text, touchable } from '@/kit/words';

const reading = <const N extends 'Full' | 'Fell'>(field: N, which: string, fill: number) =>
  touchable(
    `button${field}`,
    row(
      [
        icon(which, 30),
        column([bar(`bar${field}`, { width: 172, height: 15, fill }), text(`label${field}`, 'note')], { gap: 2 }),
        text(`label${field}Rate`, 'number', { width: 74, textAlign: 'right' }),
      ],
      { gap: 8, height: 46 },
    ),
  );
const fact = <const N extends string>(says: string, field: N) => row([say(says, 'note'), text(field, 'label')], { gap: 8 });

/** One animal: its face, how it feels, and what can be done for it. */
export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '', width: 760, height: 424, row: true, gap: 16, items: 'start' }, [
    column(
      [
        area({ width: 264, height: 238 }, [
          picture('game/ranch/stall', { x: 0, y: 0 }),
          figure('figureCattle', 0.82, { x: 8, y: -94, right: true }),
          group('nodeExperimentCattle', icon('test-tube', 34), { x: 106, y: 92, hidden: true }),
          group('nodeExperimentSheep', icon('petri-dish', 34), { x: 106, y: 92, hidden: true }),
        ]),
        plainButton('buttonName', '换个名字', { width: 150, height: 44, icon: 'pencil' }),
      ],
      { gap: 10 },
    ),
    column(
      [
        row(
          [
            text('labelKind', 'title'),
            text('labelGender', 'title'),
            text('labelLv', 'title', { color: color.plate }),
            text('labelStage', 'label'),
            text('labelState', 'label', { color: color.leafDark }),
          ],
          {
            gap: 10,
          },
        ),
        inset([reading('Full', 'sheaf-of-rice', color.food), reading('Fell', 'mood', color.mood)], {
          width: 420,
          gap: 2,
          padding: { left: 14, right: 14, top: 8, bottom: 8 },
        }),
        area({ width: 420, height: 112 }, [
          column(
            [
              fact('体重', 'labelWeight'),
              fact('寿命还有', 'labelLife'),
              group('nodeMilk', row([say('产出', 'note'), text('labelMilk', 'label')], { gap: 8 })),
              group('nodeMating', row([say('还能配种', 'note'), text('labelMating', 'label')], { gap: 8 })),
            ],
            { gap: 5, items: 'start', width: 410, x: 0, y: 0 },
          ),
          group('nodeDetailFull', bubble('speech', [text('labelDetailFull', 'note', { width: 380 })], { width: 416 }), { x: 0, y: 16, hidden: true }),
          group('nodeDetailFell', bubble('speech', [text('labelDetailFell', 'note', { width: 380 })], { width: 416 }), { x: 0, y: 16, hidden: true }),
        ]),
        space(),
        row([okButton('buttonBackToCowshed', '回棚', { width: 130 }), plainButton('buttonSell', '卖掉', { width: 130 })], { gap: 14 }),
      ],
      { gap: 10, height: 340, items: 'start' },
    ),
  ]),
]);
