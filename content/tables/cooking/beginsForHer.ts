/*
 * Offers the sister's version of the cooking story in slot 2, from day 4.
 */
import { cookingBegins } from '#content/goods/series/cooking';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [cookingBegins('hers', 4)]);
