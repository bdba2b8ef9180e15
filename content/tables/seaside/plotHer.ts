import { moonlightMussel, pearlsForHer } from '#content/goods/series/pearls';
import { tideForHer } from '#content/goods/series/tide';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot2', [...tideForHer.plot, ...pearlsForHer.plot, ...moonlightMussel.plot]);
