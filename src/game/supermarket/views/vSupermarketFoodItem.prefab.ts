import { area, bubble, column, group, image, picture, row, text, touchable } from '@/kit/words';

const WHITE = 0xffffff;
/** Height at which things stand on the board, seen from the middle of the cell. */
const BOARD = -26;
const thing = <const N extends string>(field: N, x: number, y: number, size: number) => image(field, size, { x, y: BOARD + y });

const label = <const D extends '' | 'Dis'>(look: 'tag' | 'tagSale', suffix: D) =>
  area({ width: 144, height: 45 }, [
    picture(`game/supermarket/${look}`, { x: 0, y: 0 }),
    column(
      [
        text(`labelItemName${suffix}`, 'label', { width: 136, textAlign: 'center', overflow: 'shrink', color: WHITE }),
        row([text(`labelPrice${suffix}`, 'number', { color: 0xffe9a0 }), text(`labelUnitName${suffix}`, 'note', { color: WHITE })], {
          gap: 1,
          items: 'end',
        }),
      ],
      { gap: -1, width: 136, height: 43, x: 0, y: 1.5 },
    ),
  ]);

export default touchable(
  'buttonFood',
  area({ width: 160, height: 144 }, [
    thing('spritePile1', -38, 47, 62),
    thing('spritePile2', 36, 47, 62),
    thing('spritePile3', -2, 51, 66),
    thing('spritePile4', -26, 34, 68),
    thing('spriteItem', 28, 34, 68),
    group('nodeEmpty', picture('game/supermarket/carton'), { x: 0, y: BOARD + 42, hidden: true }),
    group('nodeNormal', label('tag', ''), { x: 0, y: BOARD - 23 }),
    group('nodeDiscount', label('tagSale', 'Dis'), { x: 0, y: BOARD - 23 }),
    group('nodeRest', bubble('chip', [text('labelRestAmount', 'note')], { row: true, height: 24, padding: { left: 9, right: 9 } }), { x: 54, y: 57 }),
  ]),
);
