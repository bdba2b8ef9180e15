import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';

/** At the beginning of what is bought in the shopping app. */
export const APP = '%taobao';

/** Whether he has to fetch the app first, which costs nothing. */
export const lacksApp = (words: string): boolean => words.startsWith(APP) && !game.mgrStall.isAppUnlocked();

/** "买条项链" */
export const whatToBuy = (taskId: number): string => (cfg.get_plot_main_task_db(taskId)?.shortDesc ?? '').replace(APP, '').replace(/，%.*/, '');
