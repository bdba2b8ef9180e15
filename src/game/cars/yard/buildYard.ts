/*
 * Lays out the practice ground in fixed coordinates and returns the car with the items that judge
 * the drive. Each builder paints the lines of one manoeuvre, places the zones where it starts,
 * stops or ends, and hands them to its item. The zones have to fit the lines, so most sizes are
 * worked out from the same few values, and the easy test widens them through one number, room.
 */
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { buildCar } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { ASPHALT, block, GRASS, LAYER, lie, line, lines, parked, person, stand, wall, zone } from '@/world/driving/ground';
import { DrivingTest2End } from './DrivingTest2End';
import { DrivingTest2RightAngleTurn } from './DrivingTest2RightAngleTurn';
import { DrivingTest2SCurve } from './DrivingTest2SCurve';
import { DrivingTest2Start } from './DrivingTest2Start';
import { DrivingTest2ReverseWarehousing, DrivingTest2SideParking } from './ParkingItem';

/** The practice ground. The drive leads down the right side of the ground, back to the left at the bottom, and up again through the bends. */
const FIELD = { left: -900, right: 960, top: 640, bottom: -470 };
const FENCE = 560;
/**
 * The depth counts upwards from the mouth at -96, so the back line of the bay lies at 62.
 */
const BAY = { depth: 158, width: 96 } as const;
const GREEN = 0x7dffb0;

export interface Yard {
  car: DrivingTest2Car;
  startTest: DrivingTest2Start;
  rightAngleTest: DrivingTest2RightAngleTurn;
  sideParkingTest: DrivingTest2SideParking;
  reverseWareHouseTest: DrivingTest2ReverseWarehousing;
  SCurveTest: DrivingTest2SCurve;
  endTest: DrivingTest2End;
}

/** Adds a shining box in which the car has to stop. */
function target(parent: Node, x: number, y: number, width: number, height: number): Collider {
  // The box lies just under the painted lines, and it has exactly the size of the zone that is
  // watched.
  block(parent, GREEN, x, y, width, height, LAYER.paint - 1).opacity = 50;
  return zone(parent, x, y, width, height);
}

/** Points along an arc round a centre, from one angle to another. */
const arc = (centre: Point, radius: number, from: number, to: number, steps: number): [number, number][] =>
  Array.from({ length: steps + 1 }, (_, i) => {
    // Angles are in degrees and grow anticlockwise from the right, so going from -90 to -220 runs
    // clockwise from the lowest point. There is one point more than steps, because both ends are
    // included.
    const angle = ((from + ((to - from) * i) / steps) * Math.PI) / 180;
    return [centre.x + Math.cos(angle) * radius, centre.y + Math.sin(angle) * radius];
  });

function buildBends(ground: Node, room: number): DrivingTest2SCurve {
  // Half the width of the lane: 70 in the normal test and 85 in the easy one, where room is 30.
  const half = 70 + room / 2;
  const first = { x: -480, y: 15 };
  const second = { x: -771, y: 259 };
  const item = ground.addChild(new Node('SCurve')).addComponent(DrivingTest2SCurve);
  // Each edge changes from the inside of one bend to the outside of the other, hence minus half
  // and then plus half. The centres are about 380 apart, twice the radius of 190, so the two arcs
  // of the middle line meet at about (-625, 137). The second ends at x -581, right below the box
  // at the end.
  item.checkColliders = [
    ...lines(ground, [...arc(first, 190 - half, -90, -220, 9), ...arc(second, 190 + half, -40, 0, 4)]),
    ...lines(ground, [...arc(first, 190 + half, -90, -220, 12), ...arc(second, 190 - half, -40, 0, 3)]),
  ];
  item.colliderStart = zone(ground, -500, -175, 8, 2 * half - 10);
  item.colliderEnd = zone(ground, -585, 222, 2 * half - 10, 8);
  lie(ground, 'wordBends', -480, 40);
  return item;
}

