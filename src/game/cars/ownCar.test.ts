/*
 * Plays whole car trips in a headless game: calling, driving, refuelling, steering through traffic
 * and buying. Before each test a new game starts with a sedan in the bag and the player at the
 * hotel, so no test depends on another. The helpers act on the shared `play`, which `comeBack`
 * replaces with a game read from the same storage. Game time passes through calls such as `step`,
 * `live` and `until`, so an action needs one of them before its effect over time can be checked.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { CarBase } from './world/CarBase';

const [SEDAN, JEEP] = [10000851, 10000852] as const;
const [TANK, SEVEN, NINE] = [118000002, 118006001, 118006003] as const;
const GOLD = 2;

let play: Play;
/**
 * These are functions because `play` is replaced before each test and by `comeBack`. A manager
 * kept in a constant would still belong to the previous game.
 */
const cars = () => play.game.mgrCar;
const bag = () => play.game.mgrBag;
const role = () => play.world.role!;
const car = (): CarBase => cars().getCurCar()!;
const standAt = async (point: string): Promise<void> => {
  await play.closeAll();
  const { x, y } = play.game.mgrGame.getPathPointData(point)!;
  play.world.transmitToPos(x, y);
  await play.step(0.5);
};

// The 500 gold matters only to the tests of buying, which first bring the balance to the sum they
// need.
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 71, hour: 10, gold: 500 });
  bag().addItemAmount(SEDAN, 1, '', true);
  await standAt('NPCHotel');
});
/** Taps a button, after closing what the town has opened over it. */
const tap = async (what: string): Promise<void> => {
  await play.closeAll();
  await play.tap(what);
  await play.step(0.3);
};
/** Opens the page again after it was killed. */
const comeBack = async (): Promise<void> => {
  // Only the storage is handed over, so whatever a test finds afterwards must have been saved.
  // Callers therefore let the game live for some seconds before they come back.
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
};
/**
 * Calls the car through the manager, without the bag dialog, which the first test covers. The wait
 * is needed because the button for getting in isn't offered until the car has arrived.
 */
const getIn = async (): Promise<void> => {
  cars().doCallCar({ itemId: SEDAN, amount: 1 });
  await play.until('the car', () => car().isCarWaitOn(), 15);
  await tap('上车');
};
/**
 * Scales the direction to length 1, so that only `progress` sets how far the stick is pushed:
 * push(3, 4) gives the direction 0.6, 0.8. At least one of x and y must differ from 0, or the
 * division gives NaN.
 */
const push = (x: number, y: number, progress = 1): void =>
  cars()
    .getCurCar()!
    .comCar.onMsgCarMove({ dir: { x: x / Math.hypot(x, y), y: y / Math.hypot(x, y) }, progress });

it('a called car comes by road, picks the player up, and lets them out on walkable ground', async () => {
  await play.open('vBagDialog', { typeId: 3 });
  await play.tap('叫车');
  await play.step(0.5);
  const { x, y } = car().position;
  // Together with the limit of 150 below, this proves that the car drove up: half a second after
  // the call it is still more than 300 units away.
  expect(Math.hypot(x - role().x, y - role().y)).toBeGreaterThan(300);
  await play.until('the car', () => car().isCarWaitOn(), 15);
  expect(Math.hypot(car().x - role().x, car().y - role().y)).toBeLessThan(150);
  await tap('上车');
  const from = car().x;
  await play.key('d', 3);
  expect(car().x - from).toBeGreaterThan(300);
  // During the drive the player is hidden but moves along with the car, so code that asks where
  // the player is gets the car's place.
  expect({ position: role().position, seen: role().extraActive, buttonPhone: play.shows('buttonPhone') }).toEqual({
    position: car().position,
    seen: false,
    buttonPhone: false,
  });
  await tap('下车');
  expect({
    seen: role().extraActive,
    onWalkableGround: play.game.mgrGame.isWalkable(role()),
    car: cars().getCurCar(),
    buttonPhone: play.shows('buttonPhone'),
  }).toEqual({ seen: true, onWalkableGround: true, car: null, buttonPhone: true });
});

