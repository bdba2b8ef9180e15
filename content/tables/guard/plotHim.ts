/*
 * Joins the plot rows of his guard series with the patrol, car park and subway.
 */
import { carPark, guardForHim, patrol } from '#content/goods/series/guard';
import { subway } from '#content/goods/series/subway';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slot1', [...guardForHim.plot, ...patrol.plot, ...carPark.plot, ...subway.plot]);
