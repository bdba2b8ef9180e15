/*
 * Plays whole drives over the practice ground in a headless game and checks the tips, the recorded
 * results and the controls on the panel. One game serves the whole suite, so its clock and its
 * completed guides carry over from case to case. The replaced finishTest collects each result as a
 * pair of score and easy flag, and before each case the results, the tips and the open dialogs are
 * cleared.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { driveOverYard, SteadyDriver } from '../../../test/SteadyDriver';

let play: Play;
const reported: [number, boolean][] = [];
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 15, hour: 11 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.drivingPanel);
  play.game.mgrDrivingTest.finishTest = (score, bSimple) => void reported.push([score, bSimple]);
});
const open = (view: string, context: object) => SteadyDriver.in(play, view, context);

beforeEach(() => {
  // Emptied in place, because the replaced finishTest pushes into this same array.
  reported.length = 0;
  play.tips.length = 0;
  play.closeAll();
});

it('a drive without faults ends with all points, and is recorded once', async () => {
  const driver = await open('vDrivingTest2Dialog', {});
  await driveOverYard(play, driver);
  await play.live({ seconds: 1 });
  // The exact list also proves that no tip about a fault came between the five manoeuvres.
  expect(play.tips).toEqual(['直角转弯', '侧方停车', '倒车入库', '连续弯道', '终点'].map((title) => `进入${title}!`));
  expect(reported).toEqual([[100, false]]);
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 1 });
  // The count is still 1, so confirming the prompt does not report the result a second time.
  expect([play.shows('nodeSteeringWheel'), reported.length]).toEqual([false, 1]);
}, 60_000);

it('driving off without a belt fails the test, and after the free retry the test is lost', async () => {
  const driver = await open('vDrivingTest2EasyDialog', {});
  const go = async () => {
    await driver.shift('D');
    driver.car.bActiveAccelerate = true;
    await play.step(0.3);
  };
  await go();
  expect(play.tips).toContain('未系安全带, 扣100分');
  await play.tap('vPromptDialog/开始');
  await play.step(0.5);
  // The retry puts the car back as buildYard placed it: standing, in P, and turned by its
  // initAngle of 180.
  expect({ gear: driver.car.gearState, speed: driver.car.curSpeed, angle: driver.car.body.angle }).toEqual({ gear: 'P', speed: 0, angle: 180 });
  await go();
  await play.live({ seconds: 2 });
  expect(reported).toEqual([[0, true]]);
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 1 });
  expect([play.shows('nodeSteeringWheel'), reported.length]).toEqual([false, 1]);
});

it('a test that runs out of time is failed, and on a slow phone its time runs slower', async () => {
  await open('vDrivingTest2Dialog', {});
  // With ten frames a second the car drives at a third of its speed.
  await play.live({ minutes: 15 });
  // 15 minutes are 900 seconds, which at a third count as about 300, just the wholeTime of the
  // exam. The next minute adds about 20 more and goes over it.
  expect(play.shows('vPromptDialog')).toBe(false);
  await play.live({ minutes: 1 });
  await play.tap('vPromptDialog/开始');
  await play.live({ minutes: 16 });
  expect(reported).toEqual([[0, false]]);
});

it('practice ends in the evening, and has no result', async () => {
  play.game.mgrGameTimer.setDayAndTime(15, 20.9 * 3600);
  const driver = await open('vDrivingTest2Dialog', { bSimulation: true });
  driver.car.bActiveAccelerate = true;
  await driver.shift('D');
  await play.live({ seconds: 3 });
  // The car drove off without a belt, as in the case that fails above, but in practice no tip
  // about lost points appears.
  expect(play.tips).toEqual([]);
  await play.live({ seconds: 10 });
  await play.appears('vPromptDialog/教练');
  await play.tap('vPromptDialog/确定');
  await play.live({ seconds: 1 });
  expect(play.dialogs()).not.toContain('vDrivingTest2Dialog');
  expect(reported).toEqual([]);
});

it('the panel is explained once, while the time stands still', async () => {
  const { mgrGuide, mgrGameTimer } = play.game;
  // Takes back the forceFinishGuide of beforeAll; a completed guide would not be started again
  // when the drive opens.
  delete mgrGuide.completedGuideIds[108];
  mgrGameTimer.setDayAndTime(16, 11 * 3600);
  await open('vDrivingTest2Dialog', { bSimulation: true });
  const time = mgrGameTimer.getTodayTime();
  for (let step = 0; step < 4; step++) {
    await play.live({ seconds: 1 });
    expect([mgrGuide.isStepGuiding(GUIDE.drivingPanel, step), mgrGameTimer.getTodayTime()]).toEqual([true, time]);
    await play.tap('我知道了');
  }
  await play.live({ seconds: 1 });
  expect([mgrGuide.isGuideCompleted(GUIDE.drivingPanel), mgrGameTimer.getTodayTime() > time]).toEqual([true, true]);
});

it('the steering wheel turns by finger and by key, and returns to the middle', async () => {
  const driver = await open('vDrivingTest2Dialog', { bSimulation: true });
  const wheel = driver.view.nodeSteeringWheel;
  await play.drag('buttonGearP', { x: 0, y: -88 });
  expect(driver.car.gearState).toBe('D');
  await play.key('arrowup', 0.5);
  expect(driver.car.speedPerHour).toBeGreaterThan(3);
  // The finger goes from the top of the wheel down its right side.
  const { x, y } = wheel.toWorld();
  await play.drag({ x, y: y + 70 }, { x: 70, y: -70 }, 0.3);
  expect(wheel.angle).toBeLessThan(-40);
  await play.step(1.5);
  expect(Math.abs(wheel.angle)).toBeLessThan(2);
  await play.key('a', 0.5);
  // Turning left counts as positive, so the finger's turn to the right above gave a negative
  // angle.
  expect(wheel.angle).toBeGreaterThan(250);
  await play.tap('buttonGearR');
  // The car is still rolling, so the tap on R is refused: the gear stays in D and only the tip
  // appears.
  expect([driver.car.gearState, play.tips]).toEqual(['D', ['刹车到车速为0, 才能换挡!']]);
});
