import { Node } from '@/engine/node';
import { type NodeRecord, nodePaNames } from '@/world/mapLayers';

/** Returns the number of a layer; 0 for an unknown one. */
export const layerNumber = (name: string): number => (nodePaNames as readonly string[]).indexOf(name) + 1;

/** An element of the map. Without a prefab it only marks a place. */
export class MapElement extends Node {
  constructor(
    name: string,
    readonly prefabName = '',
  ) {
    super(name);
  }
}

export const elementsOf = (layer: Node): MapElement[] => layer.children.filter((child) => child instanceof MapElement);

export const recordOf = ({ name, prefabName, x, y }: MapElement, parentNodeName: string): NodeRecord => ({
  ...{ name, parentNodeName, prefabName },
  x: Math.round(x),
  y: Math.round(y),
});
