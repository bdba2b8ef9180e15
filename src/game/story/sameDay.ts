import { game } from '@/zvframework/game';

/** Video with which the player repeats a day that has had its free repetitions. */
export const VIDEO = 'video_restart_today';
const FREE_RESTARTS = 3;

export const freeRestarts = (): number => Math.max(0, FREE_RESTARTS - game.mgrGameTimer.getGameRestartTodayCount());
/** Whether the player can have this day once more, for nothing or for a video. */
export const canHaveSameDay = (): boolean => freeRestarts() > 0 || game.mgrAd.preCheckAdNoCd(VIDEO);
