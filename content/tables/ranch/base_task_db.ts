/*
 * Registers the ranch tasks of both life stories as one shared table.
 */
import { ranchForHer, ranchForHim } from '#content/goods/series/ranch';
import { rows } from '@/cfg';

/**
 * Keying by id leaves one row where both lists hold the same task; the later one, hers, wins.
 */
const tasks = new Map([...ranchForHim.base, ...ranchForHer.base].map((task) => [task.id, task]));
export default rows('base_task_db', 'common', [...tasks.values()]);
