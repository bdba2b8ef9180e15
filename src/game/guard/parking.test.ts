import { beforeEach, describe, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { atWork, closePage, putAway, reopen } from '../../../test/closedPage';
import { readStory } from '../../../test/readStory';
import type { SecurityParkingCar } from './parking/SecurityParkingCar';

const RUNNING = 1;
const [UP, DOWN, LEFT, RIGHT] = [
  { x: 0, y: 1 },
  { x: 0, y: -1 },
  { x: -1, y: 0 },
  { x: 1, y: 0 },
];
let play: Play;
const park = () => play.view('vSecurityParkingDialog');

async function enter(): Promise<void> {
  play.game.mgrSecurityGuard.joinParkingGame();
  play.game.mgrDirector.openDialog('vSecurityParkingDialog');
  await play.appears('vSecurityParkingDialog/labelGameTime');
  await play.step(0.2);
}
/** Sends a car down a lane. `lot`: the parking place that it wants. */
function send(lane: 1 | 2, lot: (pos: { x: number; y: number }) => boolean): SecurityParkingCar {
  const panel = park();
  const lots = Reflect.get(panel, 'lots') as { pos: { x: number; y: number }; usingCarUUID: number }[];
  const index = lots.findIndex(({ pos, usingCarUUID }) => usingCarUUID === 0 && lot(pos));
  Reflect.set(panel, 'randomOneParkingLot', () => index);
  Reflect.get(panel, 'createOneCar').call(panel, Reflect.get(panel, 'randomOneParkingCar').call(panel), lane);
  Reflect.deleteProperty(panel, 'randomOneParkingLot');
  return panel.cars.at(-1)!;
}
/** Keeps other cars from coming and leaving. */
const alone = () => Object.assign(park(), { enterTimeCounter: 1e6, exitTimeCounter: 1e6 });

describe('in the car park', () => {
  beforeEach(async () => {
    play = await newGame({ slot: 1, day: 51, hour: 10, gold: 100 });
    play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
    await enter();
    alone();
    // Cars that have come before `alone` leave at once.
    for (const car of [...park().cars]) car.disappear();
    await play.until('empty', () => park().cars.length === 0, 5);
    Object.assign(park(), { exitingFinishCount: 0 });
  });

  it.each([
    { from: 1, lot: 'below its lane', row: -4, orders: [[0, DOWN]] },
    { from: 2, lot: 'above its lane', row: -4, orders: [[0, UP]] },
    { from: 2, lot: 'below its lane', row: -236, orders: [[0, DOWN]] },
  ] as const)('a car on lane $from parks in a lot $lot, and later leaves by itself', async ({ from, row, orders }) => {
    const car = send(from, ({ x, y }) => y === row && x < 300 && x > 200);
    await play.live({ seconds: 3 });
    for (const [, way] of orders) car.operate(way);
    await play.until('parked', () => car.isParking(), 30);
    expect(park().parkingFinishCount).toBe(1);
    car.outParking();
    await play.until('gone', () => !park().cars.includes(car), 60);
    expect([park().exitingFinishCount, park().parkingFailedCount]).toEqual([1, 0]);
  });

  it('a car that has passed its lot can back into it', async () => {
    const car = send(2, ({ x, y }) => y === -236 && x > 200);
    await play.until('past its lot', () => car.node.x < -40, 40);
    car.operate(RIGHT);
    await play.live({ seconds: 1.2 });
    car.operate(DOWN);
    await play.until('parked', () => car.isParking(), 30);
    expect(car.dir.y).toBe(1);
  });

  it('a car can change lanes through the alley', async () => {
    const car = send(1, ({ x, y }) => y === -236 && x < 100 && x > -100);
    car.operate(DOWN);
    await play.until('in the alley', () => car.dir.y === -1, 40);
    car.operate(LEFT);
    await play.until('on the lane', () => car.dir.x === -1, 40);
    await play.live({ seconds: 1 });
    car.operate(DOWN);
    await play.until('parked', () => car.isParking(), 40);
  });

  it('a car that misses its turn ends at the kerb, and its lot is free again', async () => {
    const car = send(1, ({ y }) => y === -236);
    car.operate(DOWN);
    await play.until('gone', () => !park().cars.includes(car), 30);
    const lots = Reflect.get(park(), 'lots') as { usingCarUUID: number }[];
    expect(lots.some(({ usingCarUUID }) => usingCarUUID === car.ID)).toBe(false);
  });

  it('an accident that the player ignores counts once, and frees the lots of both cars', async () => {
    const [one, other] = [send(1, ({ y }) => y === -4), send(2, ({ y }) => y === -236)];
    other.node.setPosition(one.node.x - 30, one.node.y);
    await play.step(0.3);
    expect((Reflect.get(park(), 'accidents') as unknown[]).length).toBe(1);
    await play.live({ seconds: 6 });
    const lots = Reflect.get(park(), 'lots') as { usingCarUUID: number }[];
    expect([park().accidentNotDealCount, lots.some(({ usingCarUUID }) => [one.ID, other.ID].includes(usingCarUUID))]).toEqual([1, false]);
  });

  it('an accident that the player settles counts once, and not as ignored', async () => {
    const [one, other] = [send(1, ({ y }) => y === -4), send(2, ({ y }) => y === -236)];
    other.node.setPosition(200, 112);
    one.node.setPosition(230, 112);
    await play.step(0.3);
    await play.tap('nodeUI/b01');
    await play.appears('vSecurityParkingAccidentDealDialog/buttonLeft', 30);
    await play.settle();
    await play.tap('vSecurityParkingAccidentDealDialog/buttonLeft');
    await play.until('it is over', () => !play.shows('vSecurityParkingAccidentDealDialog'), 40);
    await play.live({ seconds: 2 });
    const { accidentDealGoodCount, accidentDealBadCount, accidentNotDealCount } = park();
    expect([accidentDealGoodCount + accidentDealBadCount, accidentNotDealCount]).toEqual([1, 0]);
  });

  it('a finger on a car slows everything down, and its swipe turns the car', async () => {
    const car = send(2, ({ x, y }) => y === -4 && x > 200 && x < 300);
    await play.until('in the picture', () => car.node.x < 440, 20);
    const { x, y, width, height } = car.rect;
    const before = car.node.x;
    await play.drag({ x: x + width / 2, y: y + height / 2 }, { x: 4, y: 60 }, 0.5);
    expect(car.turn).toBe('right');
    expect(before - car.node.x).toBeLessThan(20);
  });
});

it('the lot of a car that was there from the start is marked for the next car', async () => {
  play = await newGame({ slot: 1, day: 51, hour: 10 });
  await enter();
  alone();
  const [early] = park().cars;
  const lot = park().getParkingLot(early!.parkingLotIndex);
  early!.disappear();
  await play.until('free', () => lot.usingCarUUID === 0, 5);
  send(2, ({ x, y }) => x === lot.pos.x && y === lot.pos.y);
  await play.step(1);
  expect([lot.tip, lot.label.node].map(({ activeInHierarchy, opacity }) => [activeInHierarchy, opacity])).toEqual([
    [true, 255],
    [true, 255],
  ]);
});

it('a player who leaves after some seconds earns nothing and loses hardly any time', async () => {
  play = await newGame({ slot: 1, day: 51, hour: 9, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  await enter();
  await play.live({ seconds: 7 });
  await play.tap('vSecurityParkingDialog/收工');
  await play.tap('vPromptDialog/收工');
  await play.step(1);
  await play.tap('vSecurityParkingSettlementDialog/buttonSure');
  await play.step(1);
  expect([play.gold, play.game.mgrGameTimer.getHour() < 9.3]).toEqual([100, true]);
});

/** Steers a car, looking ahead by its own length. */
function steer(car: SecurityParkingCar): void {
  if (car.state !== RUNNING || car.turn !== 'none') return;
  const { pos } = park().getParkingLot(car.parkingLotIndex);
  const { x, y } = car.node;
  if (car.dir.y !== 0) car.operate(LEFT);
  else if (Math.abs(pos.y - y) < 130) car.operate(pos.x < x ? (pos.y > y ? UP : DOWN) : car.forward === 1 ? RIGHT : pos.y > y ? UP : DOWN);
  else if (x > 560) car.operate(pos.y > y ? UP : DOWN);
}

it('two hours in the car park bring about 90 元 to a player who steers in time', async () => {
  play = await newGame({ slot: 1, day: 51, hour: 9, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  const earned: number[] = [];
  for (const day of [51, 52, 53]) {
    play.game.mgrGameTimer.setDayAndTime(day, 9 * 3600);
    for (const state of Object.values(E_PLAYER_STATE)) play.game.mgrPlayerState.addStateByType(state, 100);
    await play.live({ seconds: 2 });
    await play.closeAll();
    const before = play.gold;
    await enter();
    while (!play.shows('vSecurityParkingSettlementDialog/buttonSure')) {
      for (const car of [...park().cars]) steer(car);
      await play.live({ seconds: 0.5 });
    }
    const { parkingFinishCount, exitingFinishCount, parkingFailedCount, accidentNotDealCount } = park();
    console.log('mean', { parkingFinishCount, exitingFinishCount, parkingFailedCount, accidentNotDealCount });
    await play.settle();
    await play.tap('vSecurityParkingSettlementDialog/buttonSure');
    await play.step(1);
    earned.push(play.gold - before);
    // The first shift without a scratch is followed by a story.
    if (play.shows('vStoryDialog')) await readStory(play);
    expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(11, 0);
    await play.closeAll();
  }
  const mean = earned.reduce((sum, one) => sum + one, 0) / earned.length;
  console.log('mean', earned, mean);
  expect(mean).toBeGreaterThan(55);
  expect(mean).toBeLessThan(150);
}, 120_000);

it('closing the page while the car park is explained counts as no work, and the guide comes again', async () => {
  let play = await atWork();
  for (const _start of [1, 2]) {
    play.game.mgrSecurityGuard.openParking();
    await play.appears('vSecurityParkingGuideDialog', 10);
    await play.live({ seconds: 1 });
    play = await reopen(closePage(play));
    await putAway(play);
    expect([play.shows('vSecurityParkingSettlementDialog'), play.game.mgrGameTimer.getHour()]).toEqual([false, expect.closeTo(9, 0)]);
  }
});
