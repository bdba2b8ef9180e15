import { expect, it } from 'vitest';
import { qiyueReturns, yuyanReturns } from '#content/goods/love/returning';
import { newGame, type Play } from '@/headless';

async function readOn(play: Play): Promise<void> {
  await play.appears('vStoryDialog', 20);
  while (play.dialogs().includes('vStoryDialog')) await play.tap({ x: 512, y: 100 });
}

it.each([
  { npcId: 18, told: yuyanReturns, shadow: 'NPCGuDaVuzShadow', isDreamDue: 'isCanEnterGuyuyanMemory' },
  { npcId: 4, told: qiyueReturns, shadow: 'NPCqiaoqiyueShadow', isDreamDue: 'isCanEnterQiyueMemory' },
] as const)(
  '$shadow speaks at three places between her parcel and the night in which he dreams of her',
  async ({ npcId, told: { plot, base }, shadow, isDreamDue }) => {
    const play = await newGame({ slot: 1, day: 104, hour: 9 });
    const { mgrCataclysm, mgrCataclysm3, mgrPlot, mgrTask } = play.game;
    Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
    mgrCataclysm._debugEnterStage(3);
    play.closeAll();
    const [parcel, places, night, way] = plot.map(({ id }) => id);
    const happens = (step: number) => mgrTask.commitData(base[step]!.exeMsg, 1);

    mgrPlot.unlockNewTaskId(parcel!);
    expect([mgrCataclysm3.isDiaryLeft(npcId), mgrCataclysm3.isDiaryLeft(11)]).toEqual([true, false]);
    happens(0);
    mgrPlot.obtainTaskReward(parcel!);
    expect([mgrCataclysm3.isDiaryLeft(npcId), mgrPlot.isTaskExecuting(places!)]).toEqual([false, true]);

    const shadows = [...play.world.actorsMap.values()].filter(({ interactiveName }) => interactiveName.startsWith(shadow));
    expect(shadows).toHaveLength(3);
    // In whatever order he comes by, the last one he hears is her last.
    for (const one of shadows.reverse()) {
      expect(mgrPlot.isTaskExecuting(places!)).toBe(true);
      Reflect.get(one, 'remember').call(one);
      await readOn(play);
    }
    expect(mgrPlot.isTaskFinished(places!)).toBe(true);
    mgrPlot.obtainTaskReward(places!);
    expect(mgrCataclysm3[isDreamDue]()).toBe(true);
    happens(2);
    mgrPlot.obtainTaskReward(night!);
    expect([mgrCataclysm3[isDreamDue](), mgrPlot.isTaskExecuting(way!)]).toEqual([false, true]);
    happens(3);
    expect(mgrPlot.isTaskFinished(way!)).toBe(true);
  },
  60_000,
);
