import { game } from '@/zvframework/game';

/** Returns the word on the button of a finished step, where only a reward can be claimed. The task card uses the same one. */
export const claimWordOf = (taskId: number): string => (game.mgrPlot.hasReward(taskId) ? '领取' : '继续');
