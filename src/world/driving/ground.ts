import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { BoxCollider, type Collider } from '@/engine/physics/collider';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { pDistance } from '@/zvframework/tools/geometry';
import { CAR, underCar } from './carNode';

/** Colours of the ground, and of the lines painted on it. */
export const PAINT = 0xfff4dc;
export const ASPHALT = 0x8f90ad;
export const GRASS = 0xa4d86e;
/** `zIndex` from below: ground, painted lines, flat things. Standing things are sorted by their feet. */
export const LAYER = { ground: -20_000, paint: -19_000, flat: -18_000 } as const;
const LINE = 7;

/** Paints a rectangle on the ground. `x`, `y`: its middle. */
export function block(parent: Node, paint: number, x: number, y: number, width: number, height: number, layer: number = LAYER.ground): Node {
  const node = parent.addChild(picture('2d/ui/_common/singleColor', { width, height }, 'sliced'), layer).setPosition(x, y);
  node.color = paint;
  return node;
}
/** Adds an invisible area that notices the car's halves. */
export function zone(parent: Node, x: number, y: number, width: number, height: number): BoxCollider {
  const node = parent.addChild(new Node('zone').setContentSize(width, height)).setPosition(x, y);
  return Object.assign(node.addComponent(BoxCollider), { size: { width, height } });
}
/** Paints a line that notices what touches it. With a name that begins with "collider" it is a kerb. */
export function line(parent: Node, from: Point, to: Point, name = 'line'): Collider {
  const length = pDistance(to, from) + LINE;
  const node = block(parent, PAINT, (from.x + to.x) / 2, (from.y + to.y) / 2, length, LINE, LAYER.paint);
  node.name = name;
  node.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
  return Object.assign(node.addComponent(BoxCollider), { size: { width: length, height: LINE } });
}
/** Paints lines from corner to corner. */
export const lines = (parent: Node, corners: readonly (readonly [x: number, y: number])[], name?: string): Collider[] =>
  corners.slice(1).map(([x, y], i) => line(parent, { x: corners[i]![0], y: corners[i]![1] }, { x, y }, name));
/** Paints a broken line, as beside a lane that may be left. `stroke`: length of a stroke. */
export function dashes(parent: Node, from: Point, to: Point, stroke = 60): void {
  const length = pDistance(to, from);
  const angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
  for (let at = stroke / 2; at < length; at += 2 * stroke)
    block(parent, PAINT, from.x + ((to.x - from.x) * at) / length, from.y + ((to.y - from.y) * at) / length, stroke, 5, LAYER.paint).angle = angle;
}
/** Puts a picture on the ground by its lower edge. */
export function stand(parent: Node, path: string, x: number, y: number, scale = 1): Node {
  const node = parent.addChild(new Node(), Math.round(-y)).setPosition(x, y);
  const drawn = node.addChild(picture(path));
  drawn.scale = scale;
  drawn.y = (drawn.height * scale) / 2;
  return node;
}
/** Adds a person who stands there. */
export function person(parent: Node, who: string, x: number, y: number, scale: number): Node {
  const node = parent.addChild(new Node(who), Math.round(-y)).setPosition(x, y);
  node.scale = scale;
  node.addComponent(Figure).show(who, 'idle');
  return node;
}
/** Adds a flat picture to the ground. */
export function lie(parent: Node, which: string, x: number, y: number, angle = 0): Node {
  const node = parent.addChild(picture(`game/driving/${which}`), LAYER.flat).setPosition(x, y);
  node.angle = angle;
  return node;
}
/** Adds an invisible block that stops cars. */
export function wall(parent: Node, x: number, y: number, width: number, height: number): Node {
  const node = parent.addChild(new Node('wall')).setPosition(x, y);
  Object.assign(node.addComponent(BoxCollider), { solid: true, size: { width, height } });
  return node;
}
/** Adds another car without a wall, which may move. Its parts are turned, not the node. */
export function carAt(parent: Node, look: string, x: number, y: number, angle: number): Node {
  const node = parent.addChild(new Node('car'), LAYER.flat).setPosition(x, y);
  for (const part of [underCar('shadow'), underCar('lip'), picture(`game/driving/${look}`)]) node.addChild(part).angle = angle;
  return node;
}
/** Adds a parked car, which stops others. */
export function parked(parent: Node, look: string, x: number, y: number, angle: number): Node {
  const node = carAt(parent, look, x, y, angle);
  const upright = angle % 180 === 0;
  wall(parent, x, y, upright ? CAR.width : CAR.length, upright ? CAR.length : CAR.width);
  return node;
}
