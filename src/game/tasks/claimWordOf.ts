import { game } from '@/zvframework/game';

/** Returns the label of the button on a finished step: "领取" if there is a reward to claim, else "继续". */
export const claimWordOf = (taskId: number): string => (game.mgrPlot.hasReward(taskId) ? '领取' : '继续');
