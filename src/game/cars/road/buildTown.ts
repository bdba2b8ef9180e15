import type { Component, ComponentClass } from '@/engine/component';
import { Node } from '@/engine/node';
import type { Collider } from '@/engine/physics/collider';
import { buildCar, CAR } from '@/world/driving/carNode';
import type { DrivingTest2Car } from '@/world/driving/DrivingTest2Car';
import { ASPHALT, block, dashes, GRASS, LAYER, lie, line, lines, PAINT, parked, stand, wall, zone } from '@/world/driving/ground';
import { DrivingTest2Start } from '../yard/DrivingTest2Start';
import { ClassOnRope } from './ClassOnRope';
import { DrivingTest3LaneChange, DrivingTest3OverTake, type LaneItem } from './LaneItem';
import { Onlooker } from './Onlooker';
import { DrivingTest3BusStop, DrivingTest3CrossRoad, DrivingTest3SchoolDeceleration, DrivingTest3Sidewalk } from './SpeedItem';
import { DrivingTest3End, DrivingTest3SolidLine, DrivingTest3Straight, DrivingTest3TurnAround } from './wayItems';

/** The road test in map units: out on the lower half of 永兴大道, round the clock tower at its end, back on the upper half, and up 学院路 to the finish. */
const LANE = 84;
const HALF = 2 * LANE;
const OUT = { right: -1.5 * LANE, left: -0.5 * LANE } as const;
const HOME = { right: 1.5 * LANE, left: 0.5 * LANE } as const;
const LONG = { from: -120, to: 8060 } as const;
const SIDE = { x: 2800, half: 110, top: 1000 } as const;
const ISLAND = 7620;
const PAVING = 0xf1e1c6;
const KERB = 0xfff4dc;
const WALK = 66;
const FIELD = { left: LONG.from - 60, right: LONG.to + 60, top: 1180, bottom: -560 } as const;

export interface Town {
  car: DrivingTest2Car;
  startTest: DrivingTest2Start;
  busStop: DrivingTest3BusStop;
  schoolDeceleration: DrivingTest3SchoolDeceleration;
  sidewalks: DrivingTest3Sidewalk[];
  turnAround: DrivingTest3TurnAround;
  laneChange: DrivingTest3LaneChange;
  crossRoads: DrivingTest3CrossRoad[];
  overTake: DrivingTest3OverTake;
  straight: DrivingTest3Straight;
  endTest: DrivingTest3End;
}

const houses = (
  'Breakfast Hotel Store Express Bank TalentMarket RestaurantChina HairSalon School Arcade Massage Toilet ' +
  'InternetBar FurnitureShop PetHouse MaterialsShop SuperMarket Marriage RestaurantWest Antique LiveStudio RobotShop'
).split(' ');

/** Neighbours beside the way back: who, x, and what they say to the learner. */
const onlookers = [
  ['NPCantiquerian', 7000, '过了这座钟楼，就……'],
  ['p9', 6380, '学员车！退后一步看。'],
  ['NPCRepair', 5640, '（咚咚）那辆没坏，它在想事情。'],
  ['NPCTony', 5000, '坐得正，相信我。'],
  ['NPCBaozi', 4500, '慢点开，包子不赶时间。'],
  ['NPCStore', 3960, '驾照考过没？我这儿有……没有。'],
  ['NPCNoodles', 3300, '不急，汤还热着。'],
] as const;

/** Draws the road, with pavement, houses and trees along it. */
function buildStreet(ground: Node): void {
  const [midX, wide] = [(LONG.from + LONG.to) / 2, LONG.to - LONG.from];
  block(ground, GRASS, midX, (FIELD.top + FIELD.bottom) / 2, FIELD.right - FIELD.left, FIELD.top - FIELD.bottom, LAYER.ground - 2);
  block(ground, PAVING, midX, 0, wide, 2 * (HALF + WALK), LAYER.ground - 1);
  block(ground, KERB, midX, 0, wide, 2 * HALF + 14);
  block(ground, ASPHALT, midX, 0, wide, 2 * HALF, LAYER.ground + 2);
  const up = (SIDE.top + HALF) / 2;
  block(ground, PAVING, SIDE.x, up, 2 * (SIDE.half + WALK), SIDE.top - HALF, LAYER.ground - 1);
  block(ground, KERB, SIDE.x, up, 2 * SIDE.half + 14, SIDE.top - HALF);
  block(ground, ASPHALT, SIDE.x, up - 20, 2 * SIDE.half, SIDE.top - HALF + 40, LAYER.ground + 3);
  for (let i = 0; i < 130; i++)
    block(ground, 0x9a9bb7, LONG.from + ((i * 977) % wide), ((i * 59) % 300) - 150, 16 + (i % 4) * 9, 4, LAYER.ground + 3);

  let x = 60;
  for (const [i, name] of houses.entries()) {
    if (x > SIDE.x - 330 && x < SIDE.x + 330) x = SIDE.x + 330;
    const house = stand(ground, `map/Building${name}`, x, HALF + WALK);
    const width = house.children[0]!.width;
    house.x = x + width / 2;
    stand(ground, `map/Tree0${(i % 9) + 1}`, x + width + 34, HALF + WALK - 4, 0.8);
    x += width + 70;
  }
  for (let at = 200; at < LONG.to; at += 420) {
    stand(ground, 'map/Lamp', at, HALF + 16);
    stand(ground, `map/Tree0${((at / 420) | 0) % 9 || 1}`, at + 190, -HALF - 210, 0.9);
  }
  // Kerbs that stop a car beside the road.
  wall(ground, midX, -HALF - 40, wide, 60);
  wall(ground, (LONG.from + SIDE.x - SIDE.half) / 2, HALF + 40, SIDE.x - SIDE.half - 30 - LONG.from, 60);
  wall(ground, (SIDE.x + SIDE.half + LONG.to) / 2, HALF + 40, LONG.to - SIDE.x - SIDE.half - 60, 60);
  for (const side of [-1, 1]) wall(ground, SIDE.x + side * (SIDE.half + 40), up + 40, 60, SIDE.top - HALF - 40);
  wall(ground, SIDE.x, SIDE.top + 20, 400, 60);
  for (const end of [LONG.from - 20, LONG.to + 20]) wall(ground, end, 0, 60, 600);
}