it("a called car can't be entered before it has arrived", async () => {
  // No story may begin while the car is on its way.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  await play.closeAll();
  cars().doCallCar({ itemId: SEDAN, amount: 1 });
  const offered = new Set<string>();
  // Thirty frames make half a second, too short for the car to arrive. Names are gathered in every
  // frame, so a button for getting in that appeared for a single frame would fail the test too.
  for (let frame = 0; frame < 30; frame++) {
    await play.step(1 / 60);
    for (const { name } of play.inReach()) if (name.startsWith('vHudCar')) offered.add(name);
  }
  expect([...offered]).toEqual(['vHudCar/buttonSendAway']);
});

// `when` is a function because this table is built before `beforeEach` has started a game. Both
// texts are among the reasons in `whyNoCar`: the first comes from a job, the second from the area
// around the player.
it.each([
  { what: 'on patrol', when: () => play.game.mgrSecurityGuard.acceptJob(1), says: '正在保安工作中，无法使用车辆' },
  { what: 'in the museum', when: () => standAt('AreaMuseumIn'), says: '当前区域无法使用汽车' },
])('no car can be called $what', async ({ when, says }) => {
  await when();
  expect({ called: cars().doCallCar({ itemId: SEDAN, amount: 1 }), tip: play.tips.at(-1), car: cars().curCarId }).toEqual({
    called: false,
    tip: says,
    car: 0,
  });
});

it('the drive ends when the player is moved elsewhere or begins a job', async () => {
  await getIn();
  const { x, y } = play.game.mgrGame.getPathPointData('BuildingHospital')!;
  play.world.transmitToPos(x, y);
  await play.step(1);
  // The player has to stand exactly at the hospital: ending the drive must not put them back
  // beside the car. Getting in again below also shows that a drive ended this way doesn't block
  // the next call.
  expect([role().position, cars().curCar]).toEqual([{ x, y }, null]);
  await getIn();
  play.game.mgrSecurityGuard.acceptJob(1);
  await play.step(1);
  expect([cars().curCar, role().extraActive]).toEqual([null, true]);
});

it('a player who follows a task from the car gets out and walks there', async () => {
  await getIn();
  // A card that has just appeared ignores taps.
  await play.step(0.8);
  await tap('前往');
  expect({ car: cars().curCar, roleSeen: role().extraActive, hasTarget: role().target !== null }).toEqual({
    car: null,
    roleSeen: true,
    hasTarget: true,
  });
});

it('an empty tank is filled once from a can, and without a can the car stands still', async () => {
  await getIn();
  bag().addItemAmount(TANK, 1, '', true);
  // One tank lasts about 250,000 units. After 249,000 the cost rounds to 100 and the can is
  // untouched; the next 2,000 go over the limit, which uses up the can and puts the cost at
  // exactly 0, without carrying over the excess.
  cars().doMoveDis(249_000);
  expect([Math.round(cars().getTankCost()), bag().getItemAmount(TANK)]).toEqual([100, 1]);
  cars().doMoveDis(2000);
  expect([cars().getTankCost(), bag().getItemAmount(TANK)]).toEqual([0, 0]);
  cars().doMoveDis(251_000);
  expect(cars().isNoTank()).toBe(true);
  const before = play.tips.length;
  const { x } = car().position;
  // The stick is pushed five times within a second, yet only one tip may appear, and x must stay
  // exactly the same.
  for (let i = 0; i < 5; i++) {
    push(1, 0);
    await play.step(0.2);
  }
  expect([car().x, play.tips.slice(before)]).toEqual([x, ['没油了！车很想走，油不想。']]);
  // The tank is still empty after a restart.
  await play.live({ seconds: 4 });
  await comeBack();
  expect(cars().getTankCost()).toBe(100);
});

