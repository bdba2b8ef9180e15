import type { Node } from '@/engine/node';

/** Hangs a node somewhere else without moving it on the screen. */
export function keepPlace(node: Node, parent: Node): void {
  const at = node.toWorld();
  parent.addChild(node);
  node.position = parent.toLocal(at);
}
