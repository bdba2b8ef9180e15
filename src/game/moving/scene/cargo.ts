import type { Node } from '@/engine/node';
import { picture, words } from '@/kit/build';
import type { HouseMovingItemRow } from '../rows';

/** A piece on its way: what it is, what it counts, and its picture. */
export interface HouseMovingItemStructure {
  itemId: number;
  itemType: number;
  /** kg; nothing for what broke on the way. */
  weight: number;
  iconNode: Node;
  bFragile: boolean;
}
/** A piece in somebody's hands, or on the ground before the van. */
export interface HouseMovingItemEntry {
  itemStructure: HouseMovingItemStructure;
  itemNode: Node;
}

/** Seconds and height of every lift and every drop. */
export const HOP = { seconds: 0.2, height: 50 } as const;

/** Where there is less room to write than on a plain box. */
const papers: Readonly<Record<string, { width?: number; x?: number; y?: number }>> = {
  sack: { y: -4 },
  jar: { width: 33 },
  carton3: { width: 30, x: -8 },
};
/** The picture of a piece, with what is written on it. */
export function cargo({ icon, bLabel }: HouseMovingItemRow, label: string): Node {
  const node = picture(`game/moving/${icon}`);
  if (bLabel && label) {
    const { width = 48, x = 0, y = -1 } = papers[icon] ?? {};
    const { node: text } = words(label, 'title', { size: 16, width, overflow: 'shrink', textAlign: 'center', color: 0x5c3510 });
    node.addChild(text.setPosition(x, y));
  }
  return node;
}
