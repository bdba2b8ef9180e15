import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** Marks the text of a step whose item is bought in the shopping app. */
export const APP = '%taobao';

/** Whether the player still has to get the app, which costs nothing. */
export const lacksApp = (words: string): boolean => words.startsWith(APP) && !game.mgrStall.isAppUnlocked();

/** Returns what a step asks the player to buy: "买条项链" */
export const whatToBuy = (taskId: number): string => (cfg.get_plot_main_task_db(taskId)?.shortDesc ?? '').replace(APP, '').replace(/，%.*/, '');
