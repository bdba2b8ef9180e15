import { moonlightMussel, pearlsForHim } from '#content/goods/series/pearls';
import { tideForHim } from '#content/goods/series/tide';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...tideForHim.plot, ...pearlsForHim.plot, ...moonlightMussel.plot]);