/** Builds grass and asphalt, with a wall round them. */
function pave(ground: Node): void {
  const [midX, midY] = [(FIELD.left + FIELD.right) / 2, (FIELD.top + FIELD.bottom) / 2];
  block(ground, GRASS, midX, midY, ground.width, ground.height, LAYER.ground - 1);
  // Reaches exactly from wall to wall: 880 high round 80 gives -360 to 520, which are the inner
  // edges of the walls below and above.
  block(ground, ASPHALT, midX, 80, ground.width - 90, 2 * (FENCE - 40 - 80));
  // Patches in the asphalt
  for (let i = 0; i < 60; i++) block(ground, 0x9a9bb7, -840 + ((i * 617) % 1740), -380 + ((i * 331) % 880), 14 + (i % 4) * 9, 4, LAYER.ground + 1);
  wall(ground, midX, FENCE, ground.width, 80);
  wall(ground, midX, -400, ground.width, 80);
  wall(ground, FIELD.left + 20, midY, 50, ground.height);
  wall(ground, FIELD.right - 20, midY, 50, ground.height);
}

/** Builds the start, at the top of the right lane. */
function buildStart(ground: Node): DrivingTest2Start {
  const item = ground.addChild(new Node('Start')).addComponent(DrivingTest2Start);
  item.colliderStay = zone(ground, 760, 330, 120, 170);
  // The frame is open at the bottom, where the car drives out.
  lines(ground, [
    [700, 245],
    [700, 415],
    [820, 415],
    [820, 245],
  ]);
  lie(ground, 'wordStart', 640, 330);
  lie(ground, 'arrow', 760, 200, 180);
  return item;
}

function buildCorner(ground: Node, room: number): DrivingTest2RightAngleTurn {
  const item = ground.addChild(new Node('rightAngleTurn')).addComponent(DrivingTest2RightAngleTurn);
  // Both arms of the corner keep the same width. Normally they are 835 - 685 = 150 and 250 - 100 =
  // 150; with a room of 30 they are 850 - 655 = 195 and 265 - 70 = 195.
  const [inner, outer] = [685 - room, 835 + room / 2];
  item.checkColliders = [
    ...lines(ground, [
      [outer, 130],
      [outer, -250 - room / 2],
      [600, -250 - room / 2],
    ]),
    ...lines(
      ground,
      [
        [inner, 130],
        [inner, -100 + room],
        [600, -100 + room],
      ],
      'collider',
    ),
  ];
  item.colliderStart = zone(ground, 760, 120, 140, 8);
  // In the normal test this lies 10 above the inner corner at -100, so the signal must be on
  // before the car can turn.
  item.colliderTurn = zone(ground, 760, -90, 140, 10);
  item.colliderEnd = zone(ground, 650, -175, 8, 140);
  // Lies to the left of the upper arm, beyond its inner line, for a car that leaves the course
  // there.
  item.outColliders = [zone(ground, 560, 60, 60, 240)];
  lie(ground, 'wordCorner', 760, 60);
  return item;
}

/** Builds the box for parking along the kerb. */
function buildKerb(ground: Node, room: number): DrivingTest2SideParking {
  const item = ground.addChild(new Node('sideParking')).addComponent(DrivingTest2SideParking);
  // The box is 234 long, or 294 in the easy test, as it grows at both ends.
  const [bayLeft, bayRight] = [256 - room, 490 + room];
  item.checkColliders = lines(ground, [
    [bayLeft, -100],
    [bayLeft, -16],
    [bayRight, -16],
    [bayRight, -100],
  ]);
  // The far edge of the lane counts too, so the car must not swing out over it while it turns in.
  item.checkColliders.push(line(ground, { x: 590, y: -300 }, { x: 130, y: -300 }));
  item.colliderStart = zone(ground, 556, -195, 8, 180);
  // A little smaller than the frame: its height of 78 round -59 gives -98 to -20, inside the lines
  // at -100 and -16.
  item.colliderStay = target(ground, (bayLeft + bayRight) / 2, -59, bayRight - bayLeft - 8, 78);
  item.colliderEnd = zone(ground, 130, -195, 8, 180);
  parked(ground, 'bodyGreen', bayLeft - 72, -56, 90);
  lie(ground, 'wordKerb', (bayLeft + bayRight) / 2, 16);
  return item;
}

