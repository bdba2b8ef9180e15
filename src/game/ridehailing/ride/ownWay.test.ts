import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { buildCar } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { LANE, turnTo } from '../streets/lanes';
import { ALONG, BAY, HALF, UP, WALK } from '../streets/plan';
import type { trafficLight } from '../streets/trafficLight';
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
)('$rate frames a second, $speed km/h: a pull at the wheel ends in the lane of the other street', ({ rate, speed, degrees, x, angle }) => {
  car.speedPerHour = speed;
  car.curSteeringWheelAngle = steers = degrees;
  run(0.3, rate);
  car.curSteeringWheelAngle = steers = 0;
  run(6, rate);
  expect(Math.abs(car.body.x - x)).toBeLessThan(12);
  expect(Math.abs(turnTo(car.body.angle, angle))).toBeLessThan(4);
});

/** Directions of the keys on the screen. */
const [W, A, S, D] = [0, 90, 180, -90];
/** Holds a key for `seconds`, then drives on for `goesOn`. */
const press = (angle: number, seconds: number, rate: number, goesOn = 0) => {
  way.head(angle);
  run(seconds, rate);
  way.release();
  run(goesOn, rate);
};
const looks = (angle: number) => Math.abs(turnTo(car.body.angle, angle)) < 4;

it.each(
  [60, 8].flatMap((rate) =>
    [20, 55, 90].flatMap((speed) =>
      [1900, 800, 400, 200].flatMap((far) =>
        [0.1, 1].flatMap((holds) => [
          { rate, speed, far, holds, key: W, x: COLUMN + LANE },
          { rate, speed, far, holds, key: S, x: COLUMN - LANE },
        ]),
      ),
    ),
  ),
)('$rate frames a second, $speed km/h: key $key held for $holds s, $far units before a corner, turns the car once', (row) => {
  const { rate, speed, far, holds, key, x } = row;
  car.body.x = COLUMN - far;
  // The passenger's goal doesn't matter when the player has decided otherwise.
  goal = { x: COLUMN + 4800, y: ROW };
  car.speedPerHour = speed;
  press(key, holds, rate, 2 + (far + 700) / (speed * 7));
  expect([looks(key), Math.abs(car.body.x - x) < 12]).toEqual([true, true]);
});

it('a held key turns the car at the next street that leads there, however far away it is', () => {
  car.body.x = COLUMN - 3500;
  car.speedPerHour = 60;
  press(W, 11, 60);
  expect([looks(W), Math.abs(car.body.x - COLUMN - LANE) < 12]).toEqual([true, true]);
});

it.each([
  { key: W, goes: D, does: 'drives on' },
  { key: S, goes: D, does: 'drives on' },
  { key: D, goes: D, does: 'drives on' },
  { key: A, goes: A, does: 'turns round' },
])('between two crossings, pointing right, key $key: the car $does', ({ key, goes }) => {
  car.body.x = COLUMN + 1900;
  car.speedPerHour = 30;
  press(key, 0.1, 60, 5);
  expect([looks(goes), Math.abs(car.body.y - ROW - (goes === A ? LANE : -LANE)) < 12]).toEqual([true, true]);
});

it.each([
  { key: A, when: 'before', goes: A },
  { key: A, when: 'in', goes: A },
  { key: A, when: 'behind', goes: A },
  { key: D, when: 'before', goes: D },
] as const)(
  'where a street ends and the arrows lead to the left, key $key, pressed $when that corner, takes the car to $goes',
  ({ key, when, goes }) => {
    const top = ALONG.at(-1)!;
    goal = { x: COLUMN - 3000, y: top };
    Object.assign(car.body, { x: COLUMN + LANE, y: top - 1200, angle: 0 });
    car.speedPerHour = 30;
    const isThere = { before: () => car.body.y > top - 900, in: () => car.body.angle > 30, behind: () => car.body.x < COLUMN - 300 }[when];
    let bTold = false;
    run(14, 60, () => {
      if (bTold || !isThere()) return;
      bTold = true;
      way.head(key);
      way.release();
    });
    expect([bTold, looks(goes)]).toEqual([true, true]);
  },
);

