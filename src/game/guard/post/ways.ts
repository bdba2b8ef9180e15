import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { random } from '@/zvframework/tools/random';

/** Height of the fence, and the places of its gateways. */
export const FENCE = 20;
export const GATES = [-182, 230] as const;

/** Heights at which people enter the picture. */
const COMES = [-300, -50] as const;

/** A random point at the left or the right edge of the map. */
export const edgeOf = (layer: Node): Point => ({ x: ((random() < 0.5 ? -1 : 1) * layer.width) / 2, y: random(...COMES) });
/** A random point in an area of the map. */
export const pointIn = ({ x, y, width, height }: Node): Point => ({ x: x + (random() - 0.5) * width, y: y + (random() - 0.5) * height });
