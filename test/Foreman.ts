import { GUIDE } from '@/cfgIds';
import type { MoveBrickWorker } from '@/game/contractor/site/MoveBrickWorker';
import { ENUM_WORKER_STATE, isTired } from '@/game/contractor/site/moods';
import type { vEngineeringMoveBrickDialog } from '@/game/contractor/views/vEngineeringMoveBrickDialog';
import type { Play } from '@/headless';

const { BOREDOM, WORK_TIRED2, WORK_TIRED3, WORK_NORMAL2 } = ENUM_WORKER_STATE;
const STEP = 0.25;
/** `CREW_HOURS`: hours of a shift. `BOND`: 元 that the player pays before it. */
export const CREW_HOURS = 6;
const BOND = 300;

/** A player who leads three workers on the site. */
export interface Foreman {
  /** `sees`: seconds until the player notices a full basket. `notices`: seconds until the player notices a worker who needs a rest. */
  sees: number;
  notices: number;
  sendsToRest: (worker: MoveBrickWorker) => boolean;
  /** Returns the worker who gets the tool `index`, after `given` tools of this round. */
  gives: (hud: vEngineeringMoveBrickDialog, index: number, given: number) => MoveBrickWorker | undefined;
  /** Whether the player blows the horn. Asked only while the horn is ready. */
  shouts: (workers: readonly MoveBrickWorker[]) => boolean;
}
/** Sends off full baskets, and does nothing else for the workers. */
export const tapper: Foreman = { sees: 1, notices: 0, sendsToRest: () => false, gives: () => undefined, shouts: () => false };
export const steady: Foreman = {
  sees: 2.5,
  notices: 4,
  sendsToRest: ({ workerState }) => workerState === BOREDOM || workerState === WORK_TIRED3,
  gives: ({ controller }, _index, given) => (given < 1 ? controller.workers.find(({ workerState }) => isTired(workerState)) : undefined),
  shouts: () => false,
};
export const clever: Foreman = {
  sees: 0.5,
  notices: 0,
  sendsToRest: ({ workerState, energy }) => workerState === WORK_TIRED2 || (workerState === WORK_NORMAL2 && energy < 4),
  gives: ({ controller: { workers }, curBuffDatas }, index) => {
    const { bPurify, addEnergyValue } = curBuffDatas[index]!;
    if (addEnergyValue > 0) return workers.find(({ workerState, energy }) => energy < (isTired(workerState) ? 60 : 12));
    if (bPurify) return workers.find(({ workerState }) => workerState === BOREDOM);
    return workers.find((worker) => !isTired(worker.workerState) && !worker.isHaveBuff() && worker.energy > 50);
  },
  shouts: (workers) => workers.every(({ workerState, energy }) => !isTired(workerState) && energy > 40),
};

/** Sends the workers to rest in turn, one every `everySeconds`, without looking at them. Blows the horn whenever it is ready. */
export const blind = (everySeconds: number): Foreman => {
  let asked = 0;
  return {
    sees: 1,
    notices: 0,
    sendsToRest: () => {
      const [frame, man] = [Math.floor(asked / 3), asked % 3];
      asked++;
      const turn = (frame * STEP) / everySeconds;
      return turn >= 1 && Number.isInteger(turn) && turn % 3 === man;
    },
    gives: () => undefined,
    shouts: () => true,
  };
};

/** Plays a shift, and returns the 元 left for the player if each worker is paid for the bricks that they have carried. */
export async function leadCrew(play: Play, foreman: Foreman): Promise<number> {
  const { mgrContracter, mgrGuide } = play.game;
  for (const id of [1, 2, 3]) mgrContracter.invitedWorker(id);
  mgrGuide.forceFinishGuide(GUIDE.crew);
  await play.open('vEngineeringMoveBrickDialog');
  const hud = play.view('vEngineeringMoveBrickDialog');
  hud.begin();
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
      if (waits && !controller.workers.some((one) => one.isStateRest())) worker.onTouchButtonRest();
    }
    if (hud.buttonHorn.node.active && foreman.shouts(controller.workers)) hud.onTouchButtonHorn();
    if (hud.nodeNewTools.active) hud.onTouchButtonNewTools();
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
