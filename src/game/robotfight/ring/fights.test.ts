/*
 * Plays robot fights without a screen, on the real dialog's controller, and checks their balance
 * and single rules. One game is started for all tests, and `enter` sets two new robots into its
 * ring, so a test must call it before it touches a robot. Time passes only through `tryUpdate`, in
 * steps of 0.05 seconds, so long fights run quickly. The first tests play whole fights with props
 * from a seeded generator and judge their length and winners, while the later ones put a robot
 * into one situation by hand and look at its fields.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { propRows } from '#content/goods/robotProps';
import { newGame, type Play } from '@/headless';
import { DUMMY, damage_type } from '../rows';
import { ENEMY_CAMP, LAST_ROUND, MY_CAMP } from './camps';

/** Number of fights. Try more after a change of a prop: FIGHTS=10000 npx vitest run src/game/robotfight/ring */
const FIGHTS = Number(process.env.FIGHTS ?? 250);
/** Seconds after which a fight must be over. */
const MAX_SECONDS = 600;

type Packed = { propId: number; level: number }[];
interface Robot {
  robotId: number;
  robotLevel: number;
  props: Packed;
}
let play: Play;
/**
 * Asks the view for the controller on each call, so the dialog must be open by then.
 */
const ring = () => play.view('vHappyFightDialog').controller;

function enter(mine: Robot, foe: Robot, bTrain = false) {
  const controller = ring();
  controller.initRobot({ base64Name: '', ...mine }, { base64Name: '', ...foe }, bTrain);
  return { controller, left: controller.getRobotByCamp(MY_CAMP), right: controller.getRobotByCamp(ENEMY_CAMP) };
}
/** Plays a fight to its end, as the dialog does, and returns how it went. */
function fight(mine: Robot, foe: Robot, bTrain = false) {
  const { controller, left, right } = enter(mine, foe, bTrain);
  let bOver = false;
  const next = () => {
    if (controller.checkRobotDie()) bOver = true;
    else controller.getCurFirstRobotInfo().doRoundAction(next);
  };
  // The left robot's skill comes first, then the right one's, and only then the first round. From
  // there `next` is handed to each round as its callback and starts the following one until a
  // robot has fallen.
  left.triggerInitSkill(() => right.triggerInitSkill(next));
  let seconds = 0;
  for (; !bOver && seconds < MAX_SECONDS; seconds += 0.05) controller.tryUpdate(0.05);
  return { bOver, seconds, rounds: Math.max(left.rounds, right.rounds), bWin: controller.overGame(), damage: right.attackedDamage };
}

const all = propRows.map(({ id }) => id);
/** Random numbers from a fixed start, so that a fight that doesn't end can be repeated. */
let seed = 7;
/**
 * The product stays below 2^53, so the arithmetic is exact. From seed 7 the first step gives
 * 337_897, and draw(30) returns 7.
 */
const draw = (n: number): number => {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed % n;
};
/**
 * Each drawn prop is taken out of the copy, so a pack has no prop twice. `count` must not exceed
 * the number of props.
 */
const pack = (count: number, level = 1): Packed => {
  const left = [...all];
  return Array.from({ length: count }, () => ({ propId: left.splice(draw(left.length), 1)[0]!, level }));
};

beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60 });
  // Plays no sounds.
  play.game.mgrSound.play = () => {};
  // Opened once here, because `ring` reads the controller from this view.
  await play.open('vHappyFightDialog');
  await play.live({ seconds: 1 });
}, 60_000);
// Each test starts from the same seed, so its draws don't depend on which tests ran before it.
beforeEach(() => {
  seed = 7;
});

