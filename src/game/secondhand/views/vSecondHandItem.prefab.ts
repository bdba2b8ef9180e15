/*
 * Builds one square cell of the item list, with a selection frame, the icon on a plate and the
 * count in a corner.
 */
import { settle, skin } from '@/kit/build';
import { here } from '@/kit/here';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, chosen, image, text, touchable } from '@/kit/words';

/**
 * Equal to the cell size of nodeList in the sell dialog; change both together.
 */
const size = { width: 81, height: 81 } as const;

/** A darker ground, because many of the items are nearly white. */
const plate: Piece = piece(() => {
  const node = skin('insetLight', 66, 62);
  node.color = 0xd6bf9c;
  return settle(node, { x: 0, y: 3 });
});

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, ...here }),
    chosen(size),
    plate,
    image('spriteIcon', 54, { x: 0, y: 3 }),
    text('labelAmount', 'number', { x: 26, y: -29 }),
  ]),
);
