/*
 * Registers the `base` part of the moving series as rows of `base_task_db`.
 */
import { moving } from '#content/goods/series/moving';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', moving.base);
