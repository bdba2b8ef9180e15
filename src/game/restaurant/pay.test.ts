import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { SteadyWaiter } from '../../../test/SteadyWaiter';
import type { vPlateGameDialog } from './views/vPlateGameDialog';

// Luck with the guests makes a quarter of a shift.
const SHIFTS = 12;
const FRAME = 1 / 20;

/** Runs in bursts, and takes the first tool that is offered. */
function beClever(view: vPlateGameDialog): void {
  const { gameCtl } = view;
  const [tool] = gameCtl.curShowingBuffIds;
  if (tool) {
    gameCtl.player.tryTakeBuff([tool], view.buttonTool1.node);
    gameCtl.clearPrepareBuffs();
  }
  view.bAccerate = gameCtl.player.isMoving() && view.curAcceEnergy > (view.bAccerate ? 5 : 40);
}

// Somebody steady earns what the town pays for his hours, within a fifth; being clever is worth something like 40 % more.
it.each([
  { title: 1, exp: 0, hours: 2, clever: false, from: 0.8, to: 1.2 },
  { title: 5, exp: 2000, hours: 1.5, clever: false, from: 0.8, to: 1.2 },
  { title: 10, exp: 12_000, hours: 1.25, clever: false, from: 0.8, to: 1.2 },
  { title: 1, exp: 0, hours: 2, clever: true, from: 1.25, to: 1.65 },
])(
  'a waiter of title $title, clever: $clever, earns $from to $to of the usual pay',
  async ({ title, exp, hours, clever, from, to }) => {
    const play = await newGame({ slot: 1, day: 3, hour: 11 });
    const { mgrAd, mgrJob, mgrPlate, mgrGameTimer } = play.game;
    mgrAd.AD_VIDEO_VALID_COUNT = 0;
    mgrJob.setJobUsed(E_JOB_ID.waiter);
    let earned = 0;
    for (let i = 0; i < SHIFTS; i++) {
      mgrPlate.setCurExp(exp);
      expect(mgrPlate.level).toBe(title);
      mgrGameTimer.setDayAndTime(3, 11 * 3600);
      await play.open('vPlateGameDialog');
      const view = play.view('vPlateGameDialog');
      const waiter = new SteadyWaiter(view.gameCtl);
      for (let time = 0; !view.bOver; time += FRAME) {
        if (time > 160) throw new Error('the shift does not end');
        if (clever) beClever(view);
        waiter.work(FRAME);
        await play.live({ seconds: FRAME });
      }
      earned += view.gameCtl.allReward;
      play.closeAll();
    }
    const usual = hours * mgrJob.getJobConfig(E_JOB_ID.waiter, title)!.baseRewardAmount;
    expect(earned / SHIFTS / usual).toBeGreaterThan(from);
    expect(earned / SHIFTS / usual).toBeLessThan(to);
  },
  120_000,
);
