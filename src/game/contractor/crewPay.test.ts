import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { CREW_HOURS, clever, leadCrew, steady } from '../../../test/Foreman';
import { UNLIMITED_BUFF_ID } from './rows';

const STEP = 0.25;
/** 元 that the hours of a shift usually bring, and what the player puts into it. */
const USUAL = 540;
const BOND = 300;

it.each([
  { who: 'a steady player earns what the town pays for these hours', foreman: steady, from: 0.8, to: 1.2 },
  { who: 'a clever one about 40 % more', foreman: clever, from: 1.25, to: 1.55 },
])(
  '$who',
  async ({ foreman, from, to }) => {
    const pays: number[] = [];
    for (const seed of [1, 2, 3, 4]) pays.push(await leadCrew(await newGame({ slot: 1, day: 20, hour: 8, seed }), foreman));
    const part = pays.reduce((sum, pay) => sum + pay, 0) / pays.length / USUAL;
    expect(part, pays.join(' ')).toBeGreaterThan(from);
    expect(part, pays.join(' ')).toBeLessThan(to);
  },
  60_000,
);

it.each([1, 2, 3])('two good days make a storey of the long project, storey %i too, and each pays like other work', async (phase) => {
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
  while (mgrGameTimer.getHour() < 18 && play.dialogs().length === 1) {
    await play.live({ seconds: 2 * STEP });
    const { workers, hangingBaskets } = controller;
    for (const basket of hangingBaskets) if (basket.isFullLoad()) basket.clickFullLoad();
    const worn = workers.find(steady.sendsToRest);
    if (worn && !workers.some((one) => one.isStateRest())) worn.buttonRest.triggerOnTouchCallback({ isClick: () => true } as never);
    // The player has packed medicine for all illnesses.
    for (const worker of workers) if (worker.isInSick()) worker.addbuff(worker.isInCold() ? UNLIMITED_BUFF_ID.zqy : UNLIMITED_BUFF_ID.blg);
  }
  const bricks = controller.workers.reduce((sum, { movedBrickAmount }) => sum + movedBrickAmount, 0);
  const aDay = (USUAL / CREW_HOURS) * 10;
  expect(controller.curProgress).toBeGreaterThan(40);
  expect(controller.curProgress).toBeLessThan(65);
  // On a single day luck counts more than in the mean of four.
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeGreaterThan(0.7);
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeLessThan(1.3);
});
