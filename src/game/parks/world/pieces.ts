import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';

/** A named part of something on the map, with its own picture and size. */
export function part(name: string, which: string, x: number, y: number, anchorY = 0.5): Node {
  const node = picture(`game/parks/${which}`).setAnchorPoint(0.5, anchorY).setPosition(x, y);
  node.name = name;
  return node;
}

/** Registers how something in the park is built when it first comes into view. */
export function registerParts(name: string, parts: () => readonly Node[]): void {
  assets.register(`game/prefabs/${name}`, ASSET.prefab, () => () => {
    const node = new Node(name);
    for (const one of parts()) node.addChild(one, one.zIndex);
    return node;
  });
}
