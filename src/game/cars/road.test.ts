/*
 * Plays the road test without a screen and checks the score that reaches `finishTest` and the tips
 * shown on the way. The tests share one game, and its `finishTest` is replaced so that results
 * land in `reported`. Before each test the lists are emptied and dialogs closed, so every test
 * begins by opening its own dialog and driver. Real exams are checked by their reported result,
 * practice drives by the verdicts of single course items.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { comeIn, driveOverRoad, SteadyDriver, turnBack } from '../../../test/SteadyDriver';
import type { DrivingTest3Controller } from './road/DrivingTest3Controller';

let play: Play;
/**
 * Pairs of score and `bSimple`: `[100, false]` is a full pass of the normal test, `[0, true]` a
 * failed easy one.
 */
const reported: [number, boolean][] = [];
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 19, hour: 11 });
  play.game.mgrDrivingTest.finishTest = (score, bSimple) => void reported.push([score, bSimple]);
});
beforeEach(() => {
  reported.length = 0;
  play.tips.length = 0;
  play.closeAll();
});
const open = (view: string, context: object) => SteadyDriver.in(play, view, context);

it('the road test is passed by driving slowly, tapping the brake in time and signalling long enough', async () => {
  const driver = await open('vDrivingTest3Dialog', {});
  await driveOverRoad(play, driver);
  await play.live({ seconds: 1 });
  expect([play.tips, reported]).toEqual([[], [[100, false]]]);
}, 120_000);

it('the easy road test is passed by driving there and back', async () => {
  const driver = await open('vDrivingTest3EasyDialog', {});
  await play.tap('buttonSafetyBelt');
  await driver.shift('D');
  // The start is judged at the moment when the gear is D and the accelerator is pressed, so belt
  // and left signal must both be on before the first `drive`.
  driver.signal('left');
  await driver.drive('330,-126', 26);
  driver.signal('none');
  await driver.drive('2470,-126', 26);
  await play.tap('nodeBrakePedal');
  await turnBack(driver);
  await driver.drive('6500,126 6080,126', 26);
  await driver.drive('5900,104 5720,62 5500,45 5200,42', 26);
  await driver.drive('4420,42 4250,80 4130,116 4020,126 3360,126', 26);
  await comeIn(play, driver);
  await play.live({ seconds: 1 });
  expect([play.tips, reported]).toEqual([[], [[100, true]]]);
}, 120_000);

// Three failures in a row: the first leads to the free retry, the second to the video offer, and
// only the third is reported.
it('a failed road test offers a free retry and one for a video, and then records one failure', async () => {
  play.game.mgrAd.preCheckCanTriggerAdEvent = () => true;
  // The ticket pays for the video event through the 用券 button further down.
  play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FREE_AD_TICKET, 1, '');
  const driver = await open('vDrivingTest3EasyDialog', {});
  // Fails the start on purpose: D and accelerator without the belt cost all 100 points.
  const forget = async () => {
    await driver.shift('D');
    driver.car.bActiveAccelerate = true;
    await play.step(0.5);
  };
  await forget();
  expect(play.tips[0]).toBe('未系安全带, 扣100分');
  await play.tap('vPromptDialog/开始');
  await forget();
  await play.tap('vPromptDialog/立即获取');
  await play.tap('vPromptDialog/用券');
  await play.step(0.5);
  // After the paid retry the car stands still and nothing is reported yet, because a failure is
  // recorded only when no attempt is left.
  expect([driver.car.curSpeed, reported]).toEqual([0, []]);
  await forget();
  await play.live({ seconds: 2 });
  expect(reported).toEqual([[0, true]]);
});

it('late braking and speeding at the bus stop are faults, but practice goes on', async () => {
  const driver = await open('vDrivingTest3Dialog', { bSimulation: true });
  const { busStop } = (driver.view as unknown as { ruleController: DrivingTest3Controller }).ruleController;
  await play.tap('buttonSafetyBelt');
  await driver.shift('D');
  driver.signal('left');
  // 34 is above the bus stop's limit of 30, and the brake isn't touched before the slow part
  // begins.
  await driver.drive('330,-126 700,-126', 34);
  // This tap comes too late. `hitTheBrakes` changes a verdict only while it is 'none', so the
  // 'fail' stays.
  await play.tap('nodeBrakePedal');
  expect([busStop.hitTheBrakesState, busStop.speedDecelerationState]).toEqual(['fail', 'fail']);
  await driver.drive('1000,-126', 20);
  expect({ busStop: busStop.notCrimping, questionOpen: play.shows('vPromptDialog'), tips: play.tips }).toEqual({
    busStop: 'success',
    questionOpen: false,
    tips: [],
  });
});

it("the car's heading is judged right after two full turns, and a collision is named", async () => {
  const driver = await open('vDrivingTest3Dialog', { bSimulation: true });
  const { straight } = (driver.view as unknown as { ruleController: DrivingTest3Controller }).ruleController;
  const { body } = driver.car;
  await play.tap('buttonSafetyBelt');
  await driver.shift('D');
  // -90 - 720 = -810 degrees is the same heading as -90, so the straight stretch has to compare
  // angles without regard to full turns.
  body.setPosition(6020, -126).angle = -90 - 720;
  await driver.drive('6700,-126', 26);
  expect([straight.straightState, straight.notCrimping]).toEqual(['success', 'success']);
  body.setPosition(5700, 126).angle = 90;
  driver.car.bActiveAccelerate = true;
  await play.step(3);
  // The car began at x = 5700 and must not get past 5500. The text is the advice that belongs to
  // `MSG_HIT_OBSTACLE`.
  expect([body.x > 5500, play.texts().includes('那个东西没动，是你动了。')]).toEqual([true, true]);
});