it('every fight ends, whatever props the robots have', () => {
  const times: number[] = [];
  for (let i = 0; i < FIGHTS; i++) {
    const robotLevel = 1 + draw(30);
    // Both robots start from one level and get 0 to 2 more, up to 30. Each has 0 to 12 props, all
    // on one level from 1 to 5.
    const robots = [0, 1].map(() => ({ robotId: 1 + draw(5), robotLevel: Math.min(30, robotLevel + draw(3)), props: pack(draw(13), 1 + draw(5)) }));
    const { bOver, rounds, seconds } = fight(robots[0]!, robots[1]!, i % 10 === 0);
    // The message contains both robots in full, so that this one fight can be set up again.
    if (!bOver || rounds > LAST_ROUND) throw new Error(`does not end: ${JSON.stringify(robots)}`);
    times.push(seconds);
  }
  // Sorted as numbers, since a plain sort would put 100 before 25. With 250 fights the value at
  // index 125 is taken.
  const median = times.sort((a, b) => a - b)[Math.floor(FIGHTS / 2)]!;
  // Short enough to watch five times a day.
  expect(median).toBeGreaterThan(25);
  expect(median).toBeLessThan(65);
}, 3_000_000);

it.each([
  [1, 3],
  [3, 5],
  [4, 8],
])('a robot with %i of the same props usually loses against one with %i', (few, many) => {
  const rounds = 200;
  let won = 0;
  for (let i = 0; i < rounds; i++) {
    const props = pack(many);
    // The smaller pack is the beginning of the larger one, and robot and level are equal, so only
    // the number of props differs.
    const [more, less] = [props, props.slice(0, few)].map((own) => ({ robotId: 1 + (i % 5), robotLevel: 5, props: own }));
    // The sides change with each fight, so that an advantage of the left side, which starts at
    // equal speed, cancels out.
    const bLeft = i % 2 === 0;
    // `bWin` speaks for the left robot. When the fuller one stands on the right, false is
    // therefore its win.
    if (fight(bLeft ? more! : less!, bLeft ? less! : more!).bWin === bLeft) won++;
  }
  // Of 200 fights the fuller robot must win at least 125 and, by the next check, at most 183.
  expect(won / rounds).toBeGreaterThan(0.62);
  // The robot with fewer props still wins now and then.
  expect(won / rounds).toBeLessThan(0.92);
});

// ——— rules

const FIRST = 133_002_000;
const plain = (robotId = 1, props: Packed = []): Robot => ({ robotId, robotLevel: 1, props });
/** Returns the id of the buff that this prop gives on its first level. */
const buffOf = (name: string, i = 0): number => 733_030_000 + 100 * propRows.findIndex((row) => row.name === name) + 10 + i;

it("a buff from the opponent counts down by its robot's rounds, and a robot's own one from the next round on", () => {
  const { left, right } = enter(plain(), plain());
  const endRound = () => left.countBuffs();
  left.tryAddBuff(buffOf('香蕉皮'), false);
  left.tryAddBuff(buffOf('最后一卷纸'), true);
  const active = (type: number) => left.lasting(type as 4).length;
  const seen = [0, 1, 2, 3].map(() => {
    const now = [active(4), active(8)];
    endRound();
    return now;
  });
  // Each row is read before its round ends. The opponent's buff of type 4 is gone after two
  // counts, the robot's own one of type 8 after three, because the first count passes it over.
  expect(seen).toEqual([
    [1, 1],
    [1, 1],
    [0, 1],
    [0, 0],
  ]);
  left.tryAddBuff(buffOf('霸体'), true);
  for (let i = 0; i < 40; i++) endRound();
  expect(active(6)).toBe(1);
  expect(right.power).toBe(right._power);
});

it('damage is limited by the hp that are left, and is counted', () => {
  const { right } = enter(plain(), plain());
  right.doAttackDamage(0);
  expect(right.attackedDamage).toBe(0);
  right.doAttackDamage(100);
  // A blow of 100 may vary by a tenth either way.
  expect(right.attackedDamage).toBeGreaterThanOrEqual(90);
  expect(right.attackedDamage).toBeLessThanOrEqual(110);
  right.doAttackDamage(1e6);
  // The counter stops at the robot's full hp and doesn't take over the million.
  expect([right.hp, right.attackedDamage]).toEqual([0, right.maxHp]);
});

