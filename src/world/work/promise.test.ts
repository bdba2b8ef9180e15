import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { bodies, numberIn, Promised, risen, rising, states } from '../../../test/Promised';

const [AXE, LOG] = [10_040, 10_200];
interface Work {
  view: string;
  /** Begins a shift, and earns something in it. */
  begin(play: Play): void;
  exit?: string;
  leaves: string;
  bill: string;
}
const works: Record<string, Work> = {
  bricks: {
    view: 'vMoveBrickGameDialogV2',
    begin: (play) => {
      const { gameController } = play.view('vMoveBrickGameDialogV2');
      gameController.gameUsedDuration = 50;
      gameController.finishedOrders.push({ basketId: 1, reward: 40, exp: 5 });
    },
    leaves: '收工',
    bill: 'vMoveBrickOverDialog/buttonSure',
  },
  restaurant: {
    view: 'vPlateGameDialog',
    begin: (play) => void Object.assign(play.view('vPlateGameDialog').gameCtl, { gameUsedDuration: 70, allReward: 12 }),
    leaves: '确定',
    bill: 'vPlateOverDialog/buttonSure',
  },
  sorting: {
    view: 'vDiversionDialog',
    begin: (play) => play.view('vDiversionDialog').finishOne({ x: 0, y: 0 }, 0),
    leaves: '收工',
    bill: 'vDiversionOverDialog/buttonReward',
  },
  felling: {
    view: 'vFellingDialog',
    begin: (play) => play.view('vFellingDialog').playTakeWood(LOG, { x: 0, y: 0 }, 3),
    exit: 'buttonExit',
    leaves: '下山',
    bill: 'vFellingOverDialog/buttonSure',
  },
};
const said = (text: string, state: string) => numberIn(new RegExp(`${state}([^，。]+)`).exec(text)?.[1] ?? '0');

it.each([1, 2] as const)('leaving work early in life %s changes pay and body exactly as the player was told', async (slot) => {
  const play = await newGame({ slot, day: 3, hour: 10 });
  const { mgrBag, mgrJob, mgrAd, mgrDiversion, mgrGuide } = play.game;
  mgrGuide.forceFinishGuide(GUIDE.sorting);
  mgrDiversion.playStageGuideStory = (_stage, then) => then();
  mgrAd.AD_VIDEO_VALID_COUNT = 0;
  for (const job of [E_JOB_ID.moveBrick, E_JOB_ID.waiter, E_JOB_ID.diversion]) mgrJob.setJobUsed(job);
  mgrBag.addItemAmount(AXE, 1, '', false, { durability: 50 });
  const promised = new Promised(play);
  for (const [name, { view, begin, exit = 'buttonClose', leaves, bill }] of Object.entries(works))
    for (const who of Object.keys(bodies)) {
      // Closes a phone call that may have come since the last shift.
      play.closeAll();
      promised.begin(bodies[who]);
      await rising(play);
      await play.open(view);
      await play.live({ seconds: 2 });
      begin(play);
      promised.begin(bodies[who]);
      await play.tap(`${view}/${exit}`);
      const told = play.texts().find((text) => text.includes('用时'))!;
      await play.tap(`vPromptDialog/${leaves}`);
      await play.appears(bill, 20);
      await play.tap(bill);
      const body = states.map((state) => said(told, state));
      const [, pay] = /到手(\S+?)块/.exec(told) ?? [];
      promised.compare(`${name} ${who}`, pay ? numberIn(pay) : undefined, ...body);
      play.closeAll();
      expect(await rising(play), `${name} ${who}`).toEqual(risen(body));
    }
  expect(promised.broken).toEqual({});
});
