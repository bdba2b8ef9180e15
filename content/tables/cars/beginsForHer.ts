/*
 * Puts the start conditions of driving and cars into slot2, with her own numbers.
 */
import { carsBegin } from '#content/goods/series/cars';
import { drivingBegins } from '#content/goods/series/driving';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [...drivingBegins(29), ...carsBegin(66, 72, 83)]);
