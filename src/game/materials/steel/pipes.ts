import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { PIPE_COLLIDER_TYPE } from '../mgrMaterialsFactory';
import { ComColliderType } from './ComColliderType';

/** Distance from the wheel to the ends of its pipe. */
export const REACH = { across: 120, down: 50 } as const;
const ends: Record<string, readonly [x: number, y: number]> = {
  t: [0, REACH.down],
  r: [REACH.across, 0],
  b: [0, -REACH.down],
  l: [-REACH.across, 0],
};
/** The open sides of a pipe, after each quarter turn. */
export const channel3Types = ['trb', 'rbl', 'tbl', 'trl'] as const;
export const channel2Types = ['rb', 'bl', 'tl', 'tr'] as const;
export const PIPE_RED = 'pipeRed';

/** One end of a pipe, a furnace or a mould. */
export function openEnd(name: string, x: number, y: number, type: number): Node {
  const node = new Node(name).setPosition(x, y);
  node.addComponent(ComColliderType).open(type);
  return node;
}

/** A pipe with its open ends, numbered from `first` on, and the hidden picture of hot steel. */
export function pipePiece(sides: string, first: number): Node {
  const piece = picture(`game/steelworks/pipe-${sides}`);
  const fire = picture(`game/steelworks/fire-${sides}`);
  fire.name = PIPE_RED;
  fire.active = false;
  piece.addChild(fire);
  [...sides].forEach((side, i) => {
    const [x, y] = ends[side]!;
    piece.addChild(openEnd(`interface${first + i}`, x, y, PIPE_COLLIDER_TYPE.interface));
  });
  return piece;
}

/** Names of all ends that are connected to one end. */
export function walk(from: ComColliderType): Set<string> {
  const names = new Set<string>();
  const open = [from];
  for (let end = open.pop(); end; end = open.pop()) {
    if (names.has(end.node.name)) continue;
    names.add(end.node.name);
    const partner = end.getCollidedNodeInfo();
    if (partner) open.push(partner.comColliderType);
    open.push(...end.getOtherComColliderType());
  }
  return names;
}

/** The numbers in names such as `exportPoint3`. */
export const numbersOf = (names: ReadonlySet<string>, kind: string): number[] =>
  [...names].flatMap((name) => (name.startsWith(kind) ? [Number(name.slice(kind.length))] : []));
