import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

const tasks = {
  1: {
    id: 1,
    taskType: 1,
    preTitle: '落脚：',
    title: '第一份工',
    shortDesc: '在永兴工地搬砖 %c/%m',
    baseTaskId: 1,
    receiveTaskPathPointId: 'BuildingConstrabutionSite',
  },
  2: { id: 2, taskType: 2, title: '高奶奶的热汤', shortDesc: '去夜市吃一碗热汤面' },
  3: { id: 3, taskType: 3, title: '丢了的钥匙', shortDesc: '把钥匙交给包租婆' },
  4: { id: 4, title: '一封信', firstTaskReceiveTip: '<color=#2f74c0>高奶奶</color>好像在找人帮忙' },
};

/** Something to do, before the town has stories of its own. */
async function withTasks(): Promise<void> {
  await prepareScene('town');
  game.mgrGameRole.allCfg!.plot_main_task_db = tasks;
  const open = [1, 2, 3];
  Object.assign(game.mgrTask, { getBaseTaskProgress: () => [6, 10] });
  game.mgrGameRole.allCfg!.task_trigger_condition_db = { 4: { id: 4, type: 1, param1: 'BuildingNightMarket' } };
  Object.assign(game.mgrPlot, {
    npcTag2SeriesTaskIds: { somebody: [4] },
    isSeriesTaskCanStart: () => true,
    getAllNeedShowTaskIds: () => open.map((curTaskId) => ({ curTaskId })),
    getTaskState: (id: number) => (id === 3 ? 3 : 2),
    obtainTaskReward: () => {
      open.pop();
      return 0;
    },
  });
}

/** Somebody is about to fall over. */
async function weak(): Promise<void> {
  await prepareScene('town');
  game.mgrPlayerState.setStateByType(2, 0);
}

export default { scenes: { tasks: withTasks, weak } } satisfies Samples;
