import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [ADVICE, PAPER, HIRE, TEACH] = [209_003_010, 209_003_020, 209_003_030, 209_003_040];

it.each([1, 2] as const)(
  "the task card of life %i leads the player to the certificate and to the station's first employee",
  async (slot) => {
    const play = await newGame({ slot, day: 34, hour: 9, gold: 2000, fps: 20 });
    const { mgrExpress, mgrPlot, mgrGameTimer } = play.game;
    // Ends the first shifts before the test, because they explain the work.
    for (let shifts = 0; shifts < 2; shifts++) {
      mgrExpress.beginJob();
      mgrExpress.finishJob();
    }
    play.closeAll();
    const hand = new Townsman(onNoScreen(play));
    mgrPlot.unlockNewTaskId(ADVICE);
    await hand.ask('BuildingExpress', '您找我？');
    await hand.readStory();
    expect(mgrPlot.isTaskObtain(PAPER)).toBe(true);
    await hand.ask('BuildingInternetBar', '学驿站管理证[200块]');
    await play.live({ seconds: 3 });
    expect(mgrPlot.obtainTaskReward(PAPER)).toBe(HIRE);
    play.closeAll();
    mgrGameTimer.setDayAndTime(35, 9 * 3600);
    await hand.ask('BuildingExpress', '开工');
    await play.tap('vExpressStartDialog/buttonStart');
    await play.appears('vExpressGameDialog/buttonManage', 20);
    await play.tap('vExpressGameDialog/buttonManage');
    await play.tap('vExpressManageDialog/员工');
    await play.tap('vExpressManageDialog/招人');
    await play.tap('buttonHire');
    await play.tap('vAdRecruitDialog/button2');
    await play.live({ seconds: 1 });
    expect(mgrPlot.obtainTaskReward(HIRE)).toBe(TEACH);
  },
  120_000,
);
