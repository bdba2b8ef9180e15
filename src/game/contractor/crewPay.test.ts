/*
 * Measures whether work with the crew pays as intended, by letting simulated leaders play whole
 * shifts and comparing their pay with USUAL. Fixed seeds make the luck repeatable, and the bounds
 * are ranges because the pay varies with the seed and the way of leading. Two further tests watch
 * the screens during play: one compares progress and profit with the bricks sent, the other plays
 * a day of the long project by hand.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { blind, CREW_HOURS, clever, type Foreman, leadCrew, steady, tapper } from '../../../test/Foreman';
import { UNLIMITED_BUFF_ID } from './rows';

const STEP = 0.25;
/** `USUAL`: 元 that a shift usually brings. `BOND`: 元 that the player puts into a shift. */
const USUAL = 540;
const BOND = 300;

/**
 * Returns the mean of three shifts. Every leader gets the same three seeds, so their pays can be
 * compared.
 */
async function payOf(foreman: Foreman): Promise<number> {
  const pays: number[] = [];
  for (const seed of [1, 2, 3]) pays.push(await leadCrew(await newGame({ slot: 1, day: 20, hour: 8, seed }), foreman));
  return pays.reduce((sum, pay) => sum + pay, 0) / pays.length;
}

it('a careful leader earns the usual pay, and a clever one much more than one with a fixed routine', async () => {
  // Against 540 元, the tapper has to earn more than 405 and the steady leader between 540 and 702.
  // The clever one is measured against the steady one, and the fixed routine against the clever
  // one.
  const [taps, goesRound, cares, leads] = [await payOf(tapper), await payOf(blind(8)), await payOf(steady), await payOf(clever)];
  const pays = [taps, goesRound, cares, leads].join(' ');
  expect(taps / USUAL, pays).toBeGreaterThan(0.75);
  expect(cares / USUAL, pays).toBeGreaterThan(1);
  expect(cares / USUAL, pays).toBeLessThan(1.3);
  expect(leads / cares, pays).toBeGreaterThan(1.25);
  expect(leads / cares, pays).toBeLessThan(1.6);
  expect(goesRound / leads, pays).toBeLessThan(0.7);
});

it('even a leader who is slow to see full baskets earns what the offer promises', async () => {
  const pay = (await payOf({ ...tapper, sees: 18 })) / CREW_HOURS;
  const { mgrContracter } = (await newGame({ slot: 1 })).game;
  // The first number in the text of the offer is taken as the lowest pay for an hour, which is why
  // the pay of the shift is divided by its hours.
  const [least] = mgrContracter.tellPay().match(/\d+/g)!.map(Number);
  expect(pay / least!, String(pay)).toBeGreaterThan(1);
  expect(pay / least!, String(pay)).toBeLessThan(1.3);
});

it('progress keeps pace with the bricks, and the profit on the screen begins as a loss of the money put in', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 8, seed: 5, gold: BOND });
  play.game.mgrContracter.payBond(BOND, '');
  // The id is left out so that rows 1 and 2 take over the contents of row 3 but keep their own
  // ids.
  const { id: _, ...threeKinds } = play.table('contracter_move_brick_stage_db')[3]!;
  for (const id of [1, 2]) play.changeRow('contracter_move_brick_stage_db', id, threeKinds);
  let [least, first] = [100, ''];
  await leadCrew(play, {
    ...tapper,
    // Used here to look at the game during the shift; returning false means that the leader never
    // shouts.
    shouts: () => {
      const hud = play.view('vEngineeringMoveBrickDialog');
      first ||= hud.labelProfit.string;
      const { controller } = hud;
      const sent = controller.finishedOrders
        .flatMap(({ orderItems }) => [...orderItems.values()])
        .reduce((sum, { needAmount }) => sum + needAmount, 0);
      // Two bricks should make one percent. With 40 bricks sent, 20 % is expected, so a progress
      // of 16 gives −4, still within the 6 allowed. The smallest difference of the whole shift is
      // kept.
      if (sent > 0) least = Math.min(least, controller.curProgress - sent / 2);
      return false;
    },
  });
  // Up to 10 元 may already have come in when the label is first read, so anything from −300 to
  // −290 is accepted.
  expect(first).toMatch(/^−(300|29\d)元$/);
  expect(least, 'percent behind the bricks').toBeGreaterThan(-6);
}, 60_000);

it.each([1, 2, 3])('two good days finish storey %i of the long project, and pay like other work', async (phase) => {
  const play = await newGame({ slot: 1, day: 20, hour: 8, seed: phase });
  const { mgrContracter, mgrGameTimer } = play.game;
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  mgrContracter.setLongTermPhase(phase);
  await play.open('vEngineeringLongTermDialog');
  await play.tap('vEngineeringLongTermSelectDialog/buttonOk');
  await play.live({ seconds: 1 });
  await play.tap('vEngineeringLongTermDialog/buttonStart');
  const { controller, movedByWorkers } = play.view('vEngineeringLongTermDialog');
  expect([...movedByWorkers.values()]).toEqual([0, 0, 0]);
  // The day ends at 18:00, or earlier if another dialog opens or this one closes.
  while (mgrGameTimer.getHour() < 18 && play.dialogs().length === 1) {
    await play.live({ seconds: 2 * STEP });
    const { workers, hangingBaskets } = controller;
    for (const basket of hangingBaskets) if (basket.isFullLoad()) basket.clickFullLoad();
    const worn = workers.find(steady.sendsToRest);
    // Only one worker rests at a time, so the others keep the work going.
    if (worn && !workers.some((one) => one.isStateRest())) worn.onTouchButtonRest();
    // The player has packed medicine for every illness.
    for (const worker of workers) if (worker.isInSick()) worker.addbuff(worker.isInCold() ? UNLIMITED_BUFF_ID.zqy : UNLIMITED_BUFF_ID.blg);
  }
  const bricks = controller.workers.reduce((sum, { movedBrickAmount }) => sum + movedBrickAmount, 0);
  // The usual pay for an hour times the ten hours from 8:00 to 18:00.
  const aDay = (USUAL / CREW_HOURS) * 10;
  // One day has to bring roughly half of the storey, so that two good days can finish it.
  expect(controller.curProgress).toBeGreaterThan(40);
  expect(controller.curProgress).toBeLessThan(65);
  // Luck counts more on a single day than in a mean.
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeGreaterThan(0.7);
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeLessThan(1.3);
});
