/** Layers of the map editor. They are numbered from 1, as the files of their elements are. */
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

/** What a file says of a thing on the map. */
export interface NodeRecord {
  name: string;
  parentNodeName: string;
  /** Empty for points and outlines, which have no picture. */
  prefabName: string;
  x: number;
  y: number;
}
