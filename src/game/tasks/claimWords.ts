import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** On the button of a step that is done: nobody is asked to take what is not there. */
export const claimWords = { reward: '领取', nothing: '继续' } as const;
/** A commission is paid with its last step. */
export function hasReward(taskId: number): boolean {
  const { rewardItems = [], nextId } = cfg.get_plot_main_task_db(taskId) ?? {};
  return rewardItems.length > 0 || (!nextId && game.mgrTrust.getPayOfTask(taskId) !== undefined);
}
export const claimWordOf = (taskId: number): string => claimWords[hasReward(taskId) ? 'reward' : 'nothing'];
