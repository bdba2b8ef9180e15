import type { Node } from '@/engine/node';

/** Moves a node to another parent, without moving it on the screen. */
export function keepPlace(node: Node, parent: Node): void {
  const at = node.toWorld();
  parent.addChild(node);
  node.position = parent.toLocal(at);
}
