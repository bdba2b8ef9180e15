/*
 * Joins the base rows of the guard and subway series, his and hers alike, into one shared table.
 */
import { carPark, guardForHer, guardForHim, patrol } from '#content/goods/series/guard';
import { subway } from '#content/goods/series/subway';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...guardForHim.base, ...guardForHer.base, ...patrol.base, ...carPark.base, ...subway.base]);
