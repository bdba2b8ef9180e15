import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';

/** Parts of a cell with a reward over a strip that grows towards it. */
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
  /** Width that is covered in the cell, before the first cell, and after the last one. */
  stretch: { body: number; begin: number; end: number };
  bFirst: boolean;
  bLast: boolean;
  bReached: boolean;
  bTaken: boolean;
  /** Whether it can be taken now. */
  bReady: boolean;
  /** Whether it is one of the large rewards. */
  bSpecial: boolean;
}

const grow = ({ node }: Sprite, width: number): void => {
  node.width = width;
  node.active = width >= 1;
};

/**
 * Shows a reward over a strip that grows towards it, cell by cell. It sets how far the strip has come, and whether the reward can be taken.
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
