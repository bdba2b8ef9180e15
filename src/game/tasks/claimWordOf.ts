import { game } from '@/zvframework/game';

/** On the button of a step that is done: nobody is asked to take what is not there. The card says the same. */
export const claimWordOf = (taskId: number): string => (game.mgrPlot.hasReward(taskId) ? '领取' : '继续');
