/*
 * Gathers the base tasks of the tide and pearl series, for him and for her, and of the moonlight
 * mussel.
 */
import { moonlightMussel, pearlsForHer, pearlsForHim } from '#content/goods/series/pearls';
import { tideForHer, tideForHim } from '#content/goods/series/tide';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [
  ...tideForHim.base,
  ...tideForHer.base,
  ...pearlsForHim.base,
  ...pearlsForHer.base,
  ...moonlightMussel.base,
]);
