/*
 * Drives a real car through the engine, frame by frame, and checks where it ends up and how fast
 * it is. Each test starts with a new car on a new ground, sets pedals, gear and wheel directly on
 * the car, and lets time pass with `run`. Walls are added to the ground, so they go away with it
 * before the next test.
 */
import { beforeEach, expect, it } from 'vitest';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { buildCar } from './carNode';
import type { DrivingTest2Car } from './DrivingTest2Car';
import { calcSteeringWheelDelta } from './steering';

engine.start();
let ground: Node;
let car: DrivingTest2Car;
beforeEach(() => {
  ground?.destroy();
  ground = new Node('ground');
  ground.isGround = true;
  car = buildCar(ground, 'bodyRed', 0, 0);
  engine.canvas.addChild(ground);
  // A frame of no length lets the engine take in the new nodes before a test begins. Tests that
  // add walls do the same afterwards.
  engine.frame(0);
});
/**
 * Rounding gives a whole number of frames: 1.5 seconds at 60 frames a second are 90 frames.
 */
const run = (seconds: number, rate = 60) => {
  for (let i = 0; i < Math.round(seconds * rate); i++) engine.frame(1 / rate);
};

it('speeds up, brakes and rolls by its pedals', () => {
  car.bActiveAccelerate = true;
  run(1);
  expect(car.curSpeed).toBe(0);
  car.gearState = 'D';
  run(1);
  expect(car.speedPerHour).toBeCloseTo(8.07, 1);
  run(5);
  expect(car.speedPerHour).toBeCloseTo(30);
  car.bActiveAccelerate = false;
  run(1);
  expect(car.speedPerHour).toBeCloseTo(30);
  // With both pedals down the brake must win. The gas stays down afterwards, which is what drives
  // the car backwards in R.
  car.bActiveAccelerate = car.bActiveBrake = true;
  run(1);
  expect(car.curSpeed).toBe(0);
  Object.assign(car, { bActiveBrake: false, gearState: 'R' });
  run(3);
  expect(car.speedPerHour).toBeCloseTo(-15);
});

it('drives the same way on a slow and a fast phone', () => {
  // Each rate covers the same three seconds, with 90, 180 or 360 frames. The ends are compared
  // with that of the slowest rate and may differ by less than 3 units on each axis.
  const ends = [30, 60, 120].map((rate) => {
    car.reset();
    Object.assign(car, { gearState: 'D', bActiveAccelerate: true, curSteeringWheelAngle: 0 });
    run(2, rate);
    car.curSteeringWheelAngle = 20;
    run(1, rate);
    return car.body.position;
  });
  for (const { x, y } of ends) {
    expect(Math.abs(x - ends[0]!.x)).toBeLessThan(3);
    expect(Math.abs(y - ends[0]!.y)).toBeLessThan(3);
  }
});

it('turns with the wheel, forwards and backwards', () => {
  const turned = (gearState: 'D' | 'R') => {
    car.reset();
    Object.assign(car, { gearState, bActiveAccelerate: true, curSteeringWheelAngle: 15 });
    run(1.5);
    return Math.sign(car.body.angle);
  };
  expect([turned('D'), turned('R')]).toEqual([1, -1]);
});

// The near face of the wall is 140 units away and the car reaches 60 from its middle, so it should
// stop at about 80. Multiplying by `end` makes the result positive in both gears.
it.each([
  ['D', 150, 1],
  ['R', -150, -1],
] as const)('stops at a wall in gear %s', (gearState, y, end) => {
  const wall = new Node('wall').setPosition(0, y);
  Object.assign(wall.addComponent(BoxCollider), { solid: true, size: { width: 300, height: 20 } });
  ground.addChild(wall);
  engine.frame(0);
  Object.assign(car, { gearState, bActiveAccelerate: true });
  run(4);
  expect(car.body.y * end).toBeGreaterThan(70);
  expect(car.body.y * end).toBeLessThan(81);
});

// At 90 degrees the car faces left, straight at the wall, whose near face is at x = −150. Staying
// above −160 shows that it didn't pass through, and 400 units of distance that it didn't get
// stuck. `bGrazes` is set here, unlike in the test where the car has to stop.
it.each([
  { comes: 'aslant', angle: 40, wheel: 0 },
  { comes: 'head-on, with the wheel turned', angle: 90, wheel: -20 },
  { comes: 'head-on', angle: 90, wheel: 0 },
])('drives on along a wall that it hits $comes', ({ angle, wheel }) => {
  const wall = new Node('wall').setPosition(-200, 0);
  Object.assign(wall.addComponent(BoxCollider), { solid: true, size: { width: 100, height: 6000 } });
  ground.addChild(wall);
  engine.frame(0);
  car.body.angle = angle;
  Object.assign(car, { gearState: 'D', bActiveAccelerate: true, bGrazes: true, curSteeringWheelAngle: wheel });
  run(4);
  car.curSteeringWheelAngle = 0;
  run(4);
  expect(Math.hypot(car.body.x, car.body.y)).toBeGreaterThan(400);
  expect(car.body.x).toBeGreaterThan(-160);
});

// The walls lean together like a roof, and their lower faces meet at about y = 281. A car with its
// nose in that corner has its middle near y = 220, so the distance is measured from there.
it('drives out of a corner between two walls', () => {
  for (const side of [-1, 1]) {
    const wall = new Node('wall').setPosition(side * 240, 200);
    wall.angle = -side * 30;
    Object.assign(wall.addComponent(BoxCollider), { solid: true, size: { width: 1000, height: 100 } });
    ground.addChild(wall);
  }
  engine.frame(0);
  Object.assign(car, { gearState: 'D', bActiveAccelerate: true, bGrazes: true });
  run(8);
  expect(Math.hypot(car.body.x, car.body.y - 220)).toBeGreaterThan(200);
});

// From 179 to −179 the plain difference is −358; adding 360 gives 2. The way back gives 358, which
// becomes −2.
it('a finger that crosses the left side of the wheel turns it the short way', () => {
  expect({ clockwise: calcSteeringWheelDelta(179, -179), back: calcSteeringWheelDelta(-179, 179), plain: calcSteeringWheelDelta(10, 40) }).toEqual({
    clockwise: 2,
    back: -2,
    plain: 30,
  });
});
