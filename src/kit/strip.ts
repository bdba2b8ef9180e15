import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';

/** The parts of a list cell that shows a reward and a piece of the progress bar. The bar runs through all cells of the list. */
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
  /** Width of the bar's filled part: in this cell, before the first cell, and after the last one. */
  stretch: { body: number; begin: number; end: number };
  bFirst: boolean;
  bLast: boolean;
  bReached: boolean;
  bTaken: boolean;
  /** Whether the reward can be taken now. */
  bReady: boolean;
  /** Whether the reward is one of the large ones. */
  bSpecial: boolean;
}

const grow = ({ node }: Sprite, width: number): void => {
  node.width = width;
  node.active = width >= 1;
};

/**
 * Shows a reward in a list, and the piece of the progress bar that runs through its cell.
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
