import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { buildCar } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { LANE, LEFT } from '../streets/lanes';
import { ALONG, HALF, STOP_LINE, UP } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';
import { OwnWay } from './OwnWay';
import { Traffic } from './Traffic';

usePlatform(new NodePlatform({ files: {} }));
engine.start();
const [ROW, COLUMN] = [ALONG[1], UP[1]];
let ground: Node;
let car: DrivingTest2Car;
let way: OwnWay;
let traffic: Traffic;
let bRed = false;
let walker: Point | null = null;
beforeEach(() => {
  ground?.destroy();
  bRed = false;
  walker = null;
  ground = new Node('ground');
  ground.isGround = true;
  car = buildCar(ground, 'bodyRed', COLUMN + 1000, ROW - LANE);
  Object.assign(car, { initAngle: -LEFT, gearState: 'D', speedMax: 90, bKeepsPace: true });
  way = new OwnWay(
    car,
    () => false,
    () => null,
  );
  car.fLead = () => way.lead();
  const node = new Node('junction').setPosition(COLUMN, ROW);
  traffic = new Traffic(car, ground, [{ node, isRedFor: () => bRed } as unknown as trafficLight], () => walker);
  Object.assign(traffic, { place: () => {} });
  engine.canvas.addChild(ground);
  engine.frame(0);
});
const run = (seconds: number, after: () => void = () => {}) => {
  for (let i = 0; i < 30 * seconds; i++) {
    way.keeper.passes = traffic.update(1 / 30);
    engine.frame(1 / 30);
    after();
  }
};
/** Puts another car into the streets. */
const comes = (x: number, y: number, angle: number) => {
  const [other] = traffic.others;
  other!.enter({ x, y }, angle);
  return other!;
};

it('another car waits at a red light, and at green drives on up to the standing taxi', () => {
  const other = comes(COLUMN - 900, ROW - LANE, -LEFT);
  bRed = true;
  run(6);
  expect([other.speed, other.x < COLUMN - STOP_LINE - 60, other.x > COLUMN - STOP_LINE - 160]).toEqual([0, true, true]);
  bRed = false;
  other.next = { angle: -LEFT, at: ROW - LANE };
  run(8);
  expect([Math.round(other.speed), other.x < car.body.x - 120, other.x > car.body.x - 220]).toEqual([0, true, true]);
});

it('another car lets a customer cross the street', () => {
  const other = comes(car.body.x + 900, ROW + LANE, LEFT);
  walker = { x: car.body.x + 60, y: ROW + HALF + 40 };
  run(5);
  expect([Math.round(other.speed), other.x > walker.x + 60]).toEqual([0, true]);
  walker = null;
  run(3);
  expect(other.x).toBeLessThan(car.body.x);
});

it.each([30, 90])(
  'a taxi at %i km/h slows down behind a slower car without touching it, and overtakes that one when the gas is pressed again',
  (speed) => {
    const other = comes(car.body.x + 900, ROW - LANE, -LEFT);
    Object.assign(other, { speed: 200, usual: 200 });
    car.speedPerHour = speed;
    car.bActiveAccelerate = true;
    let nearest = Number.POSITIVE_INFINITY;
    run(7, () => {
      nearest = Math.min(nearest, other.x - car.body.x);
    });
    expect([nearest > 125, traffic.bHeld, Math.abs(car.curSpeed - 200) < 20]).toEqual([true, true, true]);
    traffic.pass();
    let aside = Number.POSITIVE_INFINITY;
    run(4, () => {
      if (Math.abs(other.x - car.body.x) < 110) aside = Math.min(aside, Math.abs(other.y - car.body.y));
    });
    const bPast = car.body.x > other.x + 150;
    run(2);
    expect([aside > 50, bPast, Math.abs(car.body.y - ROW + LANE) < 4, other.node.opacity]).toEqual([true, true, true, 255]);
  },
);

it.each([
  { where: 'still behind', ahead: 330, beside: false },
  { where: 'beside him already', ahead: 40, beside: true },
])('near a red light an overtaking taxi that is $where stays in one of the two lanes', ({ ahead, beside }) => {
  const other = comes(car.body.x + 500, ROW - LANE, -LEFT);
  Object.assign(other, { speed: 200, usual: 200 });
  car.speedPerHour = 40;
  car.bActiveAccelerate = true;
  run(1);
  traffic.pass();
  for (let i = 0; i < 300 && other.x - car.body.x > ahead; i++) run(1 / 30);
  for (let i = 0; i < 45; i++) {
    other.speed = car.curSpeed = 200;
    way.keeper.passes = traffic.update(1 / 30, true);
    engine.frame(1 / 30);
  }
  expect(Math.abs(car.body.y - (beside ? ROW : ROW - LANE)) < 12).toBe(true);
});

it('another car disappears when the taxi touches it, and holds the taxi up no more', () => {
  const other = comes(car.body.x + 20, ROW - LANE, 0);
  run(1);
  expect(other.node.opacity).toBe(0);
  car.speedPerHour = 40;
  run(1);
  expect(car.body.x).toBeGreaterThan(COLUMN + 1200);
});

it('for ten minutes no other car leaves the road, even where the streets end', () => {
  Reflect.deleteProperty(traffic, 'place');
  const isOn = (at: number, streets: readonly number[]) => streets.some((street) => Math.abs(street - at) < HALF - 20);
  const lost: string[] = [];
  const seen = new Set<number>();
  for (const [x, y] of [
    [UP[0] + 900, ALONG[0]],
    [UP[3] - 900, ALONG[2]],
    [COLUMN + 900, ROW],
  ] as const) {
    car.body.setPosition(x, y - LANE);
    run(200, () => {
      for (const { x, y, angle, node } of traffic.others) {
        if (Math.abs(x) > 9000 || node.opacity === 0) continue;
        seen.add(angle);
        const bIn = x > UP[0] - HALF && x < UP[3] + HALF && y > ALONG[0] - HALF && y < ALONG[2] + HALF;
        if (!bIn || !(isOn(x, UP) || isOn(y, ALONG))) lost.push(`${Math.round(x)}, ${Math.round(y)} at ${angle}`);
      }
    });
  }
  expect(lost.slice(0, 9)).toEqual([]);
  expect(seen.size).toBeGreaterThan(20);
});
