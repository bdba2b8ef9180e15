import type { Node } from '@/engine/node';
import { type Piece, piece } from '@/kit/piece';
import { area, group, image, picture, row, text } from '@/kit/words';

/** A bulb for a star of the rank: the dark picture, and the lit one over it. */
const bulb = (): Piece =>
  piece(() => {
    const node = area({ width: 46, height: 56 }, [
      picture('game/robothall/bulb', { x: 0, y: 0 }),
      picture('game/robothall/bulbOn', { x: 0, y: 1 }),
    ]).build();
    node.children[1]!.name = 'active';
    return node;
  });

/** A rank with its medal, its name and five bulbs; on the highest tier a bulb and a number. */
export const rank = <const N extends string>(labelName: N, place: { x: number; y: number }, size = 1) =>
  group(
    'nodeRankOf',
    area({ width: 300, height: 190 }, [
      image('spriteRank', 84 * size, { x: 0, y: 52 }),
      text(labelName, 'heading', { x: 0, y: -6, color: 0xffffff }),
      group('nodeStars', row([bulb(), bulb(), bulb(), bulb(), bulb()], { gap: 4 }), { x: 0, y: -56 }),
      group('nodeBestStar', row([picture('game/robothall/bulbOn'), text('labelStarNum', 'bigNumber', { color: 0xffe07a })], { gap: 2 }), {
        x: 0,
        y: -56,
        hidden: true,
      }),
    ]),
    place,
  );
/** Returns the lit picture of each star. Stars are drawn as bulbs. */
export const litStars = (stars: Node): Node[] => stars.children.map((one) => one.getChildByName('active')!);