it.each([15, 30, 60, 90].flatMap((speed) => [60, 140, 300, 480].flatMap((late) => [W, S].map((key) => ({ speed, late, key })))))(
  '$speed km/h: key $key, pressed $late units behind a crossing, turns the car neither back nor off the road',
  ({ speed, late, key }) => {
    goal = { x: COLUMN + 4800, y: ROW };
    car.speedPerHour = speed;
    car.body.x = COLUMN + late;
    way.head(key);
    way.release();
    let off = 0;
    run(900 / (speed * 7), 60, () => {
      off = Math.max(off, Math.min(Math.abs(car.body.x - COLUMN), Math.abs(car.body.y - ROW)));
    });
    expect([off <= HALF + 1, looks(D) || looks(key)]).toEqual([true, true]);
    // A press that is hardly late still turns the car.
    if (speed === 15 && late === 60) expect(looks(key)).toBe(true);
  },
);

it.each([400, 900, 1500])('at full speed, %i units before the edge of the town, a car that has to turn round stays inside', (before) => {
  const top = ALONG.at(-1)!;
  Object.assign(car.body, { x: COLUMN + LANE, y: top - before, angle: 0 });
  goal = { x: COLUMN + 1300, y: ALONG[0] };
  car.speedPerHour = 90;
  way.head(S);
  way.release();
  let farthest = 0;
  run(14, 60, () => {
    farthest = Math.max(farthest, car.body.y);
  });
  expect(farthest).toBeLessThan(top + HALF + WALK);
});

it('a key pressed while the car turns round counts as soon as it has', () => {
  Object.assign(car.body, { x: COLUMN + 300, y: ROW - LANE });
  car.speedPerHour = 24;
  press(A, 0.1, 60, 0.5);
  press(W, 0.1, 60, 9);
  expect([looks(W), Math.abs(car.body.x - COLUMN - LANE) < 12]).toEqual([true, true]);
});

it('steering in reverse gear is no wish for the way ahead', () => {
  car.body.x = COLUMN + 1900;
  car.gearState = 'R';
  car.speedPerHour = -12;
  car.curSteeringWheelAngle = steers = 15;
  run(0.3, 60);
  car.curSteeringWheelAngle = steers = 0;
  run(1, 60);
  const stands = car.body.angle;
  car.gearState = 'D';
  car.speedPerHour = 20;
  run(6, 60);
  expect([Math.abs(turnTo(stands, D)) < 90, looks(D)]).toEqual([true, true]);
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
  { side: 1, angle: W },
  { side: -1, angle: S },
])('a pull at the wheel that is over between two frames counts too: side $side', ({ side, angle }) => {
  car.body.x = COLUMN - 900;
  car.speedPerHour = 30;
  // The wheel comes back by itself.
  run(8, 10, (i) => {
    car.curSteeringWheelAngle = side * 15 * 0.6 ** i;
  });
  expect(looks(angle)).toBe(true);
});

it.each([60, 10])('%i frames a second: behind the last corner of the town, taken at full speed, the car stops for a customer', (rate) => {
  const place = { x: 5900, y: ALONG[0] };
  goal = place;
  Object.assign(car.body, { x: UP[3] - LANE, y: ALONG[0] + 1800, angle: 180 });
  car.speedPerHour = 90;
  const foot = new OwnFoot(car, [], () => [place]);
  for (let i = 0; i < 12 * rate; i++) {
    car.bStopsItself = foot.brakes(1 / 60);
    engine.frame(1 / rate);
  }
  expect([car.curSpeed, Math.abs(car.body.x - place.x) < BAY / 2, Math.abs(car.body.y - place.y) < HALF]).toEqual([0, true, true]);
});

it.each([
  { rate: 60, apart: 0.6, goes: true },
  { rate: 60, apart: 0.8, goes: false },
  // At 5 frames a second two presses can't be noticed any sooner.
  { rate: 5, apart: 0.8, goes: true },
])('at $rate frames a second two presses of the gas noticed $apart s apart mean to drive on at red: $goes', ({ rate, apart, goes }) => {
  const light = { node: new Node('junction').setPosition(COLUMN, ROW), isRedFor: () => true } as unknown as trafficLight;
  const foot = new OwnFoot(car, [light], () => []);
  Object.assign(car.body, { x: COLUMN - 500, y: ROW - LANE, angle: -90 });
  const look = () => foot.brakes(1 / rate);
  look();
  foot.press(10);
  foot.press(10 + apart);
  // A car that leaves a queue points past the light for a moment.
  car.body.angle = -66;
  look();
  car.body.angle = -90;
  look();
  expect(foot.bMinds).toBe(!goes);
});
