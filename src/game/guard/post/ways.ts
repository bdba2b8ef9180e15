import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { random } from '@/zvframework/tools/random';

/** Height of the fence, and the x of its gates. */
export const FENCE = 20;
export const GATES = [-182, 230] as const;

/** Lowest and highest point at which people enter the picture. */
const COMES = [-300, -50] as const;

/** Returns a random point at the left or the right edge of the map. */
export const edgeOf = (layer: Node): Point => ({ x: ((random() < 0.5 ? -1 : 1) * layer.width) / 2, y: random(...COMES) });
/** Returns a random point in an area of the map. */
export const pointIn = ({ x, y, width, height }: Node): Point => ({ x: x + (random() - 0.5) * width, y: y + (random() - 0.5) * height });
