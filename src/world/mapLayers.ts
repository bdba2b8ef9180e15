/** Layers of the map editor, numbered from 1. The files of their elements have the same numbers. */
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

/** A thing on the map, as the editor's files describe it. */
export interface NodeRecord {
  name: string;
  parentNodeName: string;
  /** '' for points and outlines, which have no picture. */
  prefabName: string;
  x: number;
  y: number;
}

/** Splits a name at its number: "Lamp_3" is lamp 3. Without a number the id is 0. */
export function getNameId(nodeName: string): { name: string; id: number } {
  const parts = nodeName.split('_');
  const [name = '', id = ''] = parts;
  if (parts.length === 2 && /^-?\d+$/.test(id)) return { name, id: Number(id) };
  if (parts.length > 1) console.error(`命名错误: ${nodeName}, 下划线用于分割name和id`);
  return { name: nodeName, id: 0 };
}
