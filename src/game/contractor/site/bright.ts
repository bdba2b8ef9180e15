import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** What is read or pressed keeps its colours when it gets dark. */
export function bright<T extends Node>(node: T): T {
  const sprite = node.getComponent(Sprite);
  if (sprite) sprite.material = 'light';
  for (const child of node.children) bright(child);
  return node;
}