function zebra(ground: Node, x: number): void {
  for (let y = -HALF + 18; y < HALF; y += 28) block(ground, PAINT, x, y, 92, 15, LAYER.paint);
  block(ground, PAINT, x - 66, -HALF / 2, 8, HALF - 8, LAYER.paint);
  block(ground, PAINT, x + 66, HALF / 2, 8, HALF - 8, LAYER.paint);
}

/** Places everything on the street that judges the car. */
class Course {
  constructor(
    readonly street: Node,
    private readonly bEasy: boolean,
  ) {}

  add<T extends Component>(type: ComponentClass<T>, zones: Partial<T> = {}): T {
    return Object.assign(this.street.addChild(new Node()).addComponent(type), zones);
  }
  /** Adds something that only the full test judges. The easy one, early in the morning, judges turns, junctions and the finish. */
  addByDay<T extends Component>(type: ComponentClass<T>, zones: () => Partial<T>): T {
    return this.add(type, this.bEasy ? {} : zones());
  }
  /** A line across one half of the road: for the way out, or with `bHome` for the way back. */
  across(x: number, bHome = false): Collider {
    return zone(this.street, x, bHome ? HALF / 2 : -HALF / 2, 10, HALF - 8);
  }
  /** Adds a change from the right lane to the left one and back. */
  addLanes<T extends LaneItem>(type: ComponentClass<T>, from: number, to: number, { left, right }: typeof OUT | typeof HOME): T {
    const lane = (y: number) => zone(this.street, (from + to) / 2, y, Math.abs(to - from) + 300, LANE + 4);
    return this.addByDay<LaneItem>(type, () => ({
      colliderStart: this.across(from, right > 0),
      colliderEnd: this.across(to, right > 0),
      colloderLeftLoad: lane(left),
      colloderRightLoad: lane(right),
    })) as T;
  }
}

/** Paints the lines between both directions and between the lanes. Returns the solid ones, which no car may touch. */
function paintLines(course: Course): DrivingTest3SolidLine {
  const { street } = course;
  const middle = (from: number, to: number) => line(street, { x: from, y: 0 }, { x: to, y: 0 });
  const solid = course.add(DrivingTest3SolidLine, { checkColliders: [middle(LONG.from, SIDE.x - 130), middle(SIDE.x + 130, ISLAND - 190)] });
  for (const y of [-LANE, LANE])
    for (const [from, to] of [
      [LONG.from, SIDE.x - 130],
      [SIDE.x + 130, ISLAND - 140],
    ] as const)
      dashes(street, { x: from, y }, { x: to, y });
  dashes(street, { x: SIDE.x, y: HALF + 20 }, { x: SIDE.x, y: SIDE.top });
  for (const x of [600, 1220, 1780, 2560]) lie(street, 'limit', x, OUT.right, -90);
  for (const x of [3620, 3100]) lie(street, 'limit', x, HOME.right, 90);
  return solid;
}

/** Builds the way from the start past the bus stop and the school to the junction. */
function firstStretch(course: Course) {
  const { street } = course;
  lie(street, 'wordStart', 30, OUT.right - 60);
  stand(street, 'map/BusShelter', 840, -HALF - 150);
  zebra(street, 1420);
  const slowly = (start: number, deceleration: number, end: number) => () => ({
    colliderStart: course.across(start),
    colliderDeceleration: course.across(deceleration),
    colliderEnd: course.across(end),
  });
  return {
    startTest: course.add(DrivingTest2Start, { colliderStay: zone(street, 130, OUT.right, 190, 70) }),
    busStop: course.addByDay(DrivingTest3BusStop, slowly(460, 680, 960)),
    walkOut: course.addByDay(DrivingTest3Sidewalk, slowly(1100, 1300, 1500)),
    schoolDeceleration: course.addByDay(DrivingTest3SchoolDeceleration, slowly(1640, 1860, 2360)),
    straightOn: course.add(DrivingTest3CrossRoad, { ...slowly(2440, 2640, 2950)(), turnLight: 'none' }),
  };
}

