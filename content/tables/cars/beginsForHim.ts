/*
 * Puts the start conditions of driving and cars into slot1, with his own numbers.
 */
import { carsBegin } from '#content/goods/series/cars';
import { drivingBegins } from '#content/goods/series/driving';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot1', [...drivingBegins(11), ...carsBegin(70, 75, 91)]);
