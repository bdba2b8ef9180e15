/*
 * Lays out the auction screen as nested pieces in an area of 1024 by 576: the background and light
 * first, then the card of the lot, the floor with chairs and plinth, and last the counters, the
 * close button and the bid button. Chairs, plinth and figures are placed through `stands`, which
 * takes their depth from their y, while `sizeAt` shrinks the chairs toward the back. `sizeOf`
 * gives other code the same scale for people, so that they match the chairs. The caller's `facts`
 * go into the column of the card, and `more` goes in before the close button and the bid controls.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color, hex } from '@/kit/style';
import { area, at, bubble, closeButton, column, group, image, mainButton, panel, picture, pill, row, say, spot, text } from '@/kit/words';
import { fly } from './Fly';

/**
 * Exceeds the 1024 by 576 area by 616 in width and 96 in height, so the background reaches beyond
 * the layout.
 */
const GROUND = { width: 1640, height: 672 } as const;

// ——— seats and sizes: people farther back are smaller
const [FAR, NEAR] = [362, 504] as const;
/**
 * Linear between the back row and the front row: y 362 gives 0.62, 433 gives 0.69 and 504 gives
 * 0.76. It isn't clamped, so a y outside the rows goes on along the same line.
 */
const sizeAt = (y: number): number => 0.62 + ((y - FAR) / (NEAR - FAR)) * 0.14;
/** Scale of a person, by the height of their feet from the middle of the hall: people farther back are smaller. */
export const sizeOf = (y: number): number => sizeAt(288 - y);

/** Puts something into the hall, with its feet at this point. Things farther in front cover it. */
const stands = <const P extends Pieces>(x: number, y: number, inner: P): Piece<All<P>> =>
  piece(() => {
    // Built at this point because the depth needs the y of the finished node.
    const node = area(at(x, y), inner).build();
    // A lower node is nearer to the front and gets the higher number: a y of -74 gives 74, and
    // -216 gives 216. This is set once at building, so a node that moves later needs a new zIndex.
    node.zIndex = Math.round(-node.y);
    return node;
  });
/**
 * The const type parameter keeps a field such as 'nodePos1' as a literal type instead of a plain
 * string.
 */
const seat = <const N extends string>(field: N, x: number, y: number) => {
  // One factor scales the width, the height and the offset above the feet, so the chair keeps its
  // place on the floor. At y 504 it is 0.76: about 94 wide, 131 high and 59 up.
  const size = sizeAt(y);
  return group(field, stands(x, y, [picture('game/auction/chair', { width: 124 * size, height: 172 * size, x: 0, y: 78 * size })]));
};

/** A line with one fact about a lot. */
export const fact = <const N extends string>(says: string, field: N) =>
  row([say(says, 'note'), text(field, 'number', { width: 94, textAlign: 'right', overflow: 'shrink' })], { width: 186, spread: true });

/**
 * The hall of an auction: seven chairs, the lot in the light, and the player in front. `facts` are on the card of the lot, `more` where its places
 * say.
 */
export const auctionHall = <const P extends Pieces, const M extends Pieces>(
  title: string,
  facts: P = [] as unknown as P,
  more: M = [] as unknown as M,
) =>
  area({ width: 1024, height: 576 }, [
    picture('game/auction/hall', { ...GROUND, ...here }),
    group('nodeRays', picture('game/auction/rays'), at(452, 262)),
    picture('game/auction/glow', at(452, 262)),
    // Speech bubbles lie above it.
    group(
      'nodeInfo',
      panel(
        [
          column(facts, { gap: 5 }),
          bubble(
            'inset',
            [
              say('当前中标：', 'note'),
              text('labelCurBidder', 'title', { width: 84, textAlign: 'right', overflow: 'shrink', color: color.tomatoDark }),
            ],
            {
              row: true,
              width: 190,
              height: 42,
              padding: { left: 10, right: 10 },
              gap: 2,
            },
          ),
        ],
        { width: 216, gap: 9, padding: { left: 12, right: 12, top: 14, bottom: 16 } },
      ),
      { ...at(122, 186), anchor: 'LLT' },
    ),
    group(
      'nodeHall',
      area({ width: 1360, height: 576 }, [
        group('nodeMiss', stands(344, 312, [figure('nodeSpineMiss', 0.7, { ...here, right: true })])),
        stands(452, 386, [
          picture('game/auction/plinth', { x: 0, y: 48 }),
          image('spriteIcon', 136, { x: 0, y: 153 }),
          text('labelPrice', 'bigNumber', { width: 84, textAlign: 'center', overflow: 'shrink', x: 0, y: 58 }),
        ]),
        group('nodeCarrier', stands(1292, 332, [figure('nodeSpineMove', 0.66, here), image('spriteHandIcon', 66, { x: -30, y: 80 })])),
        seat('nodePos1', 268, 372),
        seat('nodePos2', 640, 370),
        seat('nodePos3', 806, 362),
        seat('nodePos4', 108, 470),
        seat('nodePos5', 912, 410),
        seat('nodePos6', 304, 504),
        seat('nodePos7', 734, 486),
        spot('nodeRole', at(512, 614)),
      ]),
      here,
    ),
    fly,
    spot('nodeMissPao', at(344, 122)),
    spot('nodePaopao', at(512, 386)),
    group('nodeDeal', picture('game/auction/sold'), { ...at(452, 250), hidden: true }),
    sign(title, { width: 172, ...at(108, 40), anchor: 'LLT' }),
    group(
      'nodeCountDown',
      bubble('pill', [text('labelCountDown', 'bigNumber')], { width: 92, height: 46, padding: 0, justify: 'center' }),
      at(568, 36),
    ),
    group('nodeGold', pill('labelGold', 'coin', { width: 150 }), { ...at(866, 38), anchor: 'LRT' }),
    area({ ...here }, more),
    closeButton('buttonClose', { ...at(984, 38), anchor: 'LRT' }),
    group(
      'nodeBid',
      column(
        [
          group(
            'nodeRolePrice',
            area({ width: 156, height: 46 }, [
              picture('game/auction/tag', here),
              text('labelRolePrice', 'bigNumber', { x: -10, y: 3, width: 104, textAlign: 'center', overflow: 'shrink', color: hex('#10100f') }),
            ]),
          ),
          area({ width: 204, height: 84 }, [
            mainButton('buttonBid', '　加价', { width: 204, height: 84, size: 36, ...here }),
            picture('game/auction/paddle', { x: -58, y: 0 }),
          ]),
        ],
        { gap: 4 },
      ),
      { ...at(900, 496), anchor: 'LRB' },
    ),
  ]);
