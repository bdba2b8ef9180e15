import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { UNLIMITED_BUFF_ID } from './rows';
import type { MoveBrickWorker } from './site/MoveBrickWorker';
import { ENUM_WORKER_STATE, isTired } from './site/moods';
import type { vEngineeringMoveBrickDialog } from './views/vEngineeringMoveBrickDialog';

const { BOREDOM, WORK_TIRED2, WORK_TIRED3, WORK_NORMAL2 } = ENUM_WORKER_STATE;
const STEP = 0.25;
/** 元 for the six hours that a shift takes, and what one puts in. */
const USUAL = 540;
const BOND = 300;

interface Foreman {
  /** Seconds until he has seen a full basket, and a man who needs a rest. */
  sees: number;
  notices: number;
  sendsToRest: (worker: MoveBrickWorker) => boolean;
  /** Who gets a tool; he has handed out so many of this round. */
  gives: (hud: vEngineeringMoveBrickDialog, index: number, given: number) => MoveBrickWorker | undefined;
}
const steady: Foreman = {
  sees: 2.5,
  notices: 4,
  sendsToRest: ({ workerState }) => workerState === BOREDOM || workerState === WORK_TIRED3,
  gives: ({ controller }, _index, given) => (given < 1 ? controller.workers.find(({ workerState }) => isTired(workerState)) : undefined),
};
const clever: Foreman = {
  sees: 0.5,
  notices: 0,
  sendsToRest: ({ workerState, energy }) => workerState === WORK_TIRED2 || (workerState === WORK_NORMAL2 && energy < 4),
  gives: ({ controller: { workers }, curBuffDatas }, index) => {
    const { bPurify, addEnergyValue } = curBuffDatas[index]!;
    if (addEnergyValue > 0) return workers.find(({ workerState, energy }) => energy < (isTired(workerState) ? 60 : 12));
    if (bPurify) return workers.find(({ workerState }) => workerState === BOREDOM);
    return workers.find((worker) => !isTired(worker.workerState) && !worker.isHaveBuff() && worker.energy > 50);
  },
};

/** What is left of a shift for the player when he pays each man as much as he has carried. */
async function shift(foreman: Foreman, seed: number): Promise<number> {
  const play = await newGame({ seed });
  await play.scene('crewShift');
  await play.settle();
  const hud = play.view('vEngineeringMoveBrickDialog');
  const { controller } = hud;
  const since = new Map<object, number>();
  const lasts = (what: object, now: boolean): number => {
    if (!now) since.delete(what);
    else since.set(what, (since.get(what) ?? 0) + STEP);
    return since.get(what) ?? 0;
  };
  let [round, given] = [-1, 0];
  while (!play.dialogs().includes('vEngineeringMoveBrickResultDialog')) {
    await play.live({ seconds: STEP });
    for (const basket of controller.hangingBaskets) if (lasts(basket, basket.isFullLoad()) > foreman.sees) basket.clickFullLoad();
    for (const worker of controller.workers) {
      const waits = lasts(worker, foreman.sendsToRest(worker)) > foreman.notices;
      if (waits && !controller.workers.some((one) => one.isStateRest())) worker.buttonRest.triggerOnTouchCallback({ isClick: () => true } as never);
    }
    if (round !== hud.curBuffRound) [round, given] = [hud.curBuffRound, 0];
    for (const [i, tool] of hud.curBuffDatas.entries()) {
      const worker = hud.usedBuffIndexs.includes(i) ? undefined : foreman.gives(hud, i, given);
      if (!worker) continue;
      hud.useTool(i);
      worker.addbuff(tool.id);
      given++;
    }
  }
  const bricks = [...hud.movedByWorkers.values()].reduce((sum, count) => sum + count, 0);
  return (6 - 1) * bricks - hud.engineeringCost - BOND;
}

it.each([
  { who: 'a steady player earns what the town pays for these hours', foreman: steady, from: 0.8, to: 1.2 },
  { who: 'a clever one about 40 % more', foreman: clever, from: 1.25, to: 1.55 },
])(
  '$who',
  async ({ foreman, from, to }) => {
    const pays: number[] = [];
    for (const seed of [1, 2, 3, 4]) pays.push(await shift(foreman, seed));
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
    // He has packed for every weather.
    for (const worker of workers) if (worker.isInSick()) worker.addbuff(worker.isInCold() ? UNLIMITED_BUFF_ID.zqy : UNLIMITED_BUFF_ID.blg);
  }
  const bricks = controller.workers.reduce((sum, { movedBrickAmount }) => sum + movedBrickAmount, 0);
  const aDay = (USUAL / 6) * 10;
  expect(controller.curProgress).toBeGreaterThan(40);
  expect(controller.curProgress).toBeLessThan(65);
  // A single day: luck has more to say than in the mean of four.
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeGreaterThan(0.7);
  expect((6 * bricks - 3 * 60 - BOND) / aDay).toBeLessThan(1.3);
});
