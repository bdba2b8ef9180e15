import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import { Const } from './Const';
import type { Anchor } from './view/binding';

/** Greatest height to which nodes are aligned, in design units. On higher screens they stay within it. */
const MAX_HEIGHT = 1152;

const rests = new WeakMap<Node, { x: number; y: number }>();

/**
 * Keeps a node at the same distance from an edge on every screen: moves it from its place in the prefab by half of the screen's extra room. Repeated
 * calls don't add up.
 */
function keep(node: Node, across: -1 | 0 | 1, up: -1 | 0 | 1): void {
  const rest = rests.get(node) ?? node.position;
  rests.set(node, rest);
  const { minWidth, minHeight } = Const.RESOLUTION_RANGE;
  const { top, right, bottom, left } = engine.notches;
  const x = rest.x + (across * (engine.width - minWidth)) / 2 + { [-1]: left, 0: 0, 1: -right }[across];
  const y = rest.y + (up * (Math.min(engine.height, MAX_HEIGHT) - minHeight)) / 2 + { [-1]: bottom, 0: 0, 1: -top }[up];
  node.setPosition(x, y);
}

export const UITools = {
  widgetLeftTopMC: (node: Node) => keep(node, -1, 1),
  widgetLeftMC: (node: Node) => keep(node, -1, 0),
  widgetLeftBottomMC: (node: Node) => keep(node, -1, -1),
  widgetRightTopMC: (node: Node) => keep(node, 1, 1),
  widgetRightMC: (node: Node) => keep(node, 1, 0),
  widgetRightBottomMC: (node: Node) => keep(node, 1, -1),
  widgetTopMC: (node: Node) => keep(node, 0, 1),
  widgetBottomMC: (node: Node) => keep(node, 0, -1),
} as const;

const byAnchor: Record<Anchor, (node: Node) => void> = {
  LLT: UITools.widgetLeftTopMC,
  LL: UITools.widgetLeftMC,
  LLB: UITools.widgetLeftBottomMC,
  LRT: UITools.widgetRightTopMC,
  LR: UITools.widgetRightMC,
  LRB: UITools.widgetRightBottomMC,
  LT: UITools.widgetTopMC,
  LB: UITools.widgetBottomMC,
};
export const alignToScreen = (node: Node, anchor: Anchor): void => byAnchor[anchor](node);
