import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { buildCar } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { LANE, turnTo } from '../streets/lanes';
import { ALONG, BAY, HALF, UP, WALK } from '../streets/plan';
import { OwnFoot } from './OwnFoot';
import { OwnWay } from './OwnWay';

engine.start();
/** A crossing in the middle of the town. */
const [ROW, COLUMN] = [ALONG[1], UP[1]];
let ground: Node;
let car: DrivingTest2Car;
let way: OwnWay;
let steers = 0;
let goal: Point | null = null;
beforeEach(() => {
  ground?.destroy();
  steers = 0;
  goal = null;
  ground = new Node('ground');
  ground.isGround = true;
  car = buildCar(ground, 'bodyRed', COLUMN - 300, ROW - LANE);
  Object.assign(car, { initAngle: -90, gearState: 'D', speedMax: 90, bKeepsPace: true });
  way = new OwnWay(
    car,
    () => steers !== 0,
    () => goal,
  );
  car.fLead = () => way.lead();
  engine.canvas.addChild(ground);
  engine.frame(0);
});
const run = (seconds: number, rate: number, before: (frame: number) => void = () => {}) => {
  for (let i = 0; i < Math.round(seconds * rate); i++) {
    before(i);
    car.bStopsItself = way.bSlows;
    engine.frame(1 / rate);
  }
};

