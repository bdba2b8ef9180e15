import { cfg } from '@/cfg';

/** At the beginning of what is bought in the shopping app. */
export const APP = '%taobao';

/** "买条项链" */
export const whatToBuy = (taskId: number): string => (cfg.get_plot_main_task_db(taskId)?.shortDesc ?? '').replace(APP, '').replace(/，%.*/, '');
