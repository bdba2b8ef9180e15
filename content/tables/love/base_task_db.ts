/*
 * Contributes only the `base` part of `loveTasks` to the base task table.
 */
import { loveTasks } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', loveTasks.base);