it.each(
  [60, 10].flatMap((rate) => [
    { rate, speed: 15, degrees: 20, x: COLUMN + LANE, angle: 0 },
    { rate, speed: 45, degrees: 12, x: COLUMN + LANE, angle: 0 },
    { rate, speed: 45, degrees: -12, x: COLUMN - LANE, angle: 180 },
    { rate, speed: 70, degrees: -8, x: COLUMN - LANE, angle: 180 },
  ]),
)('$rate frames a second, $speed km/h: a turn that was begun ends in the lane of the other street', ({ rate, speed, degrees, x, angle }) => {
  car.speedPerHour = speed;
  car.curSteeringWheelAngle = steers = degrees;
  run(0.3, rate);
  car.curSteeringWheelAngle = steers = 0;
  run(6, rate);
  expect(Math.abs(car.body.x - x)).toBeLessThan(12);
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

it.each(
  [60, 10].flatMap((rate) =>
    [20, 90].flatMap((speed) => [
      { rate, speed, side: 1 as const, x: COLUMN + LANE, angle: 0 },
      { rate, speed, side: -1 as const, x: COLUMN - LANE, angle: 180 },
    ]),
  ),
)('$rate frames a second, $speed km/h: a key that was only tapped before the corner turns the car, side $side', ({ rate, speed, side, x, angle }) => {
  car.body.x = COLUMN - 560;
  // Where the passenger wants to go does not matter to who has decided otherwise.
  goal = { x: COLUMN + 3000, y: ROW - side * 3000 };
  car.speedPerHour = speed;
  way.turn(side);
  run(240 / speed, rate);
  expect(Math.abs(car.body.x - x)).toBeLessThan(12);
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

it.each(
  [60, 8].flatMap((rate) =>
    [20, 43, 55, 90].flatMap((speed) =>
      [1400, 800, 400, 200].flatMap((far) => [
        { rate, speed, far, side: 1 as const, angle: 0 },
        { rate, speed, far, side: -1 as const, angle: 180 },
      ]),
    ),
  ),
)('$rate frames a second, $speed km/h: a key held for a second, $far units before the corner, turns the car there once, side $side', (row) => {
  const { rate, speed, far, side, angle } = row;
  car.body.x = COLUMN - far;
  goal = { x: COLUMN + 4800, y: ROW };
  car.speedPerHour = speed;
  way.turn(side);
  run(2 + (far + 700) / (speed * 7), rate, (i) => {
    // The wheel goes along with the key.
    car.curSteeringWheelAngle = i < rate ? (side * 600 * i) / rate / 20 : 0;
  });
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
  expect(Math.abs(car.body.x - COLUMN - side * LANE)).toBeLessThan(12);
});

it.each([
  { key: 1 as const, angle: 90 },
  // There it has not gone.
  { key: -1 as const, angle: -90 },
])('where a street ends the car follows the arrows, and the key for that turn is one that it has heard already: key $key', ({ key, angle }) => {
  const top = ALONG.at(-1)!;
  goal = { x: COLUMN - 3000, y: top };
  Object.assign(car.body, { x: COLUMN + LANE, y: top - 900, angle: 0 });
  car.speedPerHour = 30;
  let bTold = false;
  run(14, 60, () => {
    if (bTold || turnTo(0, car.body.angle) <= 60) return;
    way.turn(key);
    bTold = true;
    goal = { x: COLUMN + key * -3000, y: top };
  });
  expect([bTold, Math.abs(turnTo(angle, car.body.angle)) < 4]).toEqual([true, true]);
});

it.each([
  { after: 400, key: -1 as const, angle: 180, means: 'the corner that he has just left' },
  { after: 1200, key: -1 as const, angle: 0, means: 'nothing yet' },
  { after: 1200, key: 1 as const, angle: 0, means: 'nothing yet' },
])('$after units after a corner to the left, key $key means $means', ({ after, key, angle }) => {
  goal = { x: COLUMN + 3000, y: ALONG.at(-1)! };
  car.speedPerHour = 45;
  way.turn(1);
  let bTold = false;
  run(9, 60, () => {
    if (bTold || car.body.y < ROW + after) return;
    bTold = true;
    way.turn(key);
  });
  expect(Math.abs(turnTo(angle, car.body.angle))).toBeLessThan(4);
});

it('a key with which he steers backwards is no wish for the way ahead', () => {
  car.body.x = COLUMN + 1900;
  car.gearState = 'R';
  car.speedPerHour = -12;
  way.turn(1);
  run(1, 60);
  car.gearState = 'D';
  car.speedPerHour = 20;
  run(6, 60);
  expect(Math.abs(turnTo(-90, car.body.angle))).toBeLessThan(4);
});

it.each([400, 900, 1500])('at full speed and %i units before the end of the town, a car that has to turn round stays in it', (before) => {
  const top = ALONG.at(-1)!;
  Object.assign(car.body, { x: COLUMN + LANE, y: top - before, angle: 0 });
  goal = { x: COLUMN + 1300, y: ALONG[0] };
  car.speedPerHour = 90;
  way.turn(1);
  let farthest = 0;
  run(14, 60, () => {
    farthest = Math.max(farthest, car.body.y);
  });
  expect(farthest).toBeLessThan(top + HALF + WALK);
});

it('turned round behind a crossing, the car drives over it where the way goes straight on', () => {
  Object.assign(car.body, { x: COLUMN + LANE, y: ROW + 190, angle: 0 });
  goal = { x: COLUMN + 1300, y: ALONG[0] };
  car.speedPerHour = 24;
  way.turn(1);
  run(9, 60);
  expect([Math.abs(turnTo(car.body.angle, 180)) < 4, car.body.y < ROW - 200]).toEqual([true, true]);
});

it.each([
  { holds: 0.1, angle: -90 },
  { holds: 1, angle: 90 },
])('far from a crossing, with the way ahead, only a key that is held turns the car round: $holds s', ({ holds, angle }) => {
  car.body.x = COLUMN + 1900;
  goal = { x: COLUMN + 4300, y: ROW };
  car.speedPerHour = 20;
  way.turn(1);
  run(6, 60, (i) => {
    car.curSteeringWheelAngle = i < 60 * holds ? (10 * i) / car.steeringRatio : 0;
  });
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

it.each([
  { key: 1 as const, before: 1200, waits: { x: 4300, y: 0 }, angle: -90, means: 'nothing where the way goes straight on' },
  { key: 1 as const, before: 1200, waits: { x: 100, y: 3600 }, angle: 0, means: 'the corner that the arrows show' },
  { key: 1 as const, before: 1200, waits: { x: -5800, y: 0 }, angle: 90, means: 'to turn round where they lead back' },
  { key: 1 as const, before: 300, waits: { x: 4300, y: 0 }, angle: 0, means: 'the crossing at whose light the car waits' },
])('while the car stands $before units before a crossing, a key means $means', ({ key, before, waits, angle }) => {
  car.body.x = COLUMN - before;
  goal = waits;
  way.turn(key);
  run(1, 60);
  expect(car.turnSingleState).toBe(angle === -90 ? 'none' : 'left');
  car.speedPerHour = 30;
  run(9, 60);
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

it.each([60, 10].flatMap((rate) => [0.3, 1].map((pulls) => ({ rate, pulls }))))(
  '$rate frames a second: where the way leads back, a pull of $pulls s at the wheel turns the car round',
  ({ rate, pulls }) => {
    car.body.x = COLUMN + 2000;
    goal = { x: COLUMN + 500, y: ROW };
    car.speedPerHour = 12;
    car.curSteeringWheelAngle = steers = 15;
    run(pulls, rate);
    car.curSteeringWheelAngle = steers = 0;
    run(8, rate);
    expect(Math.abs(turnTo(car.body.angle, 90))).toBeLessThan(4);
    expect(Math.abs(car.body.y - ROW - LANE)).toBeLessThan(12);
  },
);

it.each([
  { side: 1 as const, angle: 90 },
  { side: -1 as const, angle: -90 },
])('between two crossings, with nobody to drive, a key turns the car round to the left alone: side $side', ({ side, angle }) => {
  car.body.x = COLUMN + 2000;
  car.speedPerHour = 20;
  way.turn(side);
  run(8, 60);
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

it.each(
  [15, 30, 60].flatMap((speed) =>
    [60, 140, 480].flatMap((late) => [
      { speed, late, key: 1 as const, side: 1 as const, x: COLUMN + LANE, angle: 0 },
      { speed, late, key: -1 as const, side: -1 as const, x: COLUMN - LANE, angle: 180 },
      // Once he is over it he only wants to turn round, as he is told.
      ...(late > HALF ? [{ speed, late, key: 1 as const, side: -1 as const, x: COLUMN - LANE, angle: 180 }] : []),
    ]),
  ),
)(
  '$speed km/h: a key that comes $late units after the crossing still means it, key $key for side $side, and the car stays on the asphalt',
  ({ speed, late, key, side, x, angle }) => {
    goal = { x: COLUMN - side * 1300, y: ROW + side * 3600 };
    car.speedPerHour = speed;
    car.bActiveAccelerate = true;
    car.speedMax = speed;
    car.body.x = COLUMN + late;
    way.turn(key);
    let off = 0;
    for (let i = 0; i < 60 * 20 && Math.abs(car.body.y - ROW) < 1000; i++) {
      run(1 / 60, 60);
      off = Math.max(off, Math.min(Math.abs(car.body.x - COLUMN), Math.abs(car.body.y - ROW)));
    }
    expect(off).toBeLessThanOrEqual(HALF + 1);
    expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
    expect(Math.abs(car.body.x - x)).toBeLessThan(12);
  },
);

it.each([60, 10])('%i frames a second: round the last corner of the town at full speed, it stops where somebody waits', (rate) => {
  const place = { x: 5900, y: ALONG[0] };
  goal = place;
  Object.assign(car.body, { x: UP[3] - LANE, y: ALONG[0] + 1800, angle: 180 });
  car.speedPerHour = 90;
  const foot = new OwnFoot(car, [], () => [place]);
  for (let i = 0; i < 12 * rate; i++) {
    car.bStopsItself = foot.brakes();
    engine.frame(1 / rate);
  }
  expect([car.curSpeed, Math.abs(car.body.x - place.x) < BAY / 2, Math.abs(car.body.y - place.y) < HALF]).toEqual([0, true, true]);
});
