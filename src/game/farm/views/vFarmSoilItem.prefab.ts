import { area, bubble, chosen, column, group, image, price, row, text, touchable } from '@/kit/words';

export const SOIL_CARD = { width: 150, height: 226 } as const;

/** A soil: picture, name, crops that grow in it, and price. */
export default touchable(
  'buttonSoil',
  area(SOIL_CARD, [
    bubble('card', [], { ...SOIL_CARD, x: 0, y: 0 }),
    chosen(SOIL_CARD),
    column(
      [
        image('spriteSoil', { width: 72, height: 84 }),
        text('labelName', 'name', { size: 22 }),
        row([image('spriteGuest1', 30), image('spriteGuest2', 30), image('spriteGuest3', 30), image('spriteGuest4', 30)], { gap: 2, height: 32 }),
        group('nodePrice', price('labelPrice')),
        text('labelHere', 'label'),
      ],
      { x: 0, y: 0, gap: 6, height: 206 },
    ),
  ]),
);