/** Builds the bay for parking backwards, between two others. */
function buildBay(ground: Node, room: number): DrivingTest2ReverseWarehousing {
  const item = ground.addChild(new Node('ReverseWarehousing')).addComponent(DrivingTest2ReverseWarehousing);
  const half = (BAY.width + room) / 2;
  const top = -96 + BAY.depth;
  const middle = -90;
  item.checkColliders = lines(ground, [
    [middle - half, -96],
    [middle - half, top],
    [middle + half, top],
    [middle + half, -96],
  ]);
  item.checkColliders.push(line(ground, { x: 110, y: -330 }, { x: -430, y: -330 }));
  // Lies across the mouth of the bay. This item begins with the back of the car, so driving past
  // in the lane does not start it, but backing in does.
  item.colliderStart = zone(ground, middle, -92, 2 * half - 12, 6);
  item.colliderStay = target(ground, middle, -17, 2 * half - 7, BAY.depth - 7);
  item.colliderEnd = zone(ground, -390, -195, 8, 190);
  for (const [side, look, angle] of [
    [-1, 'bodyBlue', 180],
    [1, 'bodySand', 0],
  ] as const) {
    // The bays beside it stand 4 units off, so their lines do not fall on those of the middle one:
    // with a half of 48 the middle bay ends at 48, and the next begins at 100 - 48 = 52.
    const x = middle + side * (2 * half + 4);
    // These lines are not added to checkColliders, so this item does not judge them.
    lines(ground, [
      [x + side * half, -96],
      [x + side * half, top],
      [x, top],
    ]);
    parked(ground, look, x, -14, angle);
  }
  lie(ground, 'cat', middle + 2 * half + 8, -6).zIndex = LAYER.flat + 1;
  lie(ground, 'wordBay', middle, top + 30);
  return item;
}

function buildEnd(ground: Node, room: number): DrivingTest2End {
  // The node gets the size of the box because DrivingTest2End measures the car against it. It is
  // 124 by 196, or 154 by 226 in the easy test.
  const endNode = ground.addChild(new Node('End').setContentSize(124 + room, 196 + room)).setPosition(-581, 400);
  const item = endNode.addComponent(DrivingTest2End);
  const [w, h] = [endNode.width / 2, endNode.height / 2];
  // Only the sides have lines; the car comes in at the bottom and may roll out at the top, where
  // colliderEnd lies.
  item.checkColliders = [
    line(ground, { x: -581 - w, y: 400 - h }, { x: -581 - w, y: 400 + h }),
    line(ground, { x: -581 + w, y: 400 - h }, { x: -581 + w, y: 400 + h }),
  ];
  item.colliderStart = zone(ground, -581, 400 - h + 6, 2 * w - 12, 6);
  item.colliderStay = target(ground, -581, 400, 2 * w - 8, 2 * h);
  item.colliderEnd = zone(ground, -581, 400 + h, 2 * w - 12, 6);
  lie(ground, 'wordEnd', -581, 460);
  return item;
}

/** Adds a fence, trees, cones and onlookers. */
function decorate(ground: Node): void {
  for (const x of [-640, 60, 760]) stand(ground, x === 60 ? 'game/driving/fence' : 'game/driving/fencePlain', x, FENCE - 28);
  for (const [i, x] of [-860, -420, -210, 330, 540, 930].entries()) stand(ground, `map/Tree0${i + 1}`, x, FENCE + 4);
  for (const [x, y] of [
    [600, -86],
    [690, 246],
    [830, 246],
    [-300, -88],
    [40, 90],
    [-700, 300],
  ] as const)
    stand(ground, 'game/driving/cone', x, y);
  for (const [who, x, y, scale] of [
    ['p9', 250, 440, 0.36],
    ['p2', 300, 440, 0.36],
    ['NPCDrivingCoach', 130, 130, 0.5],
  ] as const)
    person(ground, who, x, y, scale);
}

/** Builds the practice ground of the driving school. For the easy test everything is wider. */
export function buildYard(root: Node, bEasy: boolean): Yard {
  const room = bEasy ? 30 : 0;
  const ground = root.addChild(new Node('yard').setContentSize(FIELD.right - FIELD.left, FIELD.top - FIELD.bottom));
  // Moves the origin of the node to the point (0, 0) of the plan, 900 from the left edge and 470
  // from the bottom. Without it all the coordinates above would be shifted against the ground.
  ground.setAnchorPoint(-FIELD.left / ground.width, -FIELD.bottom / ground.height);
  pave(ground);
  const items = {
    startTest: buildStart(ground),
    rightAngleTest: buildCorner(ground, room),
    sideParkingTest: buildKerb(ground, room),
    reverseWareHouseTest: buildBay(ground, room),
    SCurveTest: buildBends(ground, room),
    endTest: buildEnd(ground, room),
  };
  decorate(ground);
  // The car stands in the middle of the start zone, and 180 turns it down the right lane, like the
  // arrow painted there.
  const car = buildCar(ground, 'bodySchool', 760, 330, 'signSchool');
  car.initAngle = 180;
  return { car, ...items };
}
