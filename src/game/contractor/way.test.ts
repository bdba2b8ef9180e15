import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const MORNING = 7.2;

/** Finds all four faults on the paper. */
async function passExam(play: Play): Promise<void> {
  for (const spot of [1, 2, 3, 4, 5, 6, 7]) if (play.shows(`buttonWrong${spot}`)) await play.tap(`buttonWrong${spot}`);
  await play.tap('buttonHand');
  await play.tap('vPromptDialog/是');
  await play.appears('vTestContractorResultDialog/buttonClose');
  await play.step(1);
  await play.tap('vTestContractorResultDialog/buttonClose');
}

it.each([
  { who: 'the son', slot: 1, day: 16, before: 1682 },
  { who: 'the sister', slot: 2, day: 23, before: 30_000_370 },
] as const)(
  '$who is invited, passes the exam, finds three workers and reaches the first site',
  async ({ slot, day, before }) => {
    const play = await newGame({ slot, day, hour: MORNING, gold: 500 });
    const { mgrPlot, mgrContracter, mgrMoveBrick, mgrGameTimer, mgrGuide } = play.game;
    const hand = new Townsman(onNoScreen(play));
    mgrMoveBrick.setCurExp(1000);
    // Skips the lesson about the job board.
    mgrGuide.forceFinishGuide(GUIDE.firstJob);
    expect(mgrPlot.isTaskObtain(3001)).toBe(false);
    mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(before)!);
    await play.appears('vSeriesTaskReceiveDialog/buttonAccept', 10);
    await play.tap('vSeriesTaskReceiveDialog/buttonAccept');
    await play.live({ seconds: 3 });
    const hired = () => mgrContracter.getStayingWorkerIds();
    /** Finishes a step, and takes its reward if no talk has given it to the player. */
    const done = async (step: number) => {
      mgrPlot.obtainTaskReward(step);
      expect(mgrPlot.isTaskObtain(step + 1), `after ${step}`).toBe(true);
      mgrGameTimer.setDayAndTime(day, MORNING * 3600);
      await play.live({ seconds: 1 });
      while (await hand.tapWhere('vGotItemDialog/收下')) await play.live({ seconds: 1 });
    };

    const readNotice = async (title: string) => {
      await play.open('vRecruitDialog');
      for (let page = 0; page < 5 && !play.shows(`vRecruitDialog/${title}`); page++) await play.tap('vRecruitDialog/buttonRight');
      await play.tap(`vRecruitDialog/${title}`);
    };

    await hand.ask('BuildingConstrabutionSite', '考包工证');
    await passExam(play);
    await hand.readStory();
    expect([hired(), mgrContracter.isUnlockWorkerCircle()]).toEqual([['1'], true]);
    await done(3001);
    await hand.ask('NPCBrickWorker3', '跟我干吧');
    await hand.readStory();
    await done(3002);
    await hand.ask('BuildingConstrabutionSite', '闵师傅在吗');
    await hand.readStory();
    expect(hired()).toEqual(['1', '3', '4']);
    await done(3003);
    await done(3004);

    await readNotice('带队搬砖');
    await play.appears('vContractorStartDialog/buttonStart');
    await play.live({ seconds: 1 });
    expect(play.texts()).toEqual(expect.arrayContaining(['石大勇', '高老三', '闵师傅', '300']));
    await play.tap('vContractorStartDialog/buttonClose');
    mgrContracter.finishJob(600, 21_600);
    expect(mgrPlot.obtainTaskReward(3005)).toBe(0);
    expect({ taskRuns: mgrPlot.isTaskExecuting(3201), longJobShown: mgrContracter.isShowLongTermJob(), jobShown: mgrContracter.isShowJob() }).toEqual(
      { taskRuns: true, longJobShown: true, jobShown: false },
    );

    // The long project is on the board the next morning.
    play.closeAll();
    mgrGameTimer.setDayAndTime(day + 1, MORNING * 3600);
    await play.live({ seconds: 1 });
    play.closeAll();
    await readNotice('长期工程');
    await play.tap('vContractorLongTermStartDialog/buttonStart');
    await play.tap('vEngineeringLongTermSelectDialog/buttonOk');
    await play.appears('vEngineeringLongTermDialog/buttonStart', 20);
  },
  120_000,
);
