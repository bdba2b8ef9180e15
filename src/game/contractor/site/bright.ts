import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Keeps the colours of a node in the dark, for things that are read or pressed. */
export function bright<T extends Node>(node: T): T {
  const sprite = node.getComponent(Sprite);
  if (sprite) sprite.material = 'light';
  for (const child of node.children) bright(child);
  return node;
}
