import { expect, it, vi } from 'vitest';
import { getNameId, type NodeRecord } from '@/world/mapLayers';
import { applyEdits } from './edits';
import type { Place } from './plan';

const house = (id: number, x: number): Place => ({ name: 'House', id, kind: 'decorate', body: 'solid', x, y: 0, width: 10, height: 10 });
const city = () => ({
  places: { centre: [house(1, 100), house(2, 200)] },
  people: { centre: [{ name: 'NPCBaozi', x: 1, y: 1 }] },
  points: { doors: { inn: [5, 5] as const } },
  ...{ noParking: [], puddles: [], carWalls: [], crossings: {}, lamps: [], bushes: [], shakeTrees: [] },
  trees: [[6, 10, 20] as [number, number, number], [6, 30, 40] as [number, number, number]],
  benches: [],
});
const record = (parentNodeName: string, name: string, x: number, prefabName = ''): NodeRecord => ({ name, parentNodeName, prefabName, x, y: 7 });

it("the editor's files move, remove and add things, and nothing else changes", () => {
  const plan = city();
  const [decorate, points] = ['decorate_装饰层', 'path_points-寻路点'];
  const elements = applyEdits(
    plan,
    new Map([
      ['5_House_1.json', record(decorate, 'House_1', 150, 'House')],
      ['5_House_9.json', record(decorate, 'House_9', 900, 'House')],
      ['5_Tree06_1.json', null],
      ['5_GoneLongAgo.json', null],
      ['8_well.json', record(points, 'well', 60)],
    ]),
  );
  expect(plan.places.centre.map(({ id, x, y }) => [id, x, y])).toEqual([
    [1, 150, 7],
    [2, 200, 0],
    [9, 900, 7],
  ]);
  expect([plan.trees, plan.people]).toEqual([[[6, 30, 40]], city().people]);
  expect(plan.points).toEqual({ doors: { inn: [5, 5] }, editor: { well: [60, 7] } });
  // The second tree keeps its name, although the first one is gone.
  expect(elements.map(({ name }) => name).sort()).toEqual(['House_1', 'House_2', 'House_9', 'NPCBaozi', 'Tree06_2', 'inn', 'well']);
});

it('an unknown kind of thing is refused with the name of its file', () => {
  expect(() => applyEdits(city(), new Map([['5_Ufo_1.json', record('decorate_装饰层', 'Ufo_1', 0, 'Ufo')]]))).toThrow('5_Ufo_1.json');
});

it.each([
  ['BuildingBank', { name: 'BuildingBank', id: 0 }],
  ['Lamp_12', { name: 'Lamp', id: 12 }],
  ['Lamp_big', { name: 'Lamp_big', id: 0 }],
  ['Lamp_1_2', { name: 'Lamp_1_2', id: 0 }],
])('reads the node name %s', (nodeName, expected) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(getNameId(nodeName)).toEqual(expected);
  error.mockRestore();
});
