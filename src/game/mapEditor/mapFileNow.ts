import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { MapFile } from '@/world/mapFile';
import { getNameId, type nodePaNames } from '@/world/mapLayers';
import { elementsOf } from './layers';

type Table = 'buildingDatas' | 'decorateDatas' | 'decorateInteractive' | 'mapBuilds' | 'carWallDatas' | 'npcDatas';
/** Layers with their tables in the map file. */
const tables: readonly [layer: (typeof nodePaNames)[number], table: Table][] = [
  ['buildings-建筑层', 'buildingDatas'],
  ['decorate_装饰层', 'decorateDatas'],
  ['decorate_interactive_装饰交互层', 'decorateInteractive'],
  ['mapBuild_自建层', 'mapBuilds'],
  ['car墙层', 'carWallDatas'],
  ['npc-npc层', 'npcDatas'],
];
const POINTS = 'path_points-寻路点';

type Standing = Point & { id: number; xMin?: number; yMin?: number };

/** Returns a copy of an element at another place, with its box moved along. */
function moved(thing: Standing, id: number, { x, y }: Point): Standing {
  const [dx, dy] = [x - thing.x, y - thing.y];
  const { xMin, yMin } = thing;
  return { ...thing, id, x, y, ...(xMin !== undefined && { xMin: xMin + dx }), ...(yMin !== undefined && { yMin: yMin + dy }) };
}

/**
 * Returns the map file for the present state of the editor. `known`: the elements at the start of the editor, by layer, so that deleted ones are
 * found.
 */
export function mapFileNow(file: MapFile, layers: readonly Node[], known: Readonly<Record<string, readonly string[]>>): MapFile {
  const now = structuredClone(file);
  const elements = (layer: string) => layers.filter(({ name }) => name === layer).flatMap(elementsOf);
  for (const [layer, table] of tables) {
    const before = file[table] as Record<string, Record<number, Standing>>;
    const after = now[table] as Record<string, Record<number, Standing>>;
    for (const { name, id } of (known[layer] ?? []).map(getNameId)) delete after[name]?.[id];
    for (const element of elements(layer)) {
      const { name, id } = getNameId(element.name);
      const like = before[name]?.[id] ?? Object.values(before[name] ?? {})[0];
      if (like) (after[name] ??= {})[id] = moved(like, id, element);
    }
  }
  for (const { name, x, y } of elements(POINTS)) now.pathPointDatas[name] = { x, y };
  return now;
}