it('a car drives by itself along the roads to the chosen place', async () => {
  await getIn();
  await tap('自动');
  await play.tap('老街夜市');
  // The target becomes null on arrival. The car must still be in its running state then, so the
  // player can drive on by hand.
  await play.until('the night market', () => cars().curAutoDriveTarget === null, 30);
  const goal = play.game.mgrGame.getPathPointData('BuildingNightMarket')!;
  expect(Math.hypot(car().x - goal.x, car().y - goal.y)).toBeLessThan(150);
  expect(car().isCarRuning()).toBe(true);
});

/** Distance of a place from the middle of the nearest road. */
const offRoad = ({ x, y }: { x: number; y: number }): number => {
  const { targetP } = cars().findNearlyStopPoint(x, y)!;
  return Math.hypot(targetP.x - x, targetP.y - y);
};

it("a car stays near the roads and doesn't get stuck, wherever the player steers", async () => {
  await getIn();
  let farthest = 0;
  let stuck = 0;
  for (let turn = 0; turn < 40; turn++) {
    // 2.4 radians are about 137.5 degrees, so each turn swings the car far round, and the forty
    // directions spread over the whole circle without repeating.
    const angle = turn * 2.4;
    push(Math.cos(angle), Math.sin(angle));
    const before = { ...car().position };
    await play.step(0.7);
    farthest = Math.max(farthest, offRoad(car()));
    // Less than 20 units in 0.7 seconds counts as stuck. Two such turns are allowed in all, since
    // a turn may point straight at an obstacle.
    if (Math.hypot(car().x - before.x, car().y - before.y) < 20) stuck++;
  }
  // The kerb is 34 units from the middle of the road, so this limit leaves room to drive over it
  // but not to wander off.
  expect(farthest).toBeLessThan(160);
  expect(stuck).toBeLessThan(3);
});

const isInTraffic = ({ name }: { name: string }): boolean => name.endsWith('_车');

it("the player's car gets past a car that stands in the road, unless it drives straight into that car", async () => {
  const left = [...play.world.actorsMap.values()].find(isInTraffic)!;
  await getIn();
  // Starts the player's car 260 units to the left of the other one and `above` units higher,
  // drives right for 1.5 seconds, and returns how far past the other car it got; negative means
  // still behind. The other car's `update` is emptied so that it stays where it is.
  const goes = async (above: number): Promise<number> => {
    left.update = () => {};
    car().comCar.stop();
    car().setPosition(left.x - 260, left.y + above);
    car().angle = -90;
    push(1, 0);
    await play.step(1.5);
    return car().x - left.x;
  };
  // At 10 units to the side the car has to stop at least 80 units short; at 60 it must slip by and
  // end more than 150 units beyond.
  expect(await goes(10)).toBeLessThan(-80);
  expect(await goes(60)).toBeGreaterThan(150);

  // A car that drives by itself goes round the other car.
  const { y } = cars().findNearlyStopPoint(left.x, left.y)!.targetP;
  car().setPosition(left.x - 400, y);
  // Sets a way of one point directly, in place of a choice on the map. It runs along the middle of
  // the road, so the car has to leave it to get round the obstacle.
  Reflect.set(car(), 'way', [{ x: left.x + 400, y }]);
  cars().curAutoDriveTarget = 1;
  await play.until('beside it', () => car().x > left.x, 3);
  expect(car().y - left.y).toBeGreaterThan(48);
  await play.until('the end of the way', () => cars().curAutoDriveTarget === null, 3);
});

it('traffic drives round a car that waits for the player', async () => {
  cars().doCallCar({ itemId: SEDAN, amount: 1 });
  await play.until('the car', () => car().isCarWaitOn(), 15);
  const all = [...play.world.actorsMap.values()];
  // The other cars on the road are made invisible and only the chosen one is shown again below, so
  // that the test follows a single car.
  for (const one of all) if (one.onRoad && one !== car()) one.opacity = 0;
  const other = all.find(isInTraffic)!;
  const { x, y } = car();
  role().setPosition(x, y - 200);
  other.opacity = 255;
  other.setPosition(x - 400, y - 30);
  other.database!.setData('target', { x: x + 400, y: y - 30 });
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i < 300 && other.x < x + 390; i++) {
    await play.step(1 / 60);
    // A straight drive would pass 30 units below the waiting car, so a least value above 30 means
    // a swerve of more than 60 units. `least` stays infinite if the other car never comes near,
    // which is why the test also checks that it got to the far side.
    if (Math.abs(other.x - x) < 100) least = Math.min(least, other.y - y);
  }
  expect([other.x > x + 380, least > 30]).toEqual([true, true]);
});

