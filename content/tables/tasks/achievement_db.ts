/*
 * Publishes the achievements; their base tasks come from the same module and go into base_task_db.
 */
import { achievements } from '#content/goods/achievements';
import { rows } from '@/cfg';

export default rows('achievement_db', 'common', achievements);
