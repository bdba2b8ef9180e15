import type { SpriteFrame } from './assets';
import type { Matrix } from './geometry';
import { Visual } from './visual';

/** One of many small pictures that make up a figure or a cloud. */
export interface DrawnPart {
  frame: SpriteFrame;
  /** From the picture's own space, in which its middle is the origin, into the node's. */
  matrix: Matrix;
  /** 0–1 */
  alpha: number;
  /** 0xrrggbb */
  tint: number;
}

/** Draws a flat list of pictures. */
export abstract class PartVisual extends Visual {
  blend: 'normal' | 'add' = 'normal';
  /** How much of the daylight's colour it takes: nothing at 0, all at 1. */
  shade = 0;
  /** What is to be drawn now, back to front. The list and its entries are used again: read them, don't keep them. */
  abstract get parts(): readonly DrawnPart[];
}
