import type { Node } from '@/engine/node';
import { picture, words } from '@/kit/build';
import type { HouseMovingItemRow } from '../rows';

/** A piece on its way to the van. */
export interface HouseMovingItemStructure {
  itemId: number;
  itemType: number;
  /** kg; 0 for a broken piece. */
  weight: number;
  iconNode: Node;
  bFragile: boolean;
}
/** A piece in a mover's hands, or on the ground in front of the van. */
export interface HouseMovingItemEntry {
  itemStructure: HouseMovingItemStructure;
  itemNode: Node;
}

/** Seconds and height of the jump when a piece is lifted or put down. */
export const HOP = { seconds: 0.2, height: 50 } as const;

/** Width and place of the words on pieces other than plain boxes. */
const papers: Readonly<Record<string, { width?: number; x?: number; y?: number }>> = {
  sack: { y: -4 },
  jar: { width: 33 },
  carton3: { width: 30, x: -8 },
};
/** Returns the picture of a piece, with the words on it. */
export function cargo({ icon, bLabel }: HouseMovingItemRow, label: string): Node {
  const node = picture(`game/moving/${icon}`);
  if (bLabel && label) {
    const { width = 48, x = 0, y = -1 } = papers[icon] ?? {};
    const { node: text } = words(label, 'title', { size: 16, width, overflow: 'shrink', textAlign: 'center', color: 0x5c3510 });
    node.addChild(text.setPosition(x, y));
  }
  return node;
}
