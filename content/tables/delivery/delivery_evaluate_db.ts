/*
 * Fills delivery_evaluate_db with `evaluations`, which come from the same module as the orders.
 */
import { evaluations } from '#content/goods/meals';
import { rows } from '@/cfg';

export default rows('delivery_evaluate_db', 'later', evaluations);
