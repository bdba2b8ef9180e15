// Applies the changes made in the map editor. The plan itself stays as it is written; each changed thing has a small file.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { getNameId, nodePaNames as LAYERS, type NodeRecord } from '@/world/mapLayers';
import type * as plan from './plan';

type Layer = (typeof LAYERS)[number];

/** A thing on the map, from any list of the plan. */
interface Thing {
  layer: Layer;
  name: string;
  /** The kind of picture, if more things of this kind can be added. */
  kind?: string;
  x: number;
  y: number;
  move(x: number, y: number): void;
  remove(): void;
  /** Adds another thing of this kind. */
  add?(name: string, x: number, y: number): void;
}

const FOLDER = new URL('./editor/prefabJsons1/', import.meta.url);
const layerOf = { building: LAYERS[3], interactive: LAYERS[5], decorate: LAYERS[4], mapBuild: LAYERS[8] } as const;
const named = (name: string, id = 0): string => (id ? `${name}_${id}` : name);

function without<T>(list: T[], one: T): void {
  const at = list.indexOf(one);
  if (at >= 0) list.splice(at, 1);
}

/** Makes a `Thing` of an object with `x` and `y`. */
function standing<T extends { x: number; y: number }>(list: T[], one: T, layer: Layer, name: string, copy?: (name: string) => Partial<T>): Thing {
  return {
    ...{ layer, name, x: one.x, y: one.y },
    move: (x, y) => void Object.assign(one, { x, y }),
    remove: () => without(list, one),
    ...(copy && { kind: name.split('_')[0]!, add: (other, x, y) => void list.push({ ...one, ...copy(other), x, y }) }),
  };
}
/** Makes a `Thing` of a tuple whose `x` and `y` stand at `at` and `at + 1`. */
function tuple<T extends number[]>(list: T[], one: T, at: number, layer: Layer, name: string, kind?: string): Thing {
  const moved = (tuple: T, x: number, y: number): T => Object.assign(tuple, { [at]: x, [at + 1]: y });
  return {
    ...{ layer, name, x: one[at]!, y: one[at + 1]! },
    move: (x, y) => void moved(one, x, y),
    remove: () => without(list, one),
    ...(kind && { kind, add: (_name, x, y) => void list.push(moved([...one] as T, x, y)) }),
  };
}

type Plan = Pick<
  typeof plan,
  'places' | 'people' | 'points' | 'noParking' | 'puddles' | 'carWalls' | 'crossings' | 'trees' | 'lamps' | 'benches' | 'bushes' | 'shakeTrees'
>;

function thingsOf(city: Plan): Thing[] {
  const smalls = (name: string, list: readonly (readonly (number | undefined)[])[], layer: Layer = LAYERS[4]) =>
    list.map((one, i) => tuple(list as number[][], one as number[], 0, layer, named(name, i + 1), name));
  return [
    ...city.noParking.map((one, i) => standing(city.noParking, one, LAYERS[1], named('noParking', i + 1))),
    ...smalls('puddle', city.puddles, LAYERS[2]).map((thing) => ({ ...thing, kind: '' })),
    ...Object.values(city.places).flatMap((list) =>
      list.map((one) => standing(list, one, layerOf[one.kind], named(one.name, one.id), (name) => ({ id: getNameId(name).id }))),
    ),
    ...city.trees.map((one, i) => {
      const kind = `Tree${String(one[0]).padStart(2, '0')}`;
      return tuple(city.trees, one, 1, LAYERS[4], named(kind, i + 1), kind);
    }),
    ...smalls('Lamp', city.lamps),
    ...smalls('Bench', city.benches),
    ...smalls('Bush1', city.bushes),
    ...smalls('InteractiveTree', city.shakeTrees, LAYERS[3]),
    ...Object.values(city.people).flatMap((list) =>
      list.map((one) => standing(list, one, LAYERS[6], named(one.name, one.id), (name) => ({ id: getNameId(name).id }))),
    ),
    ...Object.values(city.points).flatMap((group) =>
      Object.entries(group).map(
        ([name, [x, y]]): Thing => ({
          ...{ layer: LAYERS[7], name, x, y },
          move: (toX, toY) => void Object.assign(group, { [name]: [toX, toY] }),
          remove: () => void Reflect.deleteProperty(group, name),
        }),
      ),
    ),
    ...city.carWalls.map((one, i) => tuple(city.carWalls, one, 0, LAYERS[9], named('CarWall', i + 1))),
    ...Object.entries(city.crossings).map(
      ([name, one]): Thing => ({
        ...{ layer: LAYERS[10], name, x: one.x, y: one.y },
        move: (x, y) => void Object.assign(one, { x, y }),
        remove: () => void Reflect.deleteProperty(city.crossings, name),
      }),
    ),
  ];
}

/** Returns the contents of the editor's files by file name; null for a thing that was removed. */
function readEdits(): Map<string, NodeRecord | null> {
  const files = existsSync(FOLDER) ? readdirSync(FOLDER).filter((file) => file.endsWith('.json')) : [];
  return new Map(
    files.sort().map((file) => [file, JSON.parse(readFileSync(new URL(encodeURIComponent(file), FOLDER), 'utf8')) as NodeRecord | null]),
  );
}

/** Changes the plan by the editor's files. Returns all things of the city, with the names that the editor uses. */
export function applyEdits(city: Plan, edits = readEdits()): NodeRecord[] {
  const things = thingsOf(city);
  const records: NodeRecord[] = [];
  const known = new Set<string>();
  const gone: Thing[] = [];
  for (const thing of things) {
    const file = `${LAYERS.indexOf(thing.layer) + 1}_${thing.name}.json`;
    const edit = edits.get(file);
    known.add(file);
    if (edit === null) {
      gone.push(thing);
      continue;
    }
    const { x, y } = edit ?? thing;
    if (edit) thing.move(x, y);
    records.push({ name: thing.name, parentNodeName: thing.layer, prefabName: thing.kind ?? '', x: Math.round(x), y: Math.round(y) });
  }
  for (const [file, edit] of edits) {
    if (!edit || known.has(file)) continue;
    const pattern = things.find(({ kind, layer }) => kind && kind === edit.prefabName && layer === edit.parentNodeName);
    if (pattern?.add) pattern.add(edit.name, edit.x, edit.y);
    else if (edit.parentNodeName === LAYERS[7]) (city.points.editor ??= {})[edit.name] = [edit.x, edit.y];
    else throw new Error(`${file}: nothing of that kind stands in the city, so it can't be copied`);
    records.push(edit);
  }
  // Removed at the end, because removing changes the numbers of the things that follow.
  for (const thing of gone) thing.remove();
  return records;
}