it("damage in percent is based on the hp of the dummy's level, not on its endless ones", () => {
  const { left, right } = enter(plain(), plain(DUMMY), true);
  // 20 percent giving 60 means a base of 300 hp, whereas 99_999 would give about 20_000.
  expect([right.hp, left.baseDamage(damage_type.enemy_percentage, 20)]).toEqual([99_999, 60]);
});

it('a robot that is hit in its own round goes on with it', () => {
  const { controller, left, right } = enter(plain(), plain(2));
  let bDone = false;
  right.doRoundAction(() => {
    bDone = true;
  });
  // At most 400 steps, or 20 seconds of the fight, so a robot that gets stuck fails the test
  // instead of hanging it.
  for (let i = 0; i < 400 && !bDone; i++) {
    controller.tryUpdate(0.05);
    // The robot is hit in every step.
    right.react('attacked');
    right.react('dodge');
  }
  expect(bDone).toBe(true);
  expect(left.attackedDamage).toBeGreaterThanOrEqual(0);
});

it('a robot that misses a round still plays the prop that it was given before', () => {
  const { controller, left, right } = enter(plain(3, [{ propId: FIRST + 1, level: 1 }]), plain());
  // Puts the counter at its threshold, so that the next call triggers the skill and a prop waits
  // in `roundProps` before the stop buff arrives.
  left.curSkySoundAttckCount = left.triggertSkySoundNeedAttckCount;
  left.tryTriggerSkySound();
  left.tryAddBuff(buffOf('外婆来电'), false);
  expect([left.isInStopRound(), left.roundProps.length]).toEqual([true, 1]);
  let bDone = false;
  left.doRoundAction(() => {
    bDone = true;
  });
  for (let i = 0; i < 400 && !bDone; i++) controller.tryUpdate(0.05);
  expect({ done: bDone, roundProps: left.roundProps, props: left.props.length, rounds: right.rounds }).toEqual({
    done: true,
    roundProps: [],
    props: 1,
    rounds: 0,
  });
  // Any one of these traces is enough to show that the prop was played.
  expect(left.hp === 1 || right.attackedDamage > 0 || left.myBed.active || right.hp < right.maxHp).toBe(true);
});

it('calls back once for a robot that falls before its round', () => {
  const { controller, right } = enter(plain(), plain());
  for (let i = 0; i < 3; i++) controller.tryUpdate(0.05);
  right.react('attacked');
  controller.tryUpdate(0.05);
  let answers = 0;
  right.doRoundAction(() => answers++);
  // Falls while its round has been asked for after a hit. The callback must still come, and come
  // once, or the fight would stall or run two rounds at a time.
  right.hp = 0;
  for (let i = 0; i < 100; i++) controller.tryUpdate(0.05);
  expect({ answers, dead: controller.checkRobotDie(), over: controller.overGame() }).toEqual({ answers: 1, dead: true, over: true });
});

it('robots of the same speed take turns', () => {
  const { controller, left } = enter(plain(), plain());
  const order = Array.from({ length: 6 }, () => {
    const next = controller.getCurFirstRobotInfo();
    controller.actionRobot(next);
    controller.updateRobotAction();
    return next === left ? 'L' : 'R';
  });
  // With equal speed the left robot begins, and neither gets two turns in a row.
  expect(order.join('')).toBe('LRLRLR');
});

it('the drawer throws the weapons that are left, and no other props', () => {
  const props = [10_001_519, FIRST + 1, FIRST + 15, 10_001_514].map((propId) => ({ propId, level: 1 }));
  const { controller, left, right } = enter(plain(3, props), plain());
  // Takes the object out of `left.props` itself instead of building an equal one.
  left.roundProps = [left.props.find(({ propId }) => propId === 10_001_519)!];
  left.FSM.setNextState(1);
  for (let i = 0; i < 120; i++) controller.tryUpdate(0.05);
  // All four props must have left the list, the one with the id of PROP.armour included.
  expect(left.props).toEqual([]);
  expect(right.attackedDamage).toBeGreaterThan(0);
});
