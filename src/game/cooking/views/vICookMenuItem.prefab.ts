/*
 * Lays out one card of the cookery book: icon and skill on the left, name, price and description
 * beside them, and a row of up to four ingredients below. The card and each ingredient can be
 * tapped separately, and the cell's class fills in all the values.
 */
import { color } from '@/kit/style';
import { area, bubble, chosen, column, image, price, richText, row, say, text, touchable } from '@/kit/words';

/**
 * Shared by the background and the mark of the chosen dish, so that both keep the same outline.
 */
const card = { width: 330, height: 148 } as const;
/**
 * Four of these at 72 units with three gaps of 5 make 303, which fits the card's 330.
 */
const material = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  touchable(
    `nodeMaterial${n}`,
    area({ width: 72, height: 44 }, [
      bubble('insetLight', [], { width: 72, height: 44, x: 0, y: 0 }),
      image(`spriteMaterial${n}`, 34, { x: -16, y: 0 }),
      text(`labelMaterial${n}`, 'note', { width: 32, textAlign: 'center', overflow: 'shrink', x: 18, y: 0 }),
    ]),
  );

/** A dish in the cookery book: its name, price and ingredients. */
export default touchable(
  'buttonItem',
  area({ width: 338, height: 156 }, [
    bubble('card', [], { ...card, x: 0, y: 0 }),
    chosen(card),
    image('spriteIcon', 62, { x: -122, y: 34 }),
    text('labelProficiency', 'note', { width: 78, textAlign: 'center', overflow: 'shrink', color: color.leafDark, x: -122, y: -8 }),
    column(
      [
        row([text('labelName', 'name', { width: 126, overflow: 'shrink' }), row([say('能卖', 'note'), price('labelPrice')], { gap: 4 })], {
          width: 232,
          spread: true,
        }),
        richText('richTextDesc', 'note', { width: 232 }),
      ],
      {
        width: 232,
        height: 80,
        gap: 2,
        items: 'start',
        x: 40,
        y: 26,
      },
    ),
    row([material(1), material(2), material(3), material(4)], { gap: 5, x: 0, y: -46 }),
  ]),
);
