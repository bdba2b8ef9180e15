import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';

/** A prize over a strip that grows towards it, in a cell of its own. */
interface StripCell {
  spriteDisFront: Sprite;
  nodeBeginBg: Node;
  nodeBgFront: Sprite;
  nodeEndBg: Node;
  nodeBgEnd: Sprite;
  nodePointFront: Node;
  nodeLock: Node;
  nodeTaked: Node;
  nodeSimpleBg: Node;
  nodeSpecialBg: Node;
}
export interface StripState {
  /** What is covered in the cell, before the first and behind the last, in points. */
  stretch: { body: number; begin: number; end: number };
  bFirst: boolean;
  bLast: boolean;
  bReached: boolean;
  bTaken: boolean;
  /** Can be taken now. */
  bReady: boolean;
  /** One of the great ones. */
  bSpecial: boolean;
}

const grow = ({ node }: Sprite, width: number): void => {
  node.width = width;
  node.active = width >= 1;
};

/**
 * A prize over a strip that grows towards it, cell by cell: how far the strip has come, and what that means for the prize.
 * @piece screens
 */
export function showStrip(cell: StripCell, { stretch, bFirst, bLast, bReached, bTaken, bReady, bSpecial }: StripState): void {
  grow(cell.spriteDisFront, stretch.body);
  grow(cell.nodeBgFront, stretch.begin);
  grow(cell.nodeBgEnd, stretch.end);
  cell.nodeBeginBg.active = bFirst;
  cell.nodeEndBg.active = bLast;
  cell.nodePointFront.active = bReached;
  cell.nodeTaked.active = bTaken;
  cell.nodeLock.active = !bTaken && !bReady;
  cell.nodeSpecialBg.active = bSpecial;
  cell.nodeSimpleBg.active = !bSpecial;
}
