import { Node } from '@/engine/node';

/** Numbered from 1, as the files of their elements are. */
export const nodePaNames = [
  'background-背景层',
  '违停区域',
  'WaterPoints_雨水生成点',
  'buildings-建筑层',
  'decorate_装饰层',
  'decorate_interactive_装饰交互层',
  'npc-npc层',
  'path_points-寻路点',
  'mapBuild_自建层',
  'car墙层',
  'car路口点',
] as const;
/** 0 for a layer that nobody knows. */
export const layerNumber = (name: string): number => (nodePaNames as readonly string[]).indexOf(name) + 1;

export interface NodeRecord {
  name: string;
  parentNodeName: string;
  prefabName: string;
  x: number;
  y: number;
}

/** Something on the map. Without a prefab it is a mere mark. */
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
