import { eye } from '@/engine/text/legible';
import { piece } from '@/kit/piece';
import { area, column, group, image, mainButton, okButton, panel, price, row, spot, text, touchable } from '@/kit/words';

/** Size of the button that begins a life anew. It is small and aside, so that a thumb that wants to continue doesn't hit it. */
const afresh = { width: 84, height: 44 } as const;

/** Added to the height of a card on a small screen, because its letters are larger. */
const HIGHER = 64;
const slotOf = <const N extends '1' | '2'>(n: N, higher: number) =>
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
        { items: 'start', justify: 'center', gap: 2, width: 216, height: 112 + higher },
      ),
      column(
        [
          mainButton(`buttonContinue${n}`, '继续', { width: 104, height: 84, size: 26 }),
          okButton(`buttonNewGame${n}`, '新建', { width: 104, height: 46 }),
        ],
        { gap: 6 },
      ),
    ],
    { row: true, width: 488, height: 148 + higher, gap: 14, padding: { left: 14, right: 14, top: 12, bottom: 18 } },
  );

const slotCard = <const N extends '1' | '2'>(n: N): ReturnType<typeof slotOf<N>> => piece(() => slotOf(n, eye.wants > 0 ? HIGHER : 0).build());

export default area({ width: 1024, height: 576 }, [
  group('nodeSlots', column([group('nodePage1', slotCard('1')), group('nodePage2', slotCard('2'))], { gap: 20 }), { x: 246, y: 10, anchor: 'LR' }),
]);
