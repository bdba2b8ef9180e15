import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { piece } from './piece';
import { deco } from './words';

/** An arrow that points upward. */
export const upArrow = piece(() => Object.assign(deco('pointer').build(), { angle: 180 }));

/**
 * Puts an arrow at the edge of an area, and turns it towards a point outside. Hidden if the point is inside.
 * `arrow`: has to point upward at first. `x`, `y`: the point, measured from the middle of the area.
 */
export function pointOut(arrow: Node, { x, y }: Point, halfX: number, halfY: number): void {
  const part = Math.min(halfX / Math.max(1, Math.abs(x)), halfY / Math.max(1, Math.abs(y)));
  arrow.active = part < 1;
  arrow.setPosition(x * part, y * part);
  arrow.angle = (Math.atan2(y, x) * 180) / Math.PI - 90;
}
