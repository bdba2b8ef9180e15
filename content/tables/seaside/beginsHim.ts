/*
 * Holds the conditions that begin his tide series, one row, and his pearl series, a list of rows.
 */
import { pearlsBegin } from '#content/goods/series/pearls';
import { tideBegins } from '#content/goods/series/tide';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [tideBegins(33), ...pearlsBegin(67, 89)]);
