import { area, column, group, image, mainButton, okButton, panel, price, row, spot, text, touchable } from '@/kit/words';

/** Where a life that has begun is begun anew: no thumb that wants to go on gets there. */
const afresh = { width: 84, height: 44 } as const;

const slotCard = <const N extends '1' | '2'>(n: N) =>
  panel(
    [
      touchable(`buttonRole${n}`, image(`spriteFace${n}`, 100, { path: `portrait/role${n === '2' ? '2' : ''}/face` })),
      column(
        [
          row([text(`labelName${n}`, 'name'), text(`labelDayIndex${n}`, 'note')], { gap: 10 }),
          text(`labelStory${n}`, 'note', { width: 216, size: 14, lineHeight: 19 }),
          group(
            `nodeLived${n}`,
            column([row([price(`labelMoney${n}`), text(`labelDate${n}`, 'note')], { gap: 12 }), spot(`nodeAfresh${n}`, afresh)], {
              items: 'start',
              gap: 6,
            }),
          ),
        ],
        { items: 'start', gap: 2, width: 216, height: 112 },
      ),
      column(
        [
          mainButton(`buttonContinue${n}`, '继续', { width: 104, height: 84, size: 26 }),
          okButton(`buttonNewGame${n}`, '新建', { width: 104, height: 46 }),
        ],
        { gap: 6 },
      ),
    ],
    { row: true, width: 488, height: 148, gap: 14, padding: { left: 14, right: 14, top: 12, bottom: 18 } },
  );

export default area({ width: 1024, height: 576 }, [
  group('nodeSlots', column([group('nodePage1', slotCard('1')), group('nodePage2', slotCard('2'))], { gap: 20 }), { x: 246, y: 10, anchor: 'LR' }),
]);
