import { Curve, type Key } from './curve';
import type { Node } from './node';

export type ClipProperty = 'x' | 'y' | 'scale' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'width' | 'height';

/** Changes of nodes and pictures over time. Nodes are named by their path below the node that plays the clip; '' is that node itself. */
export interface AnimationClip {
  /** Seconds of one round. */
  duration: number;
  loop?: boolean;
  nodes?: Record<string, Partial<Record<ClipProperty, Key[]>>>;
  /** Pictures of each sprite, by its path. A picture shows from its `time` on, in seconds. */
  pictures?: Record<string, [time: number, picture: string][]>;
}

export const nodeBelow = (root: Node, path: string): Node | null => (path === '' ? root : root.getChildByPath(path));

/** Returns a function that sets the nodes to the clip's values at a given time. */
export function poser({ nodes = {}, duration }: AnimationClip, root: Node): (time: number) => void {
  const moves = Object.entries(nodes).flatMap(([path, tracks]) => {
    const node = nodeBelow(root, path);
    if (!node) return [];
    return Object.entries(tracks).map(([property, keys]) => ({ node, property: property as ClipProperty, curve: new Curve(keys, duration) }));
  });
  return (time) => {
    for (const { node, property, curve } of moves) if (node.isValid) node[property] = curve.at(time);
  };
}
