/*
 * Puts two columns of pieces onto the pages of an open notebook and stands the keeper at its upper
 * edge. The order in which parts are added matters: portrait parts behind the book, the book, its
 * pages, the portrait parts in front, and last the close button.
 */
import { Node } from '@/engine/node';
import { fill, picture, settle } from '@/kit/build';
import { keeper } from '@/kit/people';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { AGRONOMIST } from './agronomist';

/** `PAGE`: size of a page. `PAGE_X`, `PAGE_Y`: its middle, from the middle of the screen. */
export const PAGE = { width: 392, height: 394 } as const;
/**
 * Each page is 392 wide, so the right one reaches from 21 to 413, which leaves 42 between the two
 * pages.
 */
const PAGE_X = 217;
const PAGE_Y = -32;
/**
 * Pages end at -32 + 197 = 165, so this edge lies 19 above them.
 */
const UPPER_EDGE_Y = 184;

/** An open notebook, with 谷技术员 behind its upper edge. Gives `keeper`. */
export const openBook = <C, const L extends Pieces, const R extends Pieces>(
  close: Piece<C>,
  left: L,
  right: R,
): Piece<C & All<L> & All<R> & { keeper: SpeakingPortrait }> =>
  piece(() => {
    const root = new Node().setContentSize(1024, 576);
    const { behind, before, stand } = keeper({ who: AGRONOMIST, says: '', face: 'smile' });
    root.addChild(behind);
    root.addChild(picture('game/farm/book')).setPosition(0, PAGE_Y);
    for (const [children, x] of [
      [left, -PAGE_X],
      [right, PAGE_X],
    ] as const) {
      const page = fill(new Node(), 'column', children, { ...PAGE, gap: 10, padding: { left: 20, right: 20, top: 16, bottom: 14 } });
      root.addChild(settle(page, { x, y: PAGE_Y }));
    }
    for (const part of before) root.addChild(part);
    root.addChild(close.build()).setPosition(434, UPPER_EDGE_Y - 4);
    stand(-300, UPPER_EDGE_Y);
    return root;
  });
