/*
 * Turns the city plan into the single object that the game reads as its map. Placed things are
 * filed by table, name and id, with an anchor point, a size and the lower left corner of their
 * box. The anchor differs by kind of thing, so each caller of place works out that corner itself.
 */
import * as plan from '#content/city/plan';
import type { MapFile, Placement, Placements } from '@/world/mapFile';
import { boards } from './boards';
import { placeNames } from './placeNames';
import { placeBox } from './walkable';
import { GLINT, waterGlints } from './waterGlints';

const tables = { building: 'buildingDatas', interactive: 'decorateInteractive', decorate: 'decorateDatas', mapBuild: 'mapBuilds' } as const;

/**
 * A second thing with the same name and id replaces the first without notice, so ids have to be
 * unique within a name.
 */
function place(into: Placements, name: string, id: number, x: number, y: number, width: number, height: number, left: number, bottom: number): void {
  into[name] ??= {};
  into[name][id] = { id, x, y, width, height, xMin: left, yMin: bottom } satisfies Placement;
}

/** Width and height of small things. Their place on the map is the middle of their lower edge. */
const sizes = { Tree: [110, 120], Lamp: [60, 190], Bench: [76, 40], Bush: [60, 36] } as const;

/** Returns the map file, as the game reads it. */
export function buildMap(): MapFile {
  const file: MapFile = {
    ...plan.size,
    buildingDatas: {},
    decorateDatas: {},
    effectDatas: {},
    decorateInteractive: {},
    mapBuilds: {},
    carWallDatas: {},
    npcDatas: {},
    pathPointDatas: {},
    lightSyParam: {
      albedoColor: vector([...plan.light.albedo]),
      colors: plan.light.colors.map((color) => vector([...color, 255])),
      time: [...plan.light.hours],
    },
    waterPuddleDatas: Object.fromEntries(plan.puddles.map(([x, y], i) => [i + 1, { x, y }])),
    carCrossPoints: Object.fromEntries(
      Object.entries(plan.crossings).map(([name, { x, y, points }]) => [name, { x, y, points: points.map((other) => ({ name: other })) }]),
    ),
    areaDatas: Object.fromEntries(plan.areas.map(({ name, x, y, width, height }) => [name, { x, y, width, height }])),
    placeNames: placeNames(),
    boards: boards(),
    noParkingRects: plan.noParking.map(({ x, y, width, height }) => ({ x, y, width, height })),
  };
  // Places without an id get 0, so those that share a name and a table need ids of their own.
  for (const one of Object.values(plan.places).flat()) {
    const [left, bottom] = placeBox(one);
    place(file[tables[one.kind]], one.name, one.id ?? 0, one.x, one.y, one.width, one.height, left, bottom);
  }
  // For a lamp at x 500, 60 wide, xMin is 470; yMin is y itself.
  const stand = (name: string, id: number, x: number, y: number, [width, height]: readonly [number, number]) =>
    place(file.decorateDatas, name, id, x, y, width, height, x - width / 2, y);
  // Ids follow the order in the plan, across all pictures, so inserting a tree renumbers those
  // after it. Picture 3 becomes Tree03.
  plan.trees.forEach(([picture, x, y], i) => stand(`Tree${String(picture).padStart(2, '0')}`, i + 1, x, y, sizes.Tree));
  plan.lamps.forEach(([x, y], i) => stand('Lamp', i + 1, x, y, sizes.Lamp));
  plan.benches.forEach(([x, y], i) => stand('Bench', i + 1, x, y, sizes.Bench));
  // The position picks one of three bushes, so the choice survives reordering: (100, 50) gives
  // 350, remainder 2, hence Bush3. Without abs, negative sums could lead to names such as Bush-1.
  plan.bushes.forEach(([x, y], i) => stand(`Bush${1 + (Math.abs(3 * x + y) % 3)}`, i + 1, x, y, sizes.Bush));
  plan.shakeTrees.forEach(([x, y], i) => place(file.buildingDatas, 'InteractiveTree', i + 1, x, y, 110, 120, x - 55, y));
  for (const [i, { type, x, y }] of plan.mud.entries()) place(file.buildingDatas, `CleanItemType${type}`, i + 1, x, y, 60, 40, x - 30, y);
  for (const [i, { x, y }] of waterGlints().entries()) {
    const { width, height } = GLINT;
    // A glint's point is its middle, so half the height is taken off as well.
    place(file.effectDatas, 'WaterGlint', i, x, y, width, height, x - width / 2, y - height / 2);
  }
  // The plan gives car walls by their lower left corner already.
  plan.carWalls.forEach(([x, y, width, height], i) => place(file.carWallDatas, 'CarWall', i, x, y, width, height, x, y));
  for (const { name, id = 0, x, y } of Object.values(plan.people).flat()) {
    file.npcDatas[name] ??= {};
    file.npcDatas[name][id] = { id, x, y };
  }
  // The groups vanish here: if two of them use the same point name, the later one wins.
  for (const group of Object.values(plan.points)) for (const [name, [x, y]] of Object.entries(group)) file.pathPointDatas[name] = { x, y };
  return file;
}

/**
 * Components that are left out become 0.
 */
const vector = ([x = 0, y = 0, z = 0, w = 0]: number[]) => ({ x, y, z, w });
