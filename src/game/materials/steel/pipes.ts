import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { sum } from '@/zvframework/tools/data';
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
/** The open sides of a pipe (top, right, bottom, left) after each quarter turn. At the start both furnaces feed the first mould. */
export const channel3Types = ['trb', 'rbl', 'tbl', 'trl'] as const;
export const channel2Types = ['tl', 'tr', 'rb', 'bl'] as const;
/** The pipes of the four wheels: two above, two below them. */
export const pipesOfWheels = [channel3Types, channel2Types, channel2Types, channel3Types] as const;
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

/** Ends that touch each other: furnaces (f), sides of the pipes at wheels 1 to 4, and moulds (m). */
const joints = ['f1 1t', 'f2 2t', '1r 2l', '1b 3t', '2b 4t', '3r 4l', '3l m1', '3b m2', '4b m3', '4r m4'].map((joint) => joint.split(' '));
function mouldsBelow(furnace: number, turns: readonly number[]): number[] {
  const sides = turns.map((turn, wheel) => pipesOfWheels[wheel]![turn]!);
  const reached = new Set([`f${furnace}`]);
  for (const end of reached)
    for (const joint of joints) {
      const other = joint[1 - joint.indexOf(end)];
      if (!joint.includes(end) || !other) continue;
      const [wheel, side] = [Number(other[0]), other[1]!];
      if (other.startsWith('m')) reached.add(other);
      else if (sides[wheel - 1]?.includes(side)) for (const open of sides[wheel - 1]!) reached.add(`${wheel}${open}`);
    }
  return [...reached].flatMap((end) => (end.startsWith('m') ? Number(end[1]) : []));
}
/** All positions of the four wheels, with the moulds that each furnace feeds then. */
const settings = Array.from({ length: 256 }, (_, i) => [i & 3, (i >> 2) & 3, (i >> 4) & 3, i >> 6]).map((turns) => ({
  turns,
  below: [1, 2].map((furnace) => mouldsBelow(furnace, turns)),
}));
/** Quarter turns for each wheel, so that with the fewest taps every hot furnace feeds a free mould; all 0 if they do already. */
export function turnsTo(now: readonly number[], hot: readonly number[], free: readonly number[]): readonly number[] {
  const turnsOf = (turns: readonly number[]) => turns.map((turn, i) => (turn - now[i]! + 4) % 4);
  const costOf = ({ turns, below }: (typeof settings)[number]): number => {
    const idle = hot.filter((furnace) => !below[furnace - 1]!.some((mould) => free.includes(mould))).length;
    return 100 * idle + sum(turnsOf(turns));
  };
  const costs = settings.map(costOf);
  return turnsOf(settings[costs.indexOf(Math.min(...costs))]!.turns);
}
