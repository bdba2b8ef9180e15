/*
 * Publishes the story's beginning with 45, as `asksHer` does in didi.story.ts.
 */
import { didiBegins } from '#content/goods/series/didi';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', didiBegins(45));
