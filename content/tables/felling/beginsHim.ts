/*
 * Offers the felling series with 18, the number used for him in `asksHim`.
 */
import { fellingBegins } from '#content/goods/series/felling';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [fellingBegins(18)]);