it('twenty cars take at most half a millisecond a frame', async () => {
  await getIn();
  // `CarBase` is imported only as a type, so the class itself is taken from a living car.
  const Car = car().constructor as typeof CarBase;
  const fleet = Array.from({ length: 20 }, (_, i) => {
    const one = new Car(`Car${SEDAN}`, 100 + i, play.world.node);
    one.begin();
    one.setPosition(car().x + 40 * i, car().y);
    one.setState(cars().CAR_STATE.runing);
    return one;
  });
  const frame = (): number => {
    const began = performance.now();
    for (const one of fleet) one.update(1 / 60);
    return performance.now() - began;
  };
  for (const one of fleet) one.comCar.onMsgCarMove({ dir: { x: 1, y: 0 }, progress: 1 });
  const frames = Array.from({ length: 400 }, frame).sort((a, b) => a - b);
  // Makes sure that moving cars were timed, since idle ones could pass the limit without doing the
  // work.
  expect(fleet[0]!.comCar.curSpeed.x).toBeGreaterThan(100);
  // One of the fastest frames, because other programs may have slowed the rest down.
  expect(frames[20]).toBeLessThan(0.5);
});

it.each([
  { amount: 1, gold: 25_199, paid: 0, waiting: 0 },
  { amount: 1, gold: 25_200, paid: 25_200, waiting: 1 },
  // One car at 70 %, two at 90 %, one at the full price.
  { amount: 4, gold: 200_000, paid: 126_000, waiting: 4 },
])('$amount cars with $gold 元 cost $paid, and neither money nor cars change by a restart', async ({ amount, gold, paid, waiting }) => {
  // Adds the difference, which sets the balance exactly: from 500 gold, 24,699 more make 25,199.
  // That is one short of 70 % of the price of 36,000. Four cars cost 0.7 + 0.9 + 0.9 + 1 = 3.5
  // prices, or 126,000.
  bag().addItemAmount(GOLD, gold - bag().getItemAmount(GOLD), '', true);
  bag().addItemAmount(SEVEN, 1, '', true);
  bag().addItemAmount(NINE, 2, '', true);
  expect(cars().buyCar(SEDAN, amount, { [SEVEN]: true, [NINE]: true })).toBe(paid > 0);
  expect(bag().getItemAmount(GOLD)).toBeCloseTo(gold - paid, 3);
  await play.live({ seconds: 4 });
  await comeBack();
  expect(cars().getCarCanPickUpAmount(SEDAN)).toBe(waiting);
  expect(bag().getItemAmount(GOLD)).toBeCloseTo(gold - paid, 3);
});

it('a car is bought, paid and picked up by taps', async () => {
  bag().addItemAmount(GOLD, 60_000, '', true);
  await play.open('vCarPublicizeDialog');
  const before = bag().getItemAmount(JEEP);
  await play.tap('星火越野');
  await play.tap('买一辆');
  // The second `buttonSub` would take the amount below one car. It must have no effect, since
  // exactly one car is expected at the end.
  for (const button of ['buttonAdd', 'buttonSub', 'buttonSub']) await play.tap(button);
  await play.tap('付钱');
  await play.step(0.5);
  await play.tap('提车');
  // The button leads the player to the company, where the car is handed over.
  expect(play.dialogs()).toEqual([]);
  // Runs the action of the handover directly, in place of the walk to the company and the talk
  // there.
  cars().verbs['car.pickUp'].run({ verb: 'car.pickUp' }, { npcTag: '' });
  expect([bag().getItemAmount(JEEP) - before, cars().haveCarPickUp()]).toEqual([1, false]);
});
