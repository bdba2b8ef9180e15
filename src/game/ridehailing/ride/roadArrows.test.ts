import { expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { LANE, turnTo, wayTo } from '../streets/lanes';
import { ALONG, HALF, places, UP } from '../streets/plan';
import { nextTurn, RoadArrows } from './RoadArrows';

engine.start();
const isOn = (streets: readonly number[], across: number, ends: readonly number[], along: number) =>
  streets.some((street) => Math.abs(street - across) < HALF) && along > ends[0]! - HALF && along < ends.at(-1)! + HALF;

it('the arrows lie on the road, wherever the car is and points', () => {
  const ground = new Node('ground');
  const arrows = new RoadArrows(ground);
  const node = new Node('goal');
  const beside: string[] = [];
  const lanes = (streets: readonly number[]) => streets.flatMap((street) => [street - LANE, street + LANE]);
  const cars = [
    ...lanes(ALONG).flatMap((y) => Array.from({ length: 60 }, (_, i) => ({ x: UP[0] + i * 244, y }))),
    ...lanes(UP).flatMap((x) => Array.from({ length: 40 }, (_, i) => ({ x, y: ALONG[0] + i * 184 }))),
  ];
  for (const { x, y } of cars)
    for (const angle of [0, 30, 90, 135, 180, 270, 330])
      for (const place of places) {
        arrows.update(0.2, { node: node.setPosition(place.x, place.y), which: 'End' }, { x, y, angle });
        const lost = ground.children.find((arrow) => arrow.active && !isOn(ALONG, arrow.y, UP, arrow.x) && !isOn(UP, arrow.x, ALONG, arrow.y));
        if (lost) beside.push(`to ${place.name} from ${x}, ${y} at ${angle}: ${Math.round(lost.x)}, ${Math.round(lost.y)}`);
      }
  expect(beside.slice(0, 9)).toEqual([]);
});

it.each([
  { where: 'before the corner', x: -2900, y: -3662, angle: -90 },
  { where: 'in the turn', x: -2338, y: -3560, angle: -30 },
  { where: 'behind it', x: -2338, y: -3468, angle: -3 },
])('of two ways of the same length the arrows keep to the first, also $where', ({ where: _, ...car }) => {
  expect(wayTo(car, { x: 3800, y: 0 }).slice(-2)).toEqual([
    { x: -2338, y: -62 },
    { x: 3800, y: -62 },
  ]);
});

it.each([
  { x: 1300, angle: -90, goal: 'hospital', to: 0, says: 'to the left' },
  { x: 1300, angle: -90, goal: 'homes', to: 180, says: 'to the right' },
  { x: 200, angle: -90, goal: 'hospital', to: null, says: 'nothing while the corner is far' },
  { x: 1300, angle: -90, goal: 'gasStation', to: null, says: 'nothing where the way goes straight on' },
  { x: 1300, angle: 90, goal: 'homes', to: null, says: 'nothing where the car has to turn round first' },
])('on the way to $goal, at $x, the arrow beside the car shows: $says', ({ x, angle, goal, to }) => {
  const car = { x, y: angle < 0 ? -LANE : LANE, angle };
  const turn = nextTurn(wayTo(car, places.find(({ name }) => name === goal)!), car);
  expect(turn === null ? null : Math.round(Math.abs(turnTo(0, turn)))).toBe(to);
});
