import { stallForHim } from '#content/goods/series/stall';
import { webShop } from '#content/goods/series/webShop';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...stallForHim.plot, ...webShop.plot]);
