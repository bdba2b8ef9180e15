/*
 * Lays out one line of the board, in which medal and rank number share a box of 64 because just
 * one of them shows.
 */
import { card, image, price, row, space, text } from '@/kit/words';

export default card(
  [
    row([image('spriteMedal', 34, { hidden: true }), text('labelRank', 'number', { width: 56, textAlign: 'center' })], {
      width: 64,
      justify: 'center',
    }),
    image('spriteFace', 40),
    text('labelName', 'title'),
    text('labelRankTitle', 'note'),
    space(),
    price('labelScore'),
  ],
  { row: true, width: 540, height: 52, gap: 14, padding: { left: 10, right: 18, top: 4, bottom: 4 } },
);
