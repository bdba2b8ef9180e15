import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import { here } from '@/kit/here';
import { type All, type AnyPiece, type Piece, type Pieces, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, group, picture, row, say } from '@/kit/words';

export const GLASS = { width: 188, height: 158 } as const;

/** A window pane with its content, cut off at the edges. */
export const glass = <const P extends Pieces>(children: P, place: Place): Piece<All<P>> =>
  piece(() => {
    const node = area({ ...GLASS, ...place }, children).build();
    node.clip = node.localBounds;
    return node;
  });

/** Draws a part smaller. */
export const smaller = <B>(scale: number, inner: Piece<B>): Piece<B> =>
  piece(() => {
    const node = inner.build();
    node.scale = scale;
    return node;
  });

/** Gives a part of a cell a name, so that a view can find the part below its own cell. */
const called = (name: string, inner: AnyPiece): Piece =>
  piece<{}>(() => {
    const node: Node = inner.build();
    node.name = name;
    return node;
  });
const thing = called(
  'cell',
  area({ width: 48, height: 56 }, [
    called('icon', picture('', { width: 42, height: 42, x: 0, y: 4 })),
    called('amount', say('', 'number', { x: 10, y: -10, outline: { color: color.white, width: 4 } })),
  ]),
);
/** Up to three items of a wish, in a basket. */
export const wishItems = <const N extends string>(field: N, place: Place) =>
  group(field, row([thing, thing, thing], { gap: 0 }), { ...here, ...place });
