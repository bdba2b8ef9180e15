import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { random } from '@/zvframework/tools/random';

/** Where the fence stands, and the gateways in it. */
export const FENCE = 20;
export const GATES = [-182, 230] as const;

/** Heights at which somebody comes into the picture. */
const COMES = [-300, -50] as const;

/** At the left or the right edge of the map. */
export const edgeOf = (layer: Node): Point => ({ x: ((random() < 0.5 ? -1 : 1) * layer.width) / 2, y: random(...COMES) });
/** Anywhere in an area of the map. */
export const pointIn = ({ x, y, width, height }: Node): Point => ({ x: x + (random() - 0.5) * width, y: y + (random() - 0.5) * height });
