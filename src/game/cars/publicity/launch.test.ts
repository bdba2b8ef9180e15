/*
 * Checks the stages, votes and prizes of the launch by moving the device's clock. All tests share
 * one game, and only dialogs and clock are reset between them. The host's date and the time of the
 * launch carry over, so the order of the tests matters.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const START = 'car_publicize_start_time';
const [SEDAN, JEEP, NINE] = [10000851, 10000852, 118006003];
let play: Play;
const now = Date.parse('2026-05-01T12:00:00');
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 30, hour: 9, now });
});
beforeEach(() => {
  play.closeAll();
  play.machine.setDate(now);
});
const after = (hours: number) => play.machine.setDate(now + 3_600_000 * hours);
const stage = () => play.game.mgrCar.getPublicizeProgress();

it('stages of the launch follow the date of the host, to the second', () => {
  const { mgrCop } = play.game;
  mgrCop.setRemoteValue(START, '2026-05-01 12:00:00');
  // The first stage lasts 0.15 hours and the first three together one hour. A stage still holds at
  // its very end: 0.15 gives 1, and 3.6 seconds later, at 0.151, it is 2. Times before the start
  // count as stage 1.
  const seen = [-1, 0.15, 0.151, 0.75, 1, 1.001, 500].map((hours) => {
    after(hours);
    return stage().stage;
  });
  expect(seen).toEqual([1, 1, 2, 2, 3, 4, 4]);
  after(0.5);
  expect(stage().progress).toBeCloseTo(0.5);
  mgrCop.setRemoteValue(START, 'one day');
  expect(stage()).toEqual({ stage: 4, progress: 0 });
});

it('without a date from the host, the launch begins when the player gets the licence', () => {
  const { mgrCop, mgrCar } = play.game;
  mgrCop.setRemoteValue(START, '0');
  // Holds only while nothing has launched yet, so this test must come before the others that call
  // `launch`.
  expect(stage().stage).toBe(4);
  mgrCar.launch();
  after(0.3);
  // The second call must not move the start: 0.3 hours after the first is stage 2, whereas a new
  // start would give stage 1.
  mgrCar.launch();
  expect(stage().stage).toBe(2);
});

it("the launch is among the town's events from the licence until the cars are sold", () => {
  const { mgrCop, mgrDrivingTest, mgrNewActivity } = play.game;
  mgrCop.setRemoteValue(START, '0');
  // Uses the launch time that the test before has left. After 0.3 hours the launch is running;
  // after 2 it is in the fourth stage, so the licence no longer helps.
  const seen = ['TEST4', 'PASSED'].flatMap((state) =>
    [0.3, 2].map((hours) => {
      mgrDrivingTest.state = state as typeof mgrDrivingTest.state;
      after(hours);
      return mgrNewActivity.isButtonActive('SPARKCAR');
    }),
  );
  expect(seen).toEqual([false, false, true, false]);
});

it('the percentage of votes changes evenly from one full hour to the next', () => {
  const { mgrCop, mgrCar } = play.game;
  mgrCop.setRemoteValue(START, '2026-05-01 12:00:00');
  const at = (hours: number) => {
    after(hours);
    return mgrCar.getAllPlayerSelectPercent(SEDAN, 0, 0);
  };
  const [first, half, next] = [at(0), at(0.5), at(1)];
  expect(half).toBeCloseTo((first + next) / 2);
  // The clock still stands at one hour from the last `at`, so `next` is the share to compare with.
  expect(mgrCar.getAllPlayerSelectPercent(SEDAN, 0, 1)).toBeCloseTo(100 - next);
});

it('a guess wins a prize once, if both answers are right and the player has handed it in', async () => {
  const { mgrCar, mgrBag } = play.game;
  mgrCar.debugPublicizeProgress(2);
  await play.open('vCarPublicizeDialog');
  await play.tap('buttonGuess');
  const held = mgrBag.getItemAmount(NINE);
  expect(play.tips.at(-1)).toBe('两题都选了才算数!');
  await play.tap('嘭，很贵');
  await play.tap('引擎盖底下');
  await play.tap('buttonGuess');
  // Tapped after the guess was handed in, so the first answer, 0, has to stay.
  await play.tap('哐，很便宜');
  expect([mgrCar.getGuessResult(SEDAN, 0), play.texts().includes('已竞猜')]).toEqual([0, true]);
  mgrCar.setGuessResult(JEEP, 0, 0);
  mgrCar.setGuessResult(JEEP, 1, 0);
  mgrCar.sureGuess(JEEP);
  mgrCar.debugPublicizeProgress(3);
  await play.live({ seconds: 2 });
  await play.appears('vCarDisassembleResultDialog', 5);
  expect(mgrBag.getItemAmount(NINE)).toBe(held + 1);
  play.closeAll();
  // Opening the hall pays out right guesses, so a second visit must bring neither the result
  // dialog nor another coupon.
  play.game.mgrDirector.openDialog('vCarPublicizeDialog');
  await play.live({ seconds: 2 });
  expect([play.dialogs(), mgrBag.getItemAmount(NINE)]).toEqual([['vCarPublicizeDialog'], held + 1]);
});

it("the launch begins again if the device's clock was thirty days ahead", () => {
  play.game.mgrCop.setRemoteValue(START, '0');
  play.game.mgrCar.launch();
  // Goes back 720 hours, which puts the saved launch in the future. Reading the stage then starts
  // the launch anew, and 0.3 hours later it is in stage 2.
  after(-720);
  expect(stage()).toEqual({ stage: 1, progress: 0 });
  after(-719.7);
  expect(stage().stage).toBe(2);
});