/** Builds the way to the clock tower and round it. */
function toTheIsland(course: Course) {
  const { street } = course;
  stand(street, 'map/BuildingZhongLou', ISLAND + 360, -60, 0.8);
  wall(street, ISLAND + 380, 0, 100, 300);
  return {
    laneChange: course.addLanes(DrivingTest3LaneChange, 3060, 6030, OUT),
    straight: course.add(DrivingTest3Straight, {
      colliderStart: course.across(6100),
      colliderStraight: course.across(6240),
      colliderEnd: course.across(6600),
    }),
    turnAround: course.add(DrivingTest3TurnAround, {
      colliderStart: course.across(7120),
      colliderTurn: course.across(ISLAND - 150),
      colliderEnd: course.across(7260, true),
      buildingCollider: zone(street, ISLAND + 330, 0, 90, 220),
      turnAngle: 90,
    }),
  };
}

/** Builds the way back, past a parked car and into the side street. */
function wayHome(course: Course, solid: DrivingTest3SolidLine) {
  const { street } = course;
  parked(street, 'bodyGreen', 5400, HOME.right, 90);
  for (const x of [5510, 5540]) stand(street, 'game/driving/cone', x, HOME.right + 4);
  // The area is larger than the parked car, so that a touch is noticed before the car is stopped.
  solid.obstacleColliders = [zone(street, 5450, HOME.right, 236, CAR.width + 8)];
  zebra(street, 3480);
  return {
    overTake: course.addLanes(DrivingTest3OverTake, 7120, 3900, HOME),
    walkHome: course.addByDay(DrivingTest3Sidewalk, () => ({
      colliderStart: course.across(3780, true),
      colliderDeceleration: course.across(3580, true),
      colliderEnd: course.across(3390, true),
    })),
    intoSide: course.add(DrivingTest3CrossRoad, {
      colliderStart: course.across(3280, true),
      colliderDeceleration: course.across(3060, true),
      colliderEnd: zone(street, SIDE.x, HALF + 150, 2 * SIDE.half, 10),
      turnLight: 'right',
    }),
  };
}

function finish(course: Course, bEasy: boolean): DrivingTest3End {
  const { street } = course;
  const at = { x: SIDE.x + SIDE.half / 2, y: 780 };
  const room = bEasy ? 90 : 50;
  block(street, 0x7dffb0, at.x, at.y, SIDE.half - 4, 176 + room, LAYER.paint - 1).opacity = 60;
  lie(street, 'wordEnd', SIDE.x - SIDE.half / 2, at.y);
  return course.add(DrivingTest3End, {
    colliderStart: zone(street, at.x, at.y - 150, SIDE.half, 10),
    colliderStay: [zone(street, at.x, at.y, SIDE.half + 8, 176 + room)],
    colliderEnd: zone(street, at.x, at.y + 120 + room / 2, SIDE.half, 10),
    checkColliders: lines(street, [
      [SIDE.x, at.y - 90],
      [SIDE.x, at.y + 90],
    ]),
  });
}

/** Adds a school class at each zebra crossing, and neighbours beside the road. */
function letPeopleOut(ground: Node, car: DrivingTest2Car): void {
  for (const x of [1420, 3480]) Object.assign(ground.addComponent(ClassOnRope), { x, car, from: HALF + 30, to: -HALF - 30 });
  for (const [who, x, says] of onlookers) {
    const node = ground.addChild(new Node(who), -HALF - 38).setPosition(x, HALF + 38);
    Object.assign(node.addComponent(Onlooker), { who, says, car });
  }
}

/** Builds the road test. `sign`: picture of the board on the car. */
export function buildTown(root: Node, bEasy: boolean, sign: string): Town {
  const ground = root.addChild(new Node('town').setContentSize(FIELD.right - FIELD.left, FIELD.top - FIELD.bottom));
  ground.setAnchorPoint(-FIELD.left / ground.width, -FIELD.bottom / ground.height);
  // The street is a layer, because the parts of a layer that are out of sight cost nothing to draw.
  const street = new Node('street');
  street.isLayer = true;
  ground.addChild(street, LAYER.ground);
  buildStreet(street);

  const course = new Course(street, bEasy);
  const solid = paintLines(course);
  const { walkOut, straightOn, ...first } = firstStretch(course);
  const island = toTheIsland(course);
  const { walkHome, intoSide, overTake } = wayHome(course, solid);
  const endTest = finish(course, bEasy);

  const car = buildCar(ground, 'bodySchool', 130, OUT.right, sign);
  car.initAngle = -90;
  car.speedMax = 45;
  // The easy test is early in the morning, when the street is empty.
  if (!bEasy) letPeopleOut(ground, car);
  return { car, ...first, ...island, sidewalks: [walkOut, walkHome], crossRoads: [straightOn, intoSide], overTake, endTest };
}
