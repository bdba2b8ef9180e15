import type { SpriteFrame } from './assets';
import type { Matrix } from './geometry';
import { Visual } from './visual';

/** One of many small pictures that make up a figure or a cloud of particles. */
export interface DrawnPart {
  frame: SpriteFrame;
  /** Leads from the picture's own space, with its middle as the origin, into the node's space. */
  matrix: Matrix;
  /** 0–1 */
  alpha: number;
  /** 0xrrggbb */
  tint: number;
}

/** Draws many small pictures on one node, such as the parts of a figure. */
export abstract class PartVisual extends Visual {
  blend: 'normal' | 'add' = 'normal';
  /** How much of the daylight's colour the pictures take: 0 for none, 1 for all. */
  shade = 0;
  /** The pictures to draw now, back to front. The list and its entries are used again, so don't keep them. */
  abstract get parts(): readonly DrawnPart[];
}
