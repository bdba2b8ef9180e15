import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';

const [ROOF, NOTICE] = [3202, 'vRecruitDialog/长期工程'];
const site = (play: Play) => play.view('vEngineeringLongTermDialog');

/** Whether the notice for the long project hangs on any page of the job board. */
async function findNotice(play: Play): Promise<boolean> {
  await play.open('vRecruitDialog');
  for (let page = 0; page < 5 && !play.shows(NOTICE); page++)
    if (play.shows('vRecruitDialog/buttonRight')) await play.tap('vRecruitDialog/buttonRight');
  return play.shows(NOTICE);
}
/** Goes from the job board to the site, without any tools. */
async function goToWork(play: Play): Promise<void> {
  await play.tap(NOTICE);
  await play.tap('vContractorLongTermStartDialog/buttonStart');
  await play.tap('vEngineeringLongTermSelectDialog/buttonOk');
  await play.live({ seconds: 1 });
  await play.tap('vEngineeringLongTermDialog/buttonStart');
}

it('the long project is built one day at a time from the board, and each day pays for its own bricks', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 8, gold: 5000 });
  const { mgrContracter, mgrPlot, mgrGameTimer, mgrGuide } = play.game;
  for (const guide of [GUIDE.opening, GUIDE.firstJob]) mgrGuide.forceFinishGuide(guide);
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  for (const task of [3201, ROOF]) mgrPlot.unlockNewTaskId(task);
  for (const phase of [1, 2, 3]) {
    mgrGameTimer.setDayAndTime(20 + phase, 8 * 3600);
    expect([await findNotice(play), mgrContracter.getCurLongTermPhase()]).toEqual([true, phase]);
    mgrContracter.debugSetProgress(97);
    const gold = play.gold;
    await goToWork(play);
    expect(play.texts()).toContain(`工程${phase}阶段`);
    for (let seconds = 0; !play.shows('vEngineeringLongTermResultDialog/buttonConfrim'); seconds++) {
      expect(seconds, play.dialogs().join()).toBeLessThan(120);
      for (const basket of site(play).controller.hangingBaskets) if (basket.isFullLoad()) await play.tap(basket.nodeRes.toWorld({ x: 0, y: 30 }));
      // The reward for the roof is shown before the wages.
      if (play.shows('vGotItemDialog/收下')) await play.tap('vGotItemDialog/收下');
      await play.live({ seconds: 1 });
    }
    const bricks = [...site(play).movedByWorkers.values()].reduce((sum, count) => sum + count, 0);
    await play.tap('vEngineeringLongTermResultDialog/buttonConfrim');
    await play.tap('vPromptDialog/确认分配');
    await play.live({ seconds: 4 });
    expect(play.gold - gold, `phase ${phase}`).toBe(6 * bricks - 180 - 300 + (phase === 3 ? 2000 : 0));
    play.closeAll();
    expect(await findNotice(play), 'one day is enough for today').toBe(false);
    play.closeAll();
  }
  expect([mgrContracter.isFinishLongTermEngineering(), mgrPlot.isTaskFinished(ROOF)]).toEqual([true, true]);
  mgrGameTimer.setDayAndTime(30, 8 * 3600);
  expect(await findNotice(play), 'the house stands').toBe(false);
}, 60_000);
